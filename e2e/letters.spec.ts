import { makePerson } from '../service/company';
import { lettersOf } from '../service/letters/letters';
import { breakConnection, data, expect, hold, refuse, test, type Visitor } from './fixtures';

const salma = makePerson({
  id: '85',
  name: 'Salma Ibrahim',
  rights: ['VIEW_MY_LETTERS', 'SUBMIT_LETTER_REQUEST', 'DOWNLOAD_MY_LETTERS'],
});

test.beforeEach(({ company }) => {
  company.people = structuredClone([salma]);
  const granted = { personId: salma.id, typeId: '1', language: 'en', status: 'accepted' } as const;
  lettersOf(company).requests.push({ ...granted, id: '7', destination: 'Nile Bank' });
});

async function opensLetters(person: Visitor) {
  await person.startsAs(salma);
  await person.presses('menu');
  await person.presses('hr documents');
  await person.isOn('hr documents');
}

async function writesToLibrary(person: Visitor) {
  await person.presses('new letter request');
  await expect(person.control(/^type:/)).toBeEnabled();
  await person.chooses('type', 'Experience letter');
  await person.types('destination', 'City library');
  await person.chooses('Issuing Language', 'English');
}

test('a letter is asked for, and fetched once it is issued', { tag: '@ios' }, async ({ person, service }) => {
  await opensLetters(person);
  await person.presses('new letter request');
  await person.presses('save');
  await person.isTold('Please fill all the Required Fields');
  expect(service.sent('upsertLetterRequest')).toEqual([]);

  await expect(person.control(/^type:/)).toBeEnabled();
  await person.chooses('type', 'Letter for the embassy');
  await person.types('destination', ' ');
  await person.chooses('Issuing Language', 'العربية');
  await person.presses('save');
  await person.sees('This Field Is Required.');
  await person.types('destination', 'Embassy of Norway');
  await person.presses('save');
  const request = person.row('Letter for the embassy');
  await person.sees('destination: Embassy of Norway', request);
  await person.sees('language: Arabic', request);
  await person.sees('pending', request);
  const input = {
    id: null,
    user_id: '85',
    letter_type_id: '3',
    destination: 'Embassy of Norway',
    language: 'ar',
  };
  expect(service.sent('upsertLetterRequest')).toEqual([{ input }]);

  await person.presses('approved');
  await person.sees('destination: Nile Bank');
  expect(service.sent('myLetterRequests').at(-1)).toMatchObject({
    filter: { status: 'accepted', user_id: '85' },
  });
  const address = await person.device.addressOpenedBy(() => person.presses('download'));
  const letter = await fetch(address);
  expect(letter.headers.get('content-type')).toBe('application/pdf');
  expect(await letter.text()).toContain('(To: Nile Bank) Tj');
});

test('a letter that is refused says why; one whose answer is lost is asked for once', async ({
  person,
  service,
}) => {
  await opensLetters(person);
  await person.presses('approved');
  service.answerOnce('exportIssuedLetterPdf', refuse('HR is signing it'));
  await person.presses('download');
  await person.isTold('warning', 'HR is signing it');

  await writesToLibrary(person);
  service.answerOnce('upsertLetterRequest', breakConnection('after'));
  await person.presses('save');
  await person.sees('destination: City library');
  expect(lettersOf(service.company).requests).toHaveLength(2);
});

test('a letter that HR has granted before its answer was missed is asked for once', {
  tag: '@otherwise',
}, async ({ person, service }) => {
  await opensLetters(person);
  await writesToLibrary(person);
  const { requests } = lettersOf(service.company);
  service.answerOnce('upsertLetterRequest', async (proceed, connection) => {
    await proceed();
    for (const request of requests) request.status = 'accepted';
    return breakConnection()(proceed, connection);
  });
  await person.presses('save');
  await person.sees('destination: City library');
  await person.sees('destination: Nile Bank');
  await expect(person.dialog()).toHaveCount(0);
  expect(requests).toHaveLength(2);
});

test('a letter that was answered without a record is not taken for saved', async ({ person, service }) => {
  await opensLetters(person);
  await writesToLibrary(person);
  service.answerOnce('upsertLetterRequest', data({ id: null }));
  await person.presses('save');
  await person.isTold('something went wrong');
  await expect(person.field('destination')).toHaveValue('City library');
});

test('a letter on its way can’t be changed, but its dialog can be closed', { tag: '@ios' }, async ({
  person,
  service,
}) => {
  await opensLetters(person);
  await writesToLibrary(person);
  const answer = hold();
  service.answerOnce('upsertLetterRequest', answer);
  await person.presses('save');
  await expect.poll(() => service.sent('upsertLetterRequest')).toHaveLength(1);
  await expect(person.control(/^type:/)).toHaveCount(0);

  await person.presses('close', person.dialog());
  await expect(person.dialog()).toHaveCount(0);
  await person.getsLate(answer);
  await person.sees('destination: City library');
});

test('a letter that comes too late for the browser waits for a press', async ({ person, page }) => {
  await opensLetters(person);
  await person.presses('approved');
  await page.evaluate(() => {
    const { open } = window;
    window.open = () => {
      window.open = open;
      return null;
    };
  });
  await person.presses('download');
  expect(await person.device.addressOpenedBy(() => person.presses('letter.pdf'))).toMatch(/letter\.pdf$/);
});
