import { assetsOf } from '../service/assets/assets';
import { makePerson } from '../service/company';
import { dayShift } from '../service/testCompany';
import { breakConnection, data, expect, hold, test, type Visitor } from './fixtures';

const salma = makePerson({
  id: '84',
  name: 'Salma Ibrahim',
  rights: ['VIEW_MY_ASSETS', 'SUBMIT_ASSET_REQUEST', 'VIEW_MY_ASSET_REQUEST'],
  shifts: [dayShift],
});

test.beforeEach(({ company }) => {
  company.people = structuredClone([salma]);
  const { items, requests } = assetsOf(company);
  items.push({
    id: '1',
    personId: salma.id,
    asset: { name: 'Work phone', brand: 'Selma', model: 'S2', typeId: '2' },
    serialNumber: 'SL-2-5530',
    note: 'With a charger',
  });
  const own = { personId: salma.id, typeId: '1' };
  requests.push(
    { ...own, id: '2', description: 'For the office', status: 'accepted' },
    { ...own, id: '3', description: 'For visits', status: 'pending' },
  );
});

async function opensAssets(person: Visitor) {
  await person.startsAs(salma);
  await person.presses('menu');
  await person.presses('my assets');
  await person.isOn('my assets');
}

test('assets and requests never stand among each other', async ({ person, service }) => {
  await opensAssets(person);
  await person.sees('Phone - Selma S2', person.row('Work phone'));
  await person.sees('SL-2-5530', person.row('With a charger'));

  const slow = hold();
  service.answerOnce('viewMyAssetRequests', slow);
  await person.presses('asset requests');
  await person.doesNotSee('Work phone');
  await person.doesNotSee('no data available');
  slow.release();
  await person.sees('accepted', person.row('For the office'));
  await expect(person.control('cancel', person.row('For the office'))).toHaveCount(0);
});

test('a pending request is taken back, unless the service refuses', async ({ person, service }) => {
  await opensAssets(person);
  await person.presses('asset requests');
  const pending = person.row('For visits');
  const refusal = data({ __typename: 'GeneralException', message: 'It is being bought already' });
  service.answerOnce('CancelAssetRequest', refusal);
  await person.presses('cancel', pending);
  await person.sees("you won't be able to revert this action", person.dialog('cancel Laptop asset'));
  await person.presses('confirm');
  await person.isTold('error', 'It is being bought already');
  await expect(pending).toHaveCount(1);

  await person.presses('cancel', pending);
  await person.presses('confirm');
  await expect(pending).toHaveCount(0);
  expect(service.sent('cancelAssetRequest')).toEqual([{ id: '3' }, { id: '3' }]);
});

test('a request is taken back although the answer was lost', async ({ person, service }) => {
  await opensAssets(person);
  await person.presses('asset requests');
  service.answerOnce('CancelAssetRequest', breakConnection('after'));
  await person.presses('cancel', person.row('For visits'));
  await person.presses('confirm');
  await expect(person.row('For visits')).toHaveCount(0);
  await expect(person.alert()).toHaveCount(0);
});

test('an asset is asked for once, also after a lost answer', { tag: '@ios' }, async ({ person, service }) => {
  await opensAssets(person);
  await person.presses('new asset request');
  const form = person.dialog('new asset request');
  await person.presses('submit');
  await expect(person.text('This Field Is Required.', form)).toHaveCount(2);
  expect(service.sent('requestAssets')).toEqual([]);

  await expect(person.control(/^asset type:/)).toBeEnabled();
  await person.chooses('asset type', 'Uniform');
  await person.types('description', 'Size M');
  await person.sees(/6\/50$/);
  service.answerOnce('storeAssetRequest', breakConnection('after'));
  await person.presses('submit');
  await person.sees('Size M', person.row('Uniform'));
  await expect(form).toHaveCount(0);
  expect(service.sent('requestAssets')).toEqual([{ input: { asset_type_id: '4', description: 'Size M' } }]);
  expect(assetsOf(service.company).requests).toHaveLength(3);

  await person.presses('new asset request');
  await expect(person.field('description')).toHaveValue('');
});
