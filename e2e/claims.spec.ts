/*
 * Drives the claims screens from both ends: an employee files, filters and withdraws claims, and a
 * manager approves, edits or rejects them. Each test goes through the visible controls, then
 * compares what is on the screen with the claims, files and requests held by the test service.
 * Much of the work is about timing: answers are refused, held back, lost or cut off, and a claim
 * must still be filed or decided once and land in the right list. An answer has to be prepared
 * before the press that triggers its request, and a held one is let go only after the waiting
 * state was seen.
 */
import { addClaim, approve, type Claim, claimsOf } from '../service/claims/claims';
import { makePerson } from '../service/company';
import type { Reply } from '../service/replies';
import type { Service } from '../service/start';
import type { Scope } from './device';
import {
  breakConnection,
  data,
  delay,
  doneSilently,
  employee,
  expect,
  fallSilent,
  hold,
  refuse,
  test,
  type Visitor,
} from './fixtures';
import { largePhoto, largePicture, pngSize } from './pictures';

const mona = makePerson({
  id: '50',
  name: 'Mona Adel',
  managerId: '51',
  rights: ['APPLY_FOR_CLAIM_REQUESTS'],
});
/**
 * Mona's managerId points here, so the two form a pair: claims are filed as the one and decided as
 * the other.
 */
const hala = makePerson({
  id: '51',
  name: 'Hala Nabil',
  rights: ['VIEW_EMPLOYEE_CLAIMS', 'MANAGE_CLAIM_REQUESTS', 'APPLY_FOR_REQUESTS'],
});

// The people are cloned for each test because some tests write into them, such as a longer name or
// an extra right. Without the clone such a change would reach the shared constants and so the
// tests that run later.
test.beforeEach(({ service }) => {
  service.company.people = structuredClone([mona, hala]);
});

/**
 * Puts a claim straight into the service, past the form. The details are spread last, so they win
 * over the defaults: { day: '2023-12-24' } replaces only the day. The returned claim is the one
 * the service goes on changing, so tests can read its status and amount later.
 */
const spends = (service: Service, amount: number, details: Partial<Claim> = {}) =>
  addClaim(service.company, { personId: mona.id, amount, day: '2024-03-18', reason: 'Taxi', ...details });

async function opensOwn(person: Visitor) {
  await person.startsAs(mona);
  await goesToOwn(person);
}

/**
 * Kept apart from opensOwn for a visitor who is already logged in, as after the manager logs out
 * and Mona logs in within the same test.
 */
async function goesToOwn(person: Visitor) {
  await person.presses('menu');
  await person.presses('My Claims');
  await person.isOn('my claims');
}

async function opensEmployees(person: Visitor) {
  await person.startsAs(hala);
  await person.presses('menu');
  await person.presses('Employee Claims');
  await person.isOn('employee claims');
}

/**
 * Fills in the three fields and stops before saving, so that a test can first prepare the answer
 * or attach a file. The day differs from the one that spends uses.
 */
async function fillsIn(person: Visitor, amount: string) {
  await person.presses('add new claim');
  await person.picks('incurred at', '2024-03-19');
  await person.types('Enter amount', amount);
  await person.types('reason', 'Taxi to the harbour');
}

const receipt = { name: 'receipt.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };

test('an employee files a claim with its receipt', { tag: '@ios' }, async ({ person, service }) => {
  await opensOwn(person);
  await person.sees('no data available');
  // The whole list of requests is compared, so this also proves that opening the page asks once.
  // The employee's list names its first page; the manager's list leaves the page out of its first
  // request.
  expect(service.sent('fetchMyClaimRequests')).toEqual([{ page: 1, input: { status: [2] } }]);

  await person.presses('add new claim');
  await person.presses('save');
  await person.isTold('Error Create Claim Request', 'Please fill all the Required Fields');
  await person.presses('cancel');
  // With a comma the text could mean 1500 or 1.5, so it is turned down instead of being guessed
  // at.
  await fillsIn(person, '1,500');
  await person.presses('save');
  await person.sees('Enter one number, such as 1500 or 12.50');
  // No second press on save is needed here: once a save has failed, the hint follows what is
  // typed.
  await person.types('Enter amount', '0');
  await person.sees('Enter an amount above 0');
  expect(service.sent('upsertClaimRequest')).toEqual([]);

  await person.types('Enter amount', '12.50');
  await person.presses(/BROWSE/);
  await person.picksFile('files', receipt);
  // Only the next save gets this refusal. The one after it reaches the service as usual, which is
  // why the same press succeeds further down.
  service.answerOnce('upsert_claim', data({ __typename: 'GeneralException', message: 'Limit reached' }));
  await person.presses('save');
  await person.isTold('Error', 'Limit reached');
  // A refusal must not cost the employee what was typed, so the form stays open with its values.
  await expect(person.field('Enter amount')).toHaveValue('12.50');

  await person.presses('save');
  await expect(person.dialog()).toHaveCount(0);
  await expect(person.control('cancel', person.row('12.50'))).toBeVisible();
  // The refused attempt was sent too, hence the last request is taken. The amount travels as the
  // text that was typed, '12.50' and not 12.5, and the file as bare base64 with its extension
  // beside it.
  expect(service.sent('upsertClaimRequest').at(-1)).toEqual({
    input: {
      amount: '12.50',
      reason: 'Taxi to the harbour',
      incurred_at: '2024-03-19',
      attachments: [{ file: receipt.buffer.toString('base64'), extension: 'pdf' }],
      id: null,
    },
  });
});

// The first picture comes down to a width of 1400, and its height follows: 2000 * 1400 / 3000 =
// 933.3, so 933. The second is already narrower than that and keeps its full 8000 in height;
// shrinking it by its longer side would make its text unreadable.
for (const [what, width, height, kept] of [
  ['small print on a receipt', 3000, 2000, [1400, 933]],
  ['a long screenshot', 1080, 8000, [1080, 8000]],
] as const) {
  test(`${what} can be read`, async ({ person, service, page }) => {
    await opensOwn(person);
    await fillsIn(person, '12.50');
    await person.presses(/BROWSE/);
    await person.picksFile('album', await largePicture(page, { width, height }));
    // This control appears once the picture has been taken in, so waiting for it keeps the save
    // from coming too early.
    await expect(person.control('add attachment')).toBeVisible();
    await person.presses('save');
    await expect(person.dialog()).toHaveCount(0);
    // The size is read out of the stored bytes as a PNG, so the test would also fail if the
    // picture arrived in another format.
    expect(service.company.files.map(({ content }) => pngSize(content))).toEqual([kept]);
  });
}

test('a photo from the files, or dropped, is made smaller; other files stay as they are', async ({
  person,
  service,
  page,
}) => {
  await opensOwn(person);
  await fillsIn(person, '12.50');
  const photo = await largePhoto(page);
  // Makes sure that the photo is large to begin with. Otherwise the upper bound at the end would
  // hold even if nothing had been made smaller.
  expect(photo.buffer.length).toBeGreaterThan(4_000_000);
  // Neither of these buffers is a real picture: they are 600,000 bytes of repeated text under a
  // picture's type. The browser can't decode them, so they have to go out with their length
  // unchanged.
  const drawing = { name: 'plan.png', mimeType: 'image/png', buffer: Buffer.alloc(600_000, 'png') };
  const unreadable = { name: 'photo.heic', mimeType: 'image/heic', buffer: Buffer.alloc(600_000, 'heic') };
  // A DataTransfer exists only inside the page, so a handle to it is kept and given to the drop
  // event later. The photo goes in as a data address because the function's arguments have to be
  // serialised, and fetch turns that address back into bytes.
  const dropped = await page.evaluateHandle(
    async (address) => {
      const content = await (await fetch(address)).blob();
      const transfer = new DataTransfer();
      transfer.items.add(new File([content], 'receipt.jpg', { type: 'image/jpeg' }));
      return transfer;
    },
    `data:image/jpeg;base64,${photo.buffer.toString('base64')}`,
  );
  const box = page.getByRole('button', { name: /BROWSE/ });
  await box.dispatchEvent('drop', { dataTransfer: dropped });
  await expect(person.control(/^remove/)).toHaveCount(1);
  // The dropped photo already counts as one, so place 0 expects 2 attachments, place 1 expects 3
  // and place 2 expects 4. Waiting for each count also fixes the order in which the files are
  // compared below.
  for (const [place, file] of [photo, drawing, unreadable].entries()) {
    await person.presses('add attachment');
    await person.picksFile('files', file);
    await expect(person.control(/^remove/)).toHaveCount(place + 2);
  }
  await person.presses('save');
  await expect(person.dialog()).toHaveCount(0);
  const sent = service.company.files.map(({ type, content }) => [type, content.length]);
  // The lengths of the two photos depend on how the browser encodes them, so any number will do
  // here and the line after it sets the bound. The other two must match to the byte.
  expect(sent).toEqual([
    ['image/jpeg', expect.any(Number)],
    ['image/jpeg', expect.any(Number)],
    ['image/png', drawing.buffer.length],
    ['image/heic', unreadable.buffer.length],
  ]);
  for (const { content } of service.company.files.slice(0, 2)) expect(content.length).toBeLessThan(1_500_000);
});

test('phones make a large photo of the files smaller too, and keep no copy of it', {
  tag: '@ios',
}, async ({ person, service, phone }) => {
  await opensOwn(person);
  await fillsIn(person, '12.50');
  await person.presses(/BROWSE/);
  // A browser passes the same bytes on as HEIC, as the test before shows. On a phone they have to
  // arrive as a JPEG.
  const photo = { name: 'receipt.heic', mimeType: 'image/heic', buffer: Buffer.alloc(600_000, 'heic') };
  await person.picksFile('files', photo);
  await expect(person.control('remove 1')).toBeVisible();
  // Polled, because the copy may be cleared away only after the attachment is already on the
  // screen.
  await expect.poll(() => phone.files.left).toEqual([]);
  await person.presses('save');
  await expect(person.dialog()).toHaveCount(0);
  expect(service.company.files).toMatchObject([{ type: 'image/jpeg' }]);
});

const tooLarge = 'This is too large to send. Please choose smaller files.';

test('a phone refuses a long video before it is read, and no photo', { tag: '@ios' }, async ({
  person,
  phone,
}) => {
  await opensOwn(person);
  await fillsIn(person, '12.50');
  const video = { name: 'party.mp4', mimeType: 'video/mp4', buffer: Buffer.alloc(24_000_001) };
  // Not every program knows what it gives out.
  for (const mimeType of [video.mimeType, '']) {
    await person.presses(/BROWSE/);
    // The second round has no type at all but the same name and size, so a check that relied on
    // the type alone would let it through.
    await person.picksFile('files', { ...video, mimeType });
    await person.isTold(tooLarge);
  }
  await person.presses(/BROWSE/);
  // The same number of bytes under a photo's type is accepted: photos are made smaller before they
  // are sent, so their size at the start doesn't decide.
  await person.picksFile('files', { ...video, name: 'party.heic', mimeType: 'image/heic' });
  await expect(person.control('remove 1')).toBeVisible();
  // Holds for the refused videos and for the accepted photo alike: no copy of any of them stays on
  // the phone.
  expect(phone.files.left).toEqual([]);
});

test('a browser refuses a long video too', async ({ person, page }) => {
  await opensOwn(person);
  await fillsIn(person, '12.50');
  // The file is built inside the page, which spares sending 24 million bytes there from the test.
  const dropped = await page.evaluateHandle(() => {
    const transfer = new DataTransfer();
    transfer.items.add(new File([new Uint8Array(24_000_001)], 'party.mp4', { type: 'video/mp4' }));
    return transfer;
  });
  await page.getByRole('button', { name: /BROWSE/ }).dispatchEvent('drop', { dataTransfer: dropped });
  await person.isTold(tooLarge);
});

// Playwright sets up an ordinary fixture only for tests that name it, so phone is asked for here
// although its value isn't used.
test('a phone sends no claim a second time by itself', { tag: '@ios' }, async ({
  person,
  phone: _,
  service,
}) => {
  await opensOwn(person);
  await fillsIn(person, '12.50');
  // The service records the claim first, and only then does the connection go. A network layer
  // that quietly repeats a request without an answer would file a second claim, which the count at
  // the end would show.
  service.answerOnce('upsertClaimRequest', async (proceed, connection) => {
    await proceed();
    // Without the first byte of an answer.
    connection.destroy();
    return null;
  });
  await person.presses('save');
  await expect(person.dialog()).toHaveCount(0);
  expect(claimsOf(service.company)).toHaveLength(1);
});

test('a file that is still to come holds up its form alone, and gets into no other', { tag: '@ios' }, async ({
  person,
  phone,
  service,
}) => {
  const { rights } = mona;
  // The extra right and the shifts give Mona a sign in button on her schedule. The test needs it
  // to see whether a waiting file blocks buttons outside its own form. They are set before the app
  // starts, so that it loads them.
  Object.assign(service.company.person(mona.id) ?? {}, {
    rights: [...rights, 'CAN_SIGN_IN'],
    shifts: employee.shifts,
  });
  // From here on a picked file stays on its way until getsLate lets it arrive.
  const cloud = phone.files.holdCloud();
  await opensOwn(person);
  await person.presses('add new claim');
  await person.presses(/BROWSE/);
  await person.picksFile('album');
  await expect(person.part('img', { name: 'The file is on its way' })).toBeVisible();
  await expect(person.control('save')).toBeDisabled();

  await person.presses('cancel');
  // The form was given up while its file was still coming. Signing in, logging out and a new claim
  // must all be possible, so the wait may belong to that one form and not to the whole app.
  await person.presses('schedule');
  await expect(person.control('sign in')).toBeEnabled();
  await person.presses('menu');
  await expect(person.control('log out')).toBeEnabled();
  await person.presses('My Claims');
  await person.presses('add new claim');
  await expect(person.control('save')).toBeEnabled();
  // The file arrives while the second form is open. It was picked for the first one, so it must
  // neither attach itself here nor lock the save button.
  await person.getsLate(cloud);
  await expect(person.control('save')).toBeEnabled();
  await expect(person.control('remove 1')).toHaveCount(0);
});

test('whoever comes next hears nothing of a file that somebody else picked', { tag: '@ios' }, async ({
  person,
  phone,
  service,
}) => {
  const cloud = phone.files.holdCloud();
  await opensOwn(person);
  await person.presses('add new claim');
  await person.presses(/BROWSE/);
  await person.picksFile('album');
  // Ends every session at the service while the file is still on its way. When the app is opened
  // again it has to ask for the password, and whoever enters it may be another person.
  service.company.sessions = [];
  await person.returnsAt('2024-03-20 08:15:00');
  await expect(person.field('password')).toBeVisible();
  await person.getsLate(cloud);
  await expect(person.alert()).toHaveCount(0);
});

test('a form with a file scrolls up and down alone', async ({ person, page }) => {
  await opensOwn(person);
  await person.presses('add new claim');
  await person.presses(/BROWSE/);
  await person.picksFile('files', receipt);
  await expect(person.control('add attachment')).toBeVisible();
  // Counts the parts that scroll vertically and are wider inside than outside. In CSS, overflow-y:
  // auto turns a visible overflow-x into auto as well, so each such part could also be pushed
  // sideways.
  const wideParts = await page
    .getByRole('dialog')
    .evaluate(
      (dialog) =>
        [...dialog.querySelectorAll('*')].filter(
          (part) => getComputedStyle(part).overflowY === 'auto' && part.scrollWidth > part.clientWidth,
        ).length,
    );
  expect(wideParts).toBe(0);
});

/** It is recorded, but the connection is back only for the next try. */
async function savesInVain(person: Visitor, service: Service) {
  // The list is cut off from inside the answer to the save, before the claim is passed on. The app
  // looks for the claim in that list when the answer is lost, so the list has to be gone by then,
  // but not earlier.
  service.answerOnce('upsert_claim', (...request) => {
    service.answerAlways('my_claims', breakConnection());
    return breakConnection('after')(...request);
  });
  await person.presses('save');
  await person.isTold('Error', /./);
  // Comes after the error was told. If the list worked any sooner, the app could find the claim
  // there and would have no error to show.
  service.answerAlways('my_claims', delay(0));
}

test('a claim whose answer is lost is filed once', async ({ person, service }) => {
  await opensOwn(person);
  await fillsIn(person, '12.50');
  service.answerOnce('upsert_claim', data(null));
  await person.presses('save');
  await person.isTold('Error', /./);
  service.answerOnce('upsert_claim', doneSilently());
  await person.presses('save');
  await expect(person.dialog()).toHaveCount(0);
  await person.sees('12.50');

  await fillsIn(person, '30');
  await savesInVain(person, service);
  // The claim is already recorded from the failed try. This press has to find it in the list and
  // close the form without adding another.
  await person.presses('save');
  await expect(person.dialog()).toHaveCount(0);
  await person.sees('30.00');
  // Four presses on save lead to two claims, newest first.
  expect(claimsOf(service.company).map(({ amount }) => amount)).toEqual([30, 12.5]);

  // Nor is it filed again by whoever gives up meanwhile: the list shows it, whatever was looked at before.
  await person.presses('approved');
  await fillsIn(person, '88.10');
  // Unlike in savesInVain, only the next fetch of the list fails. The one that follows when the
  // form is given up works, and so the claim can appear.
  service.answerOnce('upsert_claim', (...request) => {
    service.answerOnce('my_claims', breakConnection());
    return breakConnection('after')(...request);
  });
  await person.presses('save');
  await person.isTold('Error', /./);
  await person.presses('cancel', person.dialog());
  await person.isTold('Are you sure?', /What you have entered will be lost/, 'confirm');
  await person.sees('88.10');
});

test('whoever gave a claim up may file another one of its price, and the same again', {
  tag: '@ios',
}, async ({ person, service }) => {
  await opensOwn(person);
  await fillsIn(person, '50');
  await savesInVain(person, service);
  await person.presses('cancel', person.dialog());
  await person.isTold('Are you sure?', /What you have entered will be lost/, 'confirm');
  await person.sees('50.00');

  await fillsIn(person, '50');
  // Only the reason differs from the recorded claim. The app can't tell whether this is another
  // ride or the same one again, so it asks instead of dropping or filing it silently.
  await person.types('reason', 'Taxi to the airport');
  await person.presses('save');
  await person.isAskedAgain('confirm');
  await expect(person.row('50.00')).toHaveCount(2);

  await fillsIn(person, '50');
  await person.presses('save');
  // Declining files nothing and leaves the form open as it was: the next press on save needs no
  // new input and brings the same question.
  await person.isAskedAgain('cancel');
  expect(claimsOf(service.company)).toHaveLength(2);
  await person.presses('save');
  await person.isAskedAgain('confirm');
  await expect(person.row('50.00')).toHaveCount(3);
});

test('a claim is filed once where it was approved before its sender tries again', async ({
  person,
  service,
}) => {
  await opensOwn(person);
  await fillsIn(person, '30');
  await savesInVain(person, service);
  // The approval is written straight into the service between the two tries. A search among the
  // pending claims alone would not find the claim and would file it again.
  for (const claim of claimsOf(service.company)) claim.status = 'Approved';
  await person.presses('save');
  await expect(person.dialog()).toHaveCount(0);
  // The list shows where it stands.
  await person.sees('30.00');
  expect(claimsOf(service.company)).toHaveLength(1);
});

test('a claim is filed once where the answer breaks off in the middle', async ({ person, service }) => {
  await opensOwn(person);
  await fillsIn(person, '12.50');
  service.answerOnce('upsert_claim', fallSilent());
  await person.presses('save');
  // Waits until the claim is recorded before the clock is moved, so that the lost answer is the
  // only thing left open.
  await expect.poll(() => claimsOf(service.company)).toHaveLength(1);
  await person.isKeptWaitingBy('save');
  // Moves the clock on by 70 seconds. The app must give up on the unfinished answer by itself
  // within that time and look for the claim in the list.
  await person.waits('01:10');
  await expect(person.dialog()).toHaveCount(0);
  await person.sees('12.50');
  expect(claimsOf(service.company)).toHaveLength(1);
});

test('no press beside a form closes it while it sends', async ({ person, service, page }) => {
  await opensOwn(person);
  await fillsIn(person, '44');
  const late = hold(data({ __typename: 'GeneralException', message: 'Limit reached' }));
  service.answerOnce('upsert_claim', late);
  await person.presses('save');
  await person.isKeptWaitingBy('save');
  await expect(person.control('cancel', person.dialog())).toBeDisabled();
  // A point near the left edge, beside the form. Such a press may be an accident, so it must not
  // throw the form away while it sends; the close button may.
  await page.mouse.click(5, 300);
  await expect(person.field('Enter amount')).toHaveValue('44');

  await person.presses('close');
  await expect(person.dialog()).toHaveCount(0);
  late.release();
  // The form is gone when the refusal comes, so the message itself has to say which form and which
  // amount it is about.
  await person.isTold('Error', /new claim\s*44\s*Limit reached/);
});

test('a slow save closes no other form, and shows its claim', async ({ person, service }) => {
  await opensOwn(person);
  await fillsIn(person, '12.50');
  const late = hold();
  service.answerOnce('upsert_claim', late);
  await person.presses('save');
  await person.isKeptWaitingBy('save');
  // Leaves the first form while its save is still held, so that its answer finds a different form
  // open.
  await person.goesBack();
  await fillsIn(person, '99');
  late.release();
  // The first claim shows up in the list exactly once, while the second form keeps its own amount.
  await expect(person.text('12.50')).toHaveCount(1);
  await expect(person.field('Enter amount')).toHaveValue('99');
  await person.presses('save');
  await expect(person.dialog()).toHaveCount(0);
  await person.sees('99.00');
});

test('one’s own claims are narrowed down, and taken back while they are pending', async ({
  person,
  service,
}) => {
  service.company.paidUntil = '2024-02-29';
  // One approved claim is payable before paidUntil and the other after it. Both stand in the
  // approved list until a filter is set.
  spends(service, 10, { status: 'Approved', payableAt: '2024-02-15' });
  spends(service, 20, { status: 'Approved', payableAt: '2024-03-30' });
  spends(service, 30, { status: 'Rejected' });
  // Lies months before the others. Pending claims are asked for without a period, so it has to be
  // in the list all the same.
  spends(service, 40, { day: '2023-12-24' });
  spends(service, 50);
  const asked = () => service.sent('fetchMyClaimRequests').at(-1)?.input;
  await opensOwn(person);
  await expect(person.control('filter')).toHaveCount(0);

  // This answer waits for a request that really goes out. The first question below is declined and
  // sends nothing, so the refusal is still there for the second one.
  service.answerOnce('cancel_claim', data({ status: 'fail', message: 'Decided already' }));
  await person.presses('cancel', person.row('40.00'));
  await person.sees(/Mona Adel · Taxi · 40\.00/, person.dialog('Are you sure?'));
  // Inside the question, cancel means leaving the claim as it is. The rows carry a control of the
  // same name, hence the search within the dialog.
  await person.presses('cancel', person.dialog());
  await expect(person.control('cancel', person.row('40.00'))).toBeEnabled();
  expect(service.sent('cancelClaimRequest')).toEqual([]);
  await person.presses('cancel', person.row('40.00'));
  await person.presses('confirm');
  await person.isTold('warning', 'Decided already');
  // The claim is withdrawn but the answer is lost. The warning still comes, yet the list fetched
  // afterwards no longer holds the row.
  service.answerOnce('cancel_claim', breakConnection('after'));
  await person.presses('cancel', person.row('40.00'));
  await person.presses('confirm');
  await person.isTold('warning', /./);
  await expect(person.row('40.00')).toHaveCount(0);
  await expect(person.row('50.00')).toBeVisible();

  await person.presses('approved');
  await person.sees('20.00');
  await person.sees('10.00');
  await expect(person.control('cancel')).toHaveCount(0);
  await expect(person.control('filter')).toHaveAttribute('aria-pressed', 'false');
  await person.presses('filter');
  await person.presses('unpaid');
  await person.presses('apply');
  await person.doesNotSee('20.00');
  // The filter keeps the month that the list began with and changes only the statuses. Polled,
  // since the request leaves some time after the press.
  await expect.poll(asked).toEqual({ from: '2024-03-01', to: '2024-03-31', status: [1, 3] });
  await person.presses('filter');
  await person.presses('reset');
  await person.presses('apply');
  await person.sees('20.00');
  await expect.poll(asked).toEqual({ from: null, to: null, status: [1] });
  // All there ever were, not those of this month that the list begins with.
  await expect(person.control('filter')).toHaveAttribute('aria-pressed', 'true');

  await person.presses('rejected');
  await person.sees('30.00');
  await person.presses('filter');
  // The rejected claim is from 18 March, so a period from the 19th leaves it out.
  await person.picks('from', '2024-03-19');
  await person.presses('apply');
  await person.sees('no data available');
  await expect.poll(asked).toEqual({ from: '2024-03-19', to: null, status: [5] });

  // A period never ends before it begins.
  await person.presses('filter');
  await person.picks('to', '2024-03-01');
  // The end stood at 1 March, before this new beginning. It moves along to the 18th, which gives a
  // period of one day that just includes the claim.
  await person.picks('from', '2024-03-18');
  await person.presses('apply');
  await person.sees('30.00');
  await expect.poll(asked).toEqual({ from: '2024-03-18', to: '2024-03-18', status: [5] });
});

test('a manager decides about claims', { tag: '@otherwise' }, async ({ person, service }) => {
  const ride = spends(service, 100);
  const lunch = spends(service, 35, { reason: 'Lunch' });
  await opensEmployees(person);
  await person.sees('35.00');
  expect(service.sent('fetchEmployeeClaimRequests')).toEqual([{ input: { status: [2] } }]);

  await person.presses('approve', person.row('100.00'));
  // Without a day no payroll would ever pay it.
  await expect(person.control(/^payable at: Wed-20/)).toBeVisible();
  // Pressed twice: the first press takes the day away, the second brings it back with the same
  // default, the 20th.
  await person.presses("don't include in payroll");
  await expect(person.control(/^payable at: Wed-20/)).toHaveCount(0);
  await person.presses("don't include in payroll");
  await expect(person.control(/^payable at: Wed-20/)).toBeVisible();
  await person.types('Amount', '80 $');
  await person.presses('save');
  await person.sees('Enter one number, such as 1500 or 12.50');
  await person.types('Amount', '80');
  await person.picks('payable at', '2024-04-15');
  // The messages of all fields are joined in the order they came, so both must appear, as One,Two.
  service.answerOnce('claim_actions', refuse('validation', { validation: { a: ['One'], b: ['Two'] } }));
  await person.presses('save');
  await person.isTold('Error', /Mona Adel\s*100\.00\s\$\s*One,Two/);
  // The failed decision has closed the form. Opening it again for the same claim brings back the
  // amount entered before, and the request below shows that the chosen day was kept too.
  await person.presses('approve', person.row('100.00'));
  await expect(person.field('Amount')).toHaveValue('80');
  await person.presses('save');
  await expect(person.row('100.00')).toHaveCount(0);
  // Here the amount is sent as a number, whereas a new claim sends it as text.
  expect(service.sent('mutateClaimRqeuestAction').at(-1)).toEqual({
    input: {
      id: ride.id,
      action_type: 'accept',
      amount: 80,
      payroll_at: '2024-04-15',
      include_in_payroll: true,
      cost_center_id: null,
    },
  });
  expect(service.sent('fetchEmployeeClaimRequests').at(-1)).toEqual({ input: { status: [2] } });

  await person.presses('reject');
  // The question about a rejection has a space before its question mark, the one about larger
  // amounts and withdrawn claims has none. Dialogs are looked up by these texts, so the two must
  // not be mixed up.
  await person.sees('35.00', person.dialog('Are you sure ?'));
  await person.presses('reject', person.dialog('Are you sure ?'));
  await expect
    .poll(() => service.sent('mutateClaimRqeuestAction').at(-1))
    .toEqual({
      input: { id: lunch.id, action_type: 'reject', payroll_at: null, include_in_payroll: true },
    });
  await person.sees('no data available');

  await person.presses('back');
  await person.presses('log out');
  await person.logsIn(mona);
  await goesToOwn(person);
  await person.presses('approved');
  // The employee sees the 80 that was approved, not the 100 that was claimed.
  await person.sees('80.00');
});

test('more than was claimed is approved after a question', async ({ person, service }) => {
  const ride = spends(service, 75, { payableAt: '2024-04-15' });
  await opensEmployees(person);
  await person.presses('approve');
  await person.types('Amount', '750');
  await person.presses('save');
  const question = person.dialog('Are you sure?');
  // Both amounts are named, the claimed one first, so that a slip such as 750 for 75 stands out.
  await person.sees(/75\.00\s\$.*750\.00\s\$/, question);
  await person.presses('cancel', question);
  expect(service.sent('mutateClaimRqeuestAction')).toEqual([]);
  await expect(person.field('Amount')).toHaveValue('750');

  // Even 0.50 more than was claimed brings the question up; there is no margin.
  await person.types('Amount', '75.50');
  await person.presses('save');
  await person.presses('confirm', question);
  await expect(person.dialog()).toHaveCount(0);
  await expect.poll(() => ride).toMatchObject({ status: 'Approved', amount: 75.5 });
});

test('an amount is typed over, and gone on with after a look at another window', async ({ person, page }) => {
  await opensOwn(person);
  await fillsIn(person, '250');
  const amount = person.field('Enter amount');
  await amount.click();
  await page.keyboard.type('30');
  // Imitates a change of windows: the field hears that it lost the focus and got it back, while it
  // stays the active element. If it selected its text again, the next 0 would replace the 30 and
  // leave 0 instead of 300.
  await page.evaluate(() => {
    for (const kind of ['focusout', 'focusin'])
      document.activeElement?.dispatchEvent(new FocusEvent(kind, { bubbles: true }));
  });
  await page.keyboard.type('0');
  await expect(amount).toHaveValue('300');
});

test('a claimed amount is selected, to be typed over', async ({ person, service, page }) => {
  spends(service, 75);
  await opensEmployees(person);
  await person.presses('approve');
  await person.field('Amount').click();
  await expect.poll(() => page.evaluate(() => getSelection()?.toString())).toBe('75');
});

test('a decision is made once, and seen also after its answer was lost', async ({ person, service }) => {
  spends(service, 100);
  spends(service, 35);
  await opensEmployees(person);
  // The decision is passed on once this is released, and only its answer is lost. Until then the
  // row stays busy.
  const late = hold(breakConnection('after'));
  service.answerOnce('claim_actions', late);
  await person.presses('reject', person.row('100.00'));
  await person.presses('reject', person.dialog('Are you sure ?'));
  await person.isKeptWaitingBy('reject', person.row('100.00'));
  // Only the claim being decided is locked; its neighbour can be decided in the meantime.
  await expect(person.control('approve', person.row('100.00'))).toBeDisabled();
  await expect(person.control('approve', person.row('35.00'))).toBeEnabled();

  // Meanwhile another list is looked at: that is the one to be fetched again.
  await person.presses('rejected');
  await person.sees('01 Mar 2024 ~ 31 Mar 2024');
  late.release();
  await person.sees('100.00');
  await person.doesNotSee('35.00');
  // The rejected list already shows the outcome, so the lost answer is no longer worth an error.
  await expect(person.alert()).toHaveCount(0);
  expect(service.sent('mutateClaimRqeuestAction')).toHaveLength(1);
});

test('a decision undoes nobody else’s', { tag: '@ios' }, async ({ person, service }) => {
  const { company } = service;
  const byColleague = { isInPayroll: true, payableAt: '2024-04-15' };
  const ride = spends(service, 100);
  const lunch = spends(service, 35, { reason: 'Lunch' });
  await opensEmployees(person);
  const isRefused = () =>
    person.isTold('Error', /Mona Adel\s*\d+\.00\s\$\s*Somebody else has changed it meanwhile/);

  await person.presses('approve', person.row('100.00'));
  // The colleague's approval goes straight into the service while the form is open, so the app
  // still shows the claim as pending when it is saved.
  approve(company, ride, { ...byColleague, amount: 80 });
  await person.picks('payable at', '2024-03-31');
  await person.presses('save');
  await isRefused();
  await expect(person.row('100.00')).toHaveCount(0);

  await person.presses('reject', person.row('35.00'));
  approve(company, lunch, byColleague);
  await person.presses('reject', person.dialog('Are you sure ?'));
  await isRefused();
  await person.sees('no data available');

  await person.presses('approved');
  await person.presses('edit', person.row('80.00'));
  approve(company, ride, { ...byColleague, amount: 60 });
  await person.types('Amount', '90');
  await person.presses('save');
  // 90 is less than the 100 first claimed but more than the 80 that the row shows now, so the
  // question comes before the check for changes.
  await person.presses('confirm');
  await isRefused();
  await person.sees('60.00');
  // All three conflicts were found before a decision was sent. The service therefore never had the
  // chance to overwrite the colleague's amounts and days.
  expect(service.sent('mutateClaimRqeuestAction')).toEqual([]);
  expect([ride, lunch]).toMatchObject([
    { amount: 60, status: 'Approved', payableAt: '2024-04-15' },
    { amount: 35, status: 'Approved', payableAt: '2024-04-15' },
  ]);
});

async function rejects(person: Visitor, amount: string) {
  await person.presses('reject', person.row(amount));
  await person.presses('reject', person.dialog('Are you sure ?'));
}

for (const [whose, day, most] of [
  ['its own day', '2024-03-18', 35],
  ['another day', '2024-03-19', 85],
] as const) {
  test(`what a colleague approved is not rejected, however many of ${whose} were approved since`, async ({
    person,
    service,
  }) => {
    const ride = spends(service, 100);
    // Thirty newer claims stand above the 100.00 one, so it has to be scrolled to first.
    for (let amount = 301; amount <= 330; amount += 1) spends(service, amount);
    await opensEmployees(person);
    await person.scrollsTo(person.row('100.00'));
    const payment = { payableAt: '2024-04-15', isInPayroll: true };
    approve(service.company, ride, payment);
    // These are added after the ride was approved and are newer than it. Finding the ride among
    // the approved claims must therefore not depend on its being near the top.
    for (let count = 0; count < most; count += 1)
      spends(service, 500 + count, { ...payment, day, status: 'Approved' });
    await rejects(person, '100.00');
    await person.isTold('Error', /Mona Adel\s*100\.00\s\$\s*Somebody else has changed it meanwhile/);
    expect(ride.status).toBe('Approved');
  });
}

/** What the list answers that is fetched once the next claim is decided. */
function answersAfterDecision(service: Service, reply: Reply) {
  // The reply is set up after the decision was recorded and before its answer returns. Set
  // earlier, it could be used up by a look at the list that comes before the decision.
  service.answerOnce('claim_actions', async (proceed) => {
    const answer = await proceed();
    service.answerOnce('claims', reply);
    return answer;
  });
}

test('a decision far down leaves the list at its place', { tag: '@ios' }, async ({ person, service }) => {
  for (let amount = 101; amount <= 145; amount += 1) spends(service, amount);
  for (let amount = 201; amount <= 225; amount += 1)
    spends(service, amount, { status: 'Approved', payableAt: '2024-03-30' });
  const placeOf = async (amount: string) => (await person.row(amount).boundingBox())?.y;
  await opensEmployees(person);
  await person.scrollsTo(person.row('121.00'));
  let late = hold();
  service.answerOnce('claim_actions', late);
  await rejects(person, '121.00');
  await person.isKeptWaitingBy('reject', person.row('121.00'));
  // Taken while the row is still busy, as the last moment before it goes. Afterwards 122.00 must
  // not have moved, and 120.00 must stand exactly where 121.00 was.
  const [above, own] = [await placeOf('122.00'), await placeOf('121.00')];
  late.release();
  await expect(person.row('121.00')).toHaveCount(0);
  expect([await placeOf('122.00'), await placeOf('120.00')]).toEqual([above, own]);
  await person.scrollsTo(person.row('101.00'));
  // With one claim gone, those further down move up by one on the service's side. None of them may
  // be skipped or shown twice because of that.
  for (const amount of ['116.00', '115.00', '114.00']) await expect(person.row(amount)).toHaveCount(1);

  await person.presses('approved');
  await person.scrollsTo(person.row('203.00'));
  await person.presses('edit', person.row('203.00'));
  await person.types('Amount', '99');
  late = hold();
  service.answerOnce('claim_actions', late);
  await person.presses('save');
  await person.isKeptWaitingBy('edit', person.row('203.00'));
  const before = await placeOf('203.00');
  late.release();
  // The row is now found by its new amount. Being enabled again means that the change is complete,
  // so its place can be measured.
  await expect(person.control('edit', person.row('99.00'))).toBeEnabled();
  expect(await placeOf('99.00')).toBe(before);
});

test('a decision waits for the page that is on its way', async ({ person, service }) => {
  for (let amount = 101; amount <= 112; amount += 1) spends(service, amount);
  await opensEmployees(person);
  await person.sees('112.00');
  const late = hold();
  service.answerOnce('claims', late);
  // Scrolls again on every try until the second page was asked for. The first request carries no
  // page, so the value is undefined until then.
  await expect
    .poll(async () => {
      await person.scrollsToEnd();
      return service.sent('fetchEmployeeClaimRequests').at(-1)?.page;
    })
    .toBe(2);
  await rejects(person, '105.00');
  await expect
    .poll(() => claimsOf(service.company).filter(({ status }) => status === 'Rejected'))
    .toHaveLength(1);
  // The rejection is recorded, but the row stays busy: the list can't be brought up to date while
  // its next page is still coming.
  await person.isKeptWaitingBy('reject', person.row('105.00'));
  late.release();
  await expect(person.row('105.00')).toHaveCount(0);
  await person.sees('101.00');
  // Twelve claims less the rejected one. All amounts are whole, so '.00' matches each row.
  await expect(person.row('.00')).toHaveCount(11);
});

test('a claim is free once it shows what became of it', async ({ person, service }) => {
  for (const amount of [10, 20, 30, 40, 50]) spends(service, amount);
  await opensEmployees(person);

  // The list hangs, and another claim is decided meanwhile: ten seconds later it is fetched anew for both.
  const slow = hold();
  answersAfterDecision(service, slow);
  await rejects(person, '10.00');
  // The newest claim comes first, so the oldest, 10.00, is the last one. Waiting for it to be
  // recorded makes sure that the second decision starts while the list for the first one hangs.
  await expect.poll(() => claimsOf(service.company).at(-1)?.status).toBe('Rejected');
  await rejects(person, '20.00');
  await expect.poll(() => claimsOf(service.company).at(-2)?.status).toBe('Rejected');
  for (const amount of ['10.00', '20.00']) await person.isKeptWaitingBy('reject', person.row(amount));
  await person.waits('00:10');
  await expect(person.row('.00')).toHaveCount(3);
  // The old answer arrives after the new list is in place. It was asked for before the second
  // decision, so it must not replace what is shown.
  await person.getsLate(slow);
  await expect(person.row('.00')).toHaveCount(3);

  // It can't be fetched.
  answersAfterDecision(service, refuse('Not now'));
  await rejects(person, '30.00');
  // The list could not be fetched, yet the decision itself was confirmed, so the row goes all the
  // same and the others stay usable.
  await expect(person.row('.00')).toHaveCount(2);
  await expect(person.control('reject', person.row('40.00'))).toBeEnabled();

  // Somebody looks at another list before it is there.
  const late = hold();
  answersAfterDecision(service, late);
  await rejects(person, '40.00');
  await expect.poll(() => claimsOf(service.company).at(-4)?.status).toBe('Rejected');
  await person.presses('rejected');
  await person.sees('40.00');
  await person.presses('pending');
  await person.sees('50.00');
  // This list was asked for before the visitor went to the rejected claims and back. It must not
  // touch the pending list that was fetched since.
  await person.getsLate(late);
  await expect(person.row('.00')).toHaveCount(1);
  await expect(person.control('reject')).toBeEnabled();
  await expect(person.alert()).toHaveCount(0);

  // Nobody can tell at first whether it was decided.
  service.answerOnce('claim_actions', (...request) => {
    // The first fetch after the decision fails as well, so an error has to be told. The list that
    // is fetched later shows that the claim is gone.
    service.answerOnce('claims', breakConnection());
    return breakConnection('after')(...request);
  });
  await rejects(person, '50.00');
  await person.isTold('Error', /50\.00/);
  await person.sees('no data available');
});

test('a decision without a connection is told once', async ({ person, service }) => {
  spends(service, 100);
  await opensEmployees(person);
  await person.presses('reject', person.row('100.00'));
  // The connection goes only once the question is open, so that confirming it is the first thing
  // to fail.
  await person.losesConnection();
  await person.presses('reject', person.dialog('Are you sure ?'));
  await person.isTold('Error', /Mona Adel/);
  await expect(person.control('reject', person.row('100.00'))).toBeEnabled();
  await expect(person.alert()).toHaveCount(0);
});

test('a question about money shows the whole name', async ({ person, service }) => {
  const name = 'Mona Abdelrahman Mahmoud El Sayed Ibrahim Hassan Junior';
  Object.assign(service.company.person(mona.id) ?? {}, { name });
  spends(service, 100);
  await opensEmployees(person);
  const heightIn = async (place: Scope) => (await person.text(name, place).boundingBox())?.height ?? 0;
  // The height of the name in its row serves as the measure of one line. In the question the name
  // must be more than half a line taller, which means that it wraps instead of being cut off.
  const oneLine = await heightIn(person.row('100.00'));
  await person.presses('reject');
  expect(await heightIn(person.dialog('Are you sure ?'))).toBeGreaterThan(1.5 * oneLine);
});

test('a late page belongs to its own list', async ({ person, service }) => {
  for (let amount = 101; amount <= 112; amount += 1) spends(service, amount);
  const askedPage = async () => {
    // The first rows may still be on their way into the list.
    await person.scrollsToEnd();
    return service.sent('fetchEmployeeClaimRequests').at(-1)?.page;
  };
  const scrollsToNextPage = () => expect.poll(askedPage).toBe(2);
  spends(service, 20, { status: 'Approved', payableAt: '2024-03-30' });
  await opensEmployees(person);
  await person.sees('112.00');
  const late = hold();
  service.answerOnce('claims', late);
  await scrollsToNextPage();
  await person.presses('approved');
  await person.sees('20.00');
  // The second page of the pending claims comes in while the approved ones are shown. Only the
  // single approved row may be there afterwards.
  await person.getsLate(late);
  await expect(person.row('.00')).toHaveCount(1);

  await person.presses('filter');
  await person.presses('unpaid');
  await person.presses('apply');
  await person.sees('no data available');
  expect(service.sent('fetchEmployeeClaimRequests').at(-1)).toEqual({
    input: { from: '2024-03-01', to: '2024-03-31', status: [1, 3] },
  });

  service.answerOnce('claims', refuse('Not now'));
  await person.presses('pending');
  await person.sees('Not now');
  await person.presses('please try again');
  await person.sees('112.00');
  // The page that came too late was not kept, so the second page has to be asked for again.
  await scrollsToNextPage();
  await person.sees('101.00');
});

test('each of many pending claims stands once', { tag: '@ios' }, async ({ person, service }) => {
  for (let amount = 101; amount <= 145; amount += 1) spends(service, amount);
  await opensEmployees(person);
  await person.sees('145.00');
  // While the list is read, another claim moves all of them one place down.
  spends(service, 99);
  await person.scrollsTo(person.row('101.00'));
  // The last of the first page, of the second one, and of all.
  for (const amount of ['126.00', '107.00', '101.00']) await expect(person.row(amount)).toHaveCount(1);
  // A request without a page counts as the first. The next line then wants 1, 2, 3 and so on: no
  // page is left out or asked for twice, although the claims moved meanwhile.
  const pages = service.sent('fetchEmployeeClaimRequests').map(({ page = 1 }) => page);
  expect(pages).toEqual(pages.map((_, place) => place + 1));
});

test('the employees’ claims begin with the pending ones each time', async ({ person, service }) => {
  spends(service, 50);
  spends(service, 20, { status: 'Approved', payableAt: '2024-03-30' });
  await opensEmployees(person);
  await person.presses('approved');
  await person.presses('edit', person.row('20.00'));
  // An approved claim opens with its own stored day, 30 March, and not with the default that a
  // pending one gets.
  await expect(person.control(/^payable at: Sat-30/)).toBeVisible();
  await person.presses('cancel');

  // Remembers how many requests there were so far, so that only those made after the return are
  // compared. There must be a single one, for the pending claims, although the approved ones were
  // on show before.
  const fetched = service.sent('fetchEmployeeClaimRequests').length;
  await person.presses('quick actions');
  await person.presses('New Request');
  await person.isOn('new request');
  await person.goesBack();
  await person.isOn('employee claims');
  await person.sees('50.00');
  expect(service.sent('fetchEmployeeClaimRequests').slice(fetched)).toEqual([{ input: { status: [2] } }]);
});
