/*
 * Plays a visitor's open check-ins in the browser and compares what the screen shows with what the
 * service has recorded in company.openCheckIns. A scenario first changes profiles or queues
 * answers with answerOnce, then acts through person, and last looks at the screen, the records or
 * the requests. Answers queued under one name are used up in order, so they have to stand ready
 * before the press that asks for them. The later scenarios lose answers on purpose: sendsUntold
 * does so, and the table of follow-ups then tells a repeated check-in from a new one.
 */
import type { Service } from '../service/start';
import { headOffice } from '../service/testCompany';
import { breakConnection, expect, hold, refuse, test, type Visitor, visitor } from './fixtures';

/**
 * Both attachment questions accept a file, but only the third has isRequired, so an empty "Photo"
 * does not stop a check-in while an empty "Receipt" does.
 */
const form = {
  id: '4',
  name: 'Visit',
  questions: [
    { id: '1', name: 'Client?', type: 'text' as const },
    { id: '2', name: 'Photo', type: 'attachment' as const },
    { id: '3', name: 'Receipt', type: 'attachment' as const, isRequired: true },
  ],
};

/**
 * Opening the page fetches the list, so changed profiles and an answer meant for that first fetch
 * have to be in place before this is called.
 */
async function opensOpenCheckIns(person: Visitor) {
  await person.startsAs(visitor);
  await person.presses('menu');
  await person.presses('open Check-ins');
}

test('sends an open check-in with a photo and the required file, once', { tag: '@ios' }, async ({
  person,
  service,
}) => {
  for (const { profile } of service.people) {
    profile.openCheckInNeedsFace = true;
    profile.openCheckInForm = form;
  }
  await opensOpenCheckIns(person);
  // The text for an empty list is seen first, so that its absence after the submit shows that the
  // list has changed.
  await person.sees('No Check-ins yet');
  await person.presses('Check In');
  await person.takesPhoto();
  await person.types('Client?', 'Nile Foods');
  await person.types('notes', 'Delivery');
  // The photo of the face is taken by now, yet the missing "Receipt" file still holds the check-in
  // back.
  await person.presses('submit');

  await person.isTold('Error', 'Please upload the required attachment');
  await person.sees('Receipt *');
  await person.presses('Receipt: DRAG IMAGE HERE OR BROWSE');
  await person.picksFile('files');
  // Both questions that ask for files show it.
  await expect(person.pictures(person.dialog())).toHaveCount(2);
  // Two quick clicks must make one check-in. The list of records below has exactly one entry, and
  // toMatchObject compares the length of arrays, so a second record would fail there.
  await person.control('submit').dblclick();

  await person.sees('Wednesday, 20 March 2024');
  await person.doesNotSee('No Check-ins yet');
  const { openCheckIns, files } = service.company;
  expect(openCheckIns).toMatchObject([
    { note: 'Delivery', answers: [{ questionId: '1', answer: 'Nile Foods' }], faceId: expect.any(String) },
  ]);
  // The dialog showed two pictures, but the record names one uploaded file: the filter keeps the
  // files whose ids are in fileIds, and exactly one may remain.
  expect(files.filter(({ id }) => openCheckIns[0]?.fileIds.includes(id))).toMatchObject([
    { name: 'icon.png', type: 'image/png' },
  ]);
  // The boundary that follows the media type differs from request to request, so only the
  // beginning of the header is matched.
  const sent = service.requests.find(({ operation }) => operation === 'openCheckin');
  expect(sent?.headers['content-type']).toMatch(/^multipart\/form-data/);
});

test('whoever hears the questions gets to them at once, not after all of them in a row', async ({
  person,
  service,
  page,
}) => {
  for (const { profile } of service.people) profile.openCheckInForm = form;
  await opensOpenCheckIns(person);
  await person.presses('Check In');
  // Screen readers read a dialog's description out when it opens. An empty one keeps the questions
  // from being read in a row before the first field can be reached.
  await expect(page.getByRole('dialog', { name: 'answer' })).toHaveAccessibleDescription('');
});

test('waits for the answer to one open check-in before the next, also when the form was closed', async ({
  person,
  service,
}) => {
  await opensOpenCheckIns(person);
  // The answer is held back until release, which leaves time to close the form while the check-in
  // is still on its way.
  const late = hold();
  service.answerOnce('open_check_in', late);
  await person.presses('Check In');
  await person.presses('submit');
  await person.presses('cancel');
  // Closing the form doesn't call the check-in back, so the button stays disabled until its answer
  // has arrived.
  await expect(person.control('Check In')).toBeDisabled();

  late.release();
  await person.sees('Wednesday, 20 March 2024');
  await person.presses('Check In');
  await person.types('notes', 'Delivery');
  await person.presses('submit');
  // The empty object matches whatever the first check-in holds. It is there for the length: two
  // records, with the note in the second.
  await expect.poll(() => service.company.openCheckIns).toMatchObject([{}, { note: 'Delivery' }]);
});

test('goes out although the list hangs', async ({ person, service }) => {
  await opensOpenCheckIns(person);
  await person.sees('No Check-ins yet');
  // The one that is asked for, the look before it goes out, and the new one after it.
  const lists = [hold(), hold(), hold()];
  // All three are queued before the pull, because the later two are asked for while the first
  // still hangs.
  for (const list of lists) service.answerOnce('gqlFetchCheckInOuts', list);
  await person.pullsDown();
  await expect(person.control('Check In')).toBeDisabled();
  // The button is disabled while the list is awaited. Ten seconds later it can be pressed,
  // although no list has come.
  await person.waits('00:10');
  await person.presses('Check In');
  await person.presses('submit');
  // One list was fetched on opening, one by the pull, and the third is the look before the
  // check-in goes out: 1 + 1 + 1 = 3.
  await expect.poll(() => service.sent('gqlFetchCheckInOuts')).toHaveLength(3);
  await person.waits('00:10');
  // The look before sending is held as well. Once ten more seconds have passed, the check-in is
  // recorded without it.
  await expect.poll(() => service.company.openCheckIns).toHaveLength(1);
  // Nothing tells yet that it counted.
  await person.waits('00:10');
  await expect(person.control('Check In')).toBeDisabled();
  for (const list of lists) list.release();
  await person.sees('Wednesday, 20 March 2024');
  await expect(person.control('Check In')).toBeEnabled();
});

test('what was entered comes back until it is sent, but not after a logout', async ({ person, service }) => {
  for (const { profile } of service.people) profile.openCheckInForm = form;
  await opensOpenCheckIns(person);
  await person.presses('Check In');
  await person.types('Client?', 'Nile Foods');
  await person.types('notes', 'Delivery');
  await person.presses('Receipt: DRAG IMAGE HERE OR BROWSE');
  await person.picksFile('files');
  // The refusal is queued after the form is filled in and before the submit, so it meets this
  // check-in and leaves the entries to come back below.
  service.answerOnce('open_check_in', refuse('busy', 'The service is busy'));
  await person.presses('submit');
  await person.isTold('Error', 'The service is busy');

  service.answerOnce('open_check_in', breakConnection());
  await person.presses('Check In');
  await expect(person.field('Client?')).toHaveValue('Nile Foods');
  await expect(person.field('notes')).toHaveValue('Delivery');
  await person.presses('submit');
  await person.isTold('Error', 'Ensure that your internet connection is working properly');

  // The same visitor logs in again. The empty form therefore shows that the logout cleared the
  // entries, not a change of person.
  await person.goesBack();
  await person.presses('log out');
  await person.logsIn(visitor);
  await person.presses('menu');
  await person.presses('open Check-ins');
  await person.presses('Check In');
  await expect(person.field('Client?')).toHaveValue('');
  await expect(person.pictures(person.dialog())).toHaveCount(0);
});

test('what was written is given up only after a question', async ({ person }) => {
  await opensOpenCheckIns(person);
  await person.presses('Check In');
  await person.types('notes', 'Delivery');
  await person.goesBack();
  // The last argument is the answer given to the question: "cancel" leaves the form with its
  // notes, "confirm" further down gives them up.
  await person.isTold('Are you sure?', 'What you have entered will be lost', 'cancel');
  await expect(person.field('notes')).toHaveValue('Delivery');
  await person.presses('cancel');
  await person.isTold('Are you sure?', 'What you have entered will be lost', 'confirm');
  await person.presses('Check In');
  await expect(person.field('notes')).toHaveValue('');
});

test('opens no form over what somebody has gone on to', async ({ person, service }) => {
  await opensOpenCheckIns(person);
  await expect(person.control('Check In')).toBeEnabled();
  const late = hold();
  service.answerOnce('profile', late);
  await person.presses('Check In');
  // Leaving before the request is out would prove nothing. The poll makes sure that the form is
  // being waited for when the visitor moves on.
  await expect.poll(() => service.sent('getOpenCheckinFormData').length).toBe(1);
  await person.presses('dashboard');
  late.release();
  // A count of zero holds at once, so two seconds are given in which a late form would have
  // opened.
  await person.waits('00:02');
  await expect(person.dialog()).toHaveCount(0);
});

test('a lost answer is looked up, so that nothing is sent twice', async ({ person, service }) => {
  await opensOpenCheckIns(person);
  await person.sees('No Check-ins yet');
  // Cut "after" means that the service records the check-in and only its answer is lost. The list
  // then shows it, so no error is told.
  service.answerOnce('open_check_in', breakConnection('after'));
  await person.presses('Check In');
  await person.types('notes', 'Delivery');
  await person.presses('submit');
  await person.sees('Wednesday, 20 March 2024');
  await expect(person.alert()).toHaveCount(0);

  // Nobody knows yet what was recorded.
  await person.presses('Check In');
  await expect(person.field('notes')).toHaveValue('');
  await person.types('notes', 'Pick-up');
  service.answerOnce('open_check_in', breakConnection('after'));
  // Of the next two requests for the profile the first passes and the second is cut. The visitor
  // is told of an error, although "Pick-up" is recorded.
  service.answerOnce('profile', (proceed) => proceed());
  service.answerOnce('profile', breakConnection());
  await person.presses('submit');
  await person.isTold('Error', 'Ensure that your internet connection is working properly');
  await person.presses('Check In');
  // Unlike after a refusal, the entries don't come back: the check-in may have been recorded, and
  // sending them again could double it.
  await expect(person.field('notes')).toHaveValue('');
  expect(service.company.openCheckIns).toMatchObject([{ note: 'Delivery' }, { note: 'Pick-up' }]);
});

/** Sends an open check-in of which nobody learns whether it was recorded. */
async function sendsUntold(person: Visitor, service: Service, notes: string, cut: 'before' | 'after') {
  // The list is there: the next look at it comes with the check-in.
  await expect(person.control('Check In')).toBeEnabled();
  // With cut "after" the check-in is recorded, with "before" it is not. The visitor is told the
  // same in both cases.
  service.answerOnce('open_check_in', breakConnection(cut));
  // The look before the check-in passes and the one after it is cut, so the list can't settle what
  // became of it. Both have to be queued before the form is sent.
  service.answerOnce('gqlFetchCheckInOuts', (proceed) => proceed());
  service.answerOnce('gqlFetchCheckInOuts', breakConnection());
  await sends(person, notes);
  await person.isTold('Error', 'Ensure that your internet connection is working properly');
}

/**
 * Returns right after the press, without waiting for an outcome, so the caller has to check what
 * became of it.
 */
async function sends(person: Visitor, notes: string) {
  await person.presses('Check In');
  await person.types('notes', notes);
  await person.presses('submit');
}

/**
 * "recorded" counts the first check-in too. Only the first row is taken for a repeat: the same
 * notes, 30 seconds later and 60 metres away. Eleven minutes, 400 metres or other notes are each
 * enough for a second record.
 */
const following = [
  { what: 'the same at once, some steps away', after: '00:30', metres: 60, notes: 'Delivery', recorded: 1 },
  { what: 'the same eleven minutes later', after: '11:00', metres: 0, notes: 'Delivery', recorded: 2 },
  { what: 'the same in the next street', after: '05:00', metres: 400, notes: 'Delivery', recorded: 2 },
  { what: 'something else at once', after: '00:30', metres: 0, notes: 'Pick-up', recorded: 2 },
  { what: 'another client in the afternoon', after: '05:00:00', metres: 9000, notes: '', recorded: 2 },
];

for (const { what, after, metres, notes, recorded } of following) {
  test(`one open check-in was recorded unseen, then comes ${what}: ${recorded} in all`, async ({
    person,
    service,
  }) => {
    await opensOpenCheckIns(person);
    await person.sees('No Check-ins yet');
    await sendsUntold(person, service, 'Delivery', 'after');
    await expect(person.text('Wednesday, 20 March 2024')).toHaveCount(1);

    // The clock of the service doesn't follow that of the device.
    await person.waits(after);
    // A degree of latitude is about 111 km, so 60 metres add about 0.00054 degrees and 400 metres
    // about 0.0036.
    await person.goesTo({ ...headOffice, lat: headOffice.lat + metres / 111_000 });
    await sends(person, notes);
    // Where one record is expected, the counts below are right even before anything has happened.
    // The closed dialog and the enabled button show that the second check-in is over.
    await expect(person.dialog()).toHaveCount(0);
    await expect(person.control('Check In')).toBeEnabled();
    await expect(person.alert()).toHaveCount(0);
    await expect(person.text('Wednesday, 20 March 2024')).toHaveCount(recorded);
    expect(service.company.openCheckIns).toHaveLength(recorded);
  });
}

test('what was not recorded goes out although others were sent from that desk since', async ({
  person,
  service,
}) => {
  // The rows carry the same date, so their number is counted on the screen and their notes are
  // compared in the records. The count comes first because it waits for the list, while the
  // comparison of notes does not.
  const lists = async (...notes: string[]) => {
    await expect(person.text('Wednesday, 20 March 2024')).toHaveCount(notes.length);
    expect(service.company.openCheckIns.map(({ note }) => note)).toEqual(notes);
  };
  await opensOpenCheckIns(person);
  await person.sees('No Check-ins yet');
  await sendsUntold(person, service, 'Delivery', 'before');
  await sends(person, 'Pick-up');
  await lists('Pick-up');
  // "Delivery" was lost before it was recorded. The row of "Pick-up", sent in between from the
  // same place, must not be taken for it.
  await sends(person, 'Delivery');
  await lists('Pick-up', 'Delivery');

  // One of two stands in the list, which tells no notes.
  await sendsUntold(person, service, 'Complaint', 'before');
  // Now two check-ins are untold, "Complaint" unrecorded and "Repair" recorded, while the list has
  // grown by a single row that could belong to either.
  await sendsUntold(person, service, 'Repair', 'after');
  await lists('Pick-up', 'Delivery', 'Repair');
  await sends(person, 'Complaint');
  // The list can't tell whether "Complaint" is the row that was added, so the visitor decides.
  // Confirming makes it the fourth record.
  await person.isAskedAgain('confirm');
  await lists('Pick-up', 'Delivery', 'Repair', 'Complaint');
});

test('tells once why nothing could be fetched, and why there is no photo', async ({ person, service }) => {
  for (const { profile } of service.people) profile.openCheckInNeedsFace = true;
  service.answerOnce('gqlFetchCheckInOuts', refuse('busy', 'The service is busy'));
  await opensOpenCheckIns(person);
  await person.sees('The service is busy');
  // With no list to show, the reason stands in the page itself. An alert as well would tell it
  // twice.
  await expect(person.alert()).toHaveCount(0);
  await person.presses('please try again');
  await person.sees('No Check-ins yet');

  // What is shown already stays.
  service.answerOnce('gqlFetchCheckInOuts', refuse('busy', 'The service is busy'));
  await person.pullsDown();
  await person.isTold('something went wrong', 'The service is busy');
  await person.sees('No Check-ins yet');

  await person.forbids('camera');
  await person.presses('Check In');
  await person.isTold('Error', 'Camera permission was denied');
  await person.allows('camera');
  await person.presses('Check In');
  // Closing the camera is the visitor's own choice, so neither an error nor a form follows, and
  // the button can be pressed again.
  await person.closesCamera();
  await expect(person.control('Check In')).toBeEnabled();
  await expect(person.alert()).toHaveCount(0);
  await expect(person.dialog()).toHaveCount(0);
});

test.describe('in a zone that skips an hour', () => {
  // On 10 March 2024 clocks there went from 02:00 straight to 03:00. The time 02:30:09 below
  // doesn't exist in this zone, and reading it as local time would shift it.
  test.use({ timezoneId: 'America/New_York' });

  test('shows the time as the service wrote it', async ({ person, service }) => {
    service.company.openCheckIns.push({
      id: '1',
      personId: visitor.id,
      at: '2024-03-10 02:30:09',
      position: { lat: 30.05, lng: 31.25 },
      answers: [],
      fileIds: [],
    });
    // Without this permission the button is gone, but earlier check-ins are still listed.
    for (const { profile } of service.people) profile.allowsOpenCheckIns = false;
    await opensOpenCheckIns(person);
    await person.sees('Sunday, 10 March 2024');
    await person.sees('02:30:09 AM');
    await expect(person.control('Check In')).toHaveCount(0);
  });
});
