import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  CLOCK_IN_PER_QUICK_ROSTER,
  rosterEmployeesQuery,
  signInRoster,
  signOutRoster,
} from '@/api/documents/attendance';
import { NORMAL_LEAVES } from '@/foundation/requests';
import { askAs } from '../asking';
import { instantOf } from '../clock';
import { makePerson } from '../company';
import { addRequest } from '../requests/request';
import { type Service, startService } from '../start';
import { dayShift, testCompany } from '../testCompany';

const mona = makePerson({ id: '1', name: 'Mona', shifts: [dayShift] });
const karim = makePerson({ id: '2', name: 'Karim', isFlexible: true, shifts: [dayShift] });
const elsewhere = makePerson({ id: '3', name: 'Nour', officeId: '3' });
const desk = makePerson({ id: '4', name: 'Front desk', userType: 'Office' });

let service: Service;

beforeEach(async () => {
  const company = testCompany([mona, karim, elsewhere, desk]);
  service = await startService({ company, now: () => instantOf('2024-03-20 08:05:00') });
  for (const [id, face] of Object.entries(faces)) {
    const picture = company.keepFile(Buffer.from(face, 'base64'), 'face.jpeg', 'image/jpeg');
    Object.assign(company.person(id) ?? {}, { pictureId: picture.id });
  }
});

afterEach(() => service.close());

/** By person. */
const faces = { '1': 'AAAA', '2': 'BBBB' };

const atDesk = { face: faces[1], extension: 'jpeg', skip_location_validation: 1 };

test('a shared device signs in the employees of its office, whom it knows by their faces', async () => {
  const ask = askAs(service, desk);
  const lines = async () => (await ask(rosterEmployeesQuery, { first: 15 })).data?.roasterEmployees?.data;
  expect(await lines()).toMatchObject([
    { name: 'Mona', workType: 'fixed', details: [{ show_in_out: 'sign_in' }] },
    { name: 'Karim', workType: 'flex', details: [{ show_in_out: 'clockIn' }] },
  ]);
  await ask(signInRoster, atDesk);
  await ask(CLOCK_IN_PER_QUICK_ROSTER, { input: { face: { file: faces[2] }, skip_location_validation: 1 } });
  expect(await lines()).toMatchObject([
    { details: [{ show_in_out: 'sign_out' }] },
    { details: [{ show_in_out: 'clockOut' }] },
  ]);
  const stranger = await ask(signInRoster, { ...atDesk, face: 'CCCC' });
  expect(stranger.errors?.[0]?.extensions.reason).toBe('This face is not known');
  const early = await ask(signOutRoster, atDesk);
  expect(early.errors?.[0]?.extensions.parameters).toEqual({ workhoursExceed: false });
});

test('an employee with several shifts chooses one; other accounts have no roster', async () => {
  const { people } = service;
  for (const { shifts } of people) shifts.push({ ...dayShift, id: '2' });
  const answer = await askAs(service, desk)(signInRoster, atDesk);
  expect(answer.data?.signInPerQuickRoaster).toMatchObject({
    __typename: 'WorkingSignInOutDetailsList',
    list: [{ applicable_type_config_id: '1' }, { applicable_type_config_id: '2' }],
  });
  const refused = await askAs(service, mona)(rosterEmployeesQuery, { first: 15 });
  expect(refused.errors?.[0]?.extensions.category).toBe('authorization');
});

test('a shared device tells why somebody is away, on flexible hours too', async () => {
  for (const personId of [mona.id, karim.id]) {
    const today = service.company.today();
    const days = { from: today, to: today };
    addRequest(service.company, { personId, typeId: NORMAL_LEAVES, status: 'Accepted', ...days });
  }
  const { data } = await askAs(service, desk)(rosterEmployeesQuery, { first: 15 });
  const away = [{ sign_in_out_status: 'Normal Leaves', show_in_out: 'hide' }];
  expect(data?.roasterEmployees?.data).toMatchObject([{ details: away }, { details: away }]);
});
