/*
 * These browser tests drive one shared sign-in screen the way a queue of people would: a photo is
 * taken, a menu of actions opens, and the chosen action is sent with the face. Office, known faces
 * and other conditions are set up on the test service, usually before the first photo. Answers
 * queued there by name then cut, delay or refuse a call. Afterwards the tests compare what the
 * screen tells with the calls sent and with the company's attendance or requests. The recurring
 * rule is that nothing of one visit, be it a form, a question or a late answer, may be taken for
 * the next person's.
 */
import { makeProfile } from '../service/company';
import type { Service } from '../service/start';
import { dayShift } from '../service/testCompany';
import { openRoute } from './browser/navigator';
import { faceOf, introduce } from './faces';
import { breakConnection, data, expect, hold, refuse, test, type Visitor } from './fixtures';
import { desk, fillOffice } from './office';

/**
 * No test passes 999 to introduce, so an action with this face ends in "This face is not known".
 */
const stranger = faceOf(999);

/**
 * Each caller runs fillOffice and introduce first. It stops at the camera, where shows can press
 * capture.
 */
async function opensKiosk(person: Visitor) {
  await person.startsAs(desk);
  // The tab, not the round button in the bar.
  await person.control('Smart roster').first().click();
}

/** Steps before the kiosk and looks into its camera. */
async function shows(person: Visitor, face: ReturnType<typeof faceOf>) {
  await person.presses('capture');
  await person.takesPhoto(face);
  // The menu opens before the face is matched, so even the stranger gets this far and fails only
  // at the action pressed next.
  await person.sees('What action would you like to take?');
}

/** One of two employees stands before the kiosk, which knows no other face. */
async function meetsSamir(person: Visitor, service: Service) {
  fillOffice(service, 2);
  introduce(service.company, ['101']);
  await opensKiosk(person);
  await shows(person, faceOf(101));
}

test('a face with two shifts chooses one, an unknown one asks for nothing', { tag: '@ios' }, async ({
  person,
  service,
}) => {
  const [samir] = fillOffice(service, 2);
  // With a second shift the service can't tell which one a plain sign-in means, so it asks back.
  // The final signIn call must carry this id and this configuration.
  samir?.shifts.push({ ...dayShift, id: '2', configuration: 'ScheduleDetailEmployee', workplaceIds: [] });
  introduce(service.company, ['101', '102']);
  await opensKiosk(person);
  await shows(person, faceOf(101));
  await person.presses('sign in short');
  // One button for each shift. The pushed shift comes second, which is why last() picks id '2'
  // further down.
  await expect(person.control('sign in short')).toHaveCount(2);
  await person.sees('Not recorded yet: choose what it is for');
  expect(service.sent('signInRoster')).toEqual([
    expect.objectContaining({
      face: expect.stringMatching(/./),
      extension: expect.stringMatching(/^(jpeg|video\/mp4)$/),
      liveness: null,
    }),
  ]);
  // objectContaining lets extra keys through, so the absence of userId needs a check of its own:
  // the first call goes by the face alone. An empty list would pass here, but the comparison above
  // has already demanded exactly one call.
  expect(Object.keys(service.sent('signInRoster')[0] ?? {})).not.toContain('userId');

  await person.control('sign in short').last().click();
  const success = person.dialog('Sign in Success');
  await expect(success).toContainText('Samir 1');
  // The dialog has to close by itself, since nothing presses a button in it.
  await expect(success).toHaveCount(0);
  expect(service.sent('signIn')).toMatchObject([
    { userId: '101', applicableTypeConfigId: '2', applicableTypeConfiguration: 'ScheduleDetailEmployee' },
  ]);

  // The next in line finds neither their buttons nor, soon, their face.
  await expect(person.control('Take another action')).toBeVisible();
  await expect(person.control(/^sign (in|out) short$/)).toHaveCount(0);
  // After this wait the menu has given way to the camera, which the capture press inside shows
  // depends on.
  await person.waits('00:11');
  await shows(person, stranger);
  await person.presses('Request');
  await person.isTold('something went wrong', 'This face is not known');
  await person.isOn('smart roster');
});

test('a shift that was chosen to be signed out of is told as recorded too', async ({ person, service }) => {
  await meetsSamir(person, service);
  const { company } = service;
  // Whoever leaves is never too early.
  for (const timing of company.timings) timing.hours = 0;
  await person.presses('sign in short');
  await person.presses('Take another action');
  // The record exists only once the sign-in has gone through. Pressing "Take another action",
  // which is offered after the success, makes sure of that before the id is read.
  const [record] = company.attendance;
  const open = { user_id: '101', sign_in_id: record?.id, show_in_out: 'sign_out' };
  // The next sign-in is answered with a list holding the open record, marked sign_out. The person
  // presses "sign in short" but is then offered "sign out short", and the success must be told for
  // that choice.
  service.answerOnce(
    'signInPerQuickRoaster',
    data({ __typename: 'WorkingSignInOutDetailsList', list: [open] }),
  );
  await person.presses('sign in short');
  await person.doesNotSee('What action would you like to take?');
  await person.presses('sign out short');
  await expect(person.dialog('Sign out Success')).toBeVisible();
  await expect(person.control('Take another action')).toBeVisible();
  expect(company.attendance).toMatchObject([{ personId: '101', out: {} }]);
});

test('forty people one after the other are told what became of them', async ({ person, service }) => {
  // Triples the time limit, as every member of staff takes a photo and an action in turn.
  test.slow();
  const staff = fillOffice(service);
  // Both belong to the staff but are left out of introduce, so refusals fall between successes and
  // must not disturb whoever follows.
  const strangers = ['110', '125'];
  introduce(
    service.company,
    staff.map(({ id }) => id).filter((id) => !strangers.includes(id)),
  );
  await opensKiosk(person);

  for (const { id, name } of staff) {
    // Here the break ends in an error and 117 has to press again, unlike the 'after' variant in
    // the next test, where the page reports success without a second press.
    if (id === '117') service.answerOnce('signInPerQuickRoaster', breakConnection());
    await shows(person, faceOf(id));
    await person.presses('sign in short');
    if (strangers.includes(id)) {
      await person.isTold('something went wrong', 'This face is not known');
    } else {
      if (id === '117') {
        await person.isTold('something went wrong');
        await person.presses('sign in short');
      }
      await expect(person.dialog('Sign in Success')).toContainText(name);
    }
    // The next in line doesn't wait until that is gone.
    await person.presses('Take another picture');
  }
  const signedIn = service.company.attendance.map(({ personId }) => personId);
  // Compares order and number as well: each known person once, in the order of the queue,
  // including 117 who pressed twice.
  expect(signedIn).toEqual(staff.map(({ id }) => id).filter((id) => !strangers.includes(id)));
});

test('a sign-in whose answer was lost is told as recorded, at once or when it is tried again', async ({
  person,
  service,
}) => {
  const [samir] = fillOffice(service, 2);
  introduce(service.company, ['101']);
  // Whoever leaves is never too early.
  for (const timing of service.company.timings) timing.hours = 0;
  await opensKiosk(person);
  await shows(person, faceOf(101));
  // With 'after' the service records the sign-in and only its answer is lost. The page can still
  // look up what happened, so success is told at once.
  service.answerOnce('signInPerQuickRoaster', breakConnection('after'));
  await person.presses('sign in short');
  await expect(person.dialog('Sign in Success')).toContainText(samir?.name ?? '');

  await person.presses('Take another action');
  service.answerOnce('signOutPerQuickRoaster', breakConnection('after'));
  // The look-up is broken too, so the page can't learn that the sign-out was recorded and has to
  // report an error. Without this line it would tell the success straight away, as for the sign-in
  // above.
  service.answerOnce('requestFromRoster', breakConnection());
  await person.presses('sign out short');
  await person.isTold('something went wrong');
  await person.presses('Take another picture');
  // The extra zero byte changes the file but not the person. An earlier attempt therefore can't be
  // found again by comparing photos byte for byte.
  const face = faceOf(101);
  // No two photos are the same.
  await shows(person, { ...face, buffer: Buffer.concat([face.buffer, Buffer.from([0])]) });
  await person.presses('sign out short');
  await expect(person.dialog('Sign out Success')).toBeVisible();
  // Sign-in and sign-out share one record, and the repeated sign-out has added none.
  expect(service.company.attendance).toHaveLength(1);
});

test('a refusal after an outage waits for one answer, however many attempts were lost', async ({
  person,
  service,
}) => {
  const staff = fillOffice(service, 4);
  introduce(
    service.company,
    staff.map(({ id }) => id),
  );
  await opensKiosk(person);
  // Each round leaves an attempt whose fate is unknown, because both the sign-out and the look-up
  // after it are lost.
  for (const id of [101, 102, 103]) {
    await shows(person, faceOf(id));
    service.answerOnce('signOutPerQuickRoaster', breakConnection());
    service.answerOnce('requestFromRoster', breakConnection());
    await person.presses('sign out short');
    await person.isTold('something went wrong');
    await person.presses('Take another picture');
  }
  const asked = () => service.sent('requestFromRoster').length;
  const before = asked();
  const answer = hold();
  service.answerAlways('requestFromRoster', answer);
  await shows(person, faceOf(104));
  await person.presses('sign out short');
  // Three look-ups for the lost attempts and one for 104 make four. All must go out while the
  // first is still held; sent one after another, the count would stop at before + 1 and the poll
  // would time out.
  await expect.poll(asked).toBe(before + 4);
  answer.release();
  await person.isTold('something went wrong', 'You are not signed in');
  await person.presses('sign out short');
  await person.isTold('something went wrong', 'You are not signed in');
  // Whose the others were is known by now.
  expect(asked()).toBe(before + 5);
});

test('only an own attempt that was just recorded is told after a lost answer', async ({
  person,
  service,
}) => {
  const { company } = service;
  const [, nour, laila] = fillOffice(service, 3);
  introduce(company, ['101', '102', '103']);
  for (const timing of company.timings) timing.hours = 0;
  /** Has signed out, and forgot to sign in again. */
  const signedOut = (who: typeof nour, at: string) =>
    who &&
    company.begin(who, {
      ...{ day: '2024-03-20', shiftId: '1', timingId: '1', status: 'Ontime' },
      in: { at: '2024-03-20 06:00:00' },
      out: { at: `2024-03-20 ${at}` },
    });
  // Both have a finished record for the day, so a look-up finds a sign-out that has nothing to do
  // with the attempts made below.
  signedOut(nour, '08:04:00');
  signedOut(laila, '07:00:00');
  await opensKiosk(person);
  await shows(person, faceOf(101));
  await person.presses('sign in short');
  await expect(person.dialog('Sign in Success')).toBeVisible();
  await person.presses('Take another action');
  service.answerOnce('signOutPerQuickRoaster', breakConnection());
  service.answerOnce('requestFromRoster', breakConnection());
  await person.presses('sign out short');
  await person.isTold('something went wrong');

  await person.presses('Take another picture');
  await shows(person, faceOf(102));
  await person.presses('sign out short');
  // The only lost attempt so far is that of 101. Nour's sign-out of 08:04 must not be told as the
  // success of this press.
  await person.isTold('something went wrong', 'You are not signed in');

  await person.presses('Take another picture');
  await shows(person, faceOf(103));
  // This time the attempt is Laila's own and the look-up works, but what it finds is her sign-out
  // of 07:00. That is older than the attempt and so doesn't prove it.
  service.answerOnce('signOutPerQuickRoaster', breakConnection());
  await person.presses('sign out short');
  await person.isTold('something went wrong');
  await expect(person.dialog('Sign out Success')).toHaveCount(0);
});

test('whoever tries twice while the service is slow is told once, that it succeeded', async ({
  person,
  service,
}) => {
  fillOffice(service, 2);
  introduce(service.company, ['101']);
  await opensKiosk(person);
  const late = hold();
  service.answerOnce('signInPerQuickRoaster', late);
  await shows(person, faceOf(101));
  await person.presses('sign in short');
  // Makes sure that the first call has taken the held answer before the visit ends; otherwise the
  // second call could take it. sent knows this call as signInRoster, answerOnce as
  // signInPerQuickRoaster.
  await expect.poll(() => service.sent('signInRoster').length).toBe(1);
  await person.presses('Take another picture');
  await shows(person, faceOf(101));
  await person.presses('sign in short');
  await expect(person.dialog('Sign in Success')).toContainText('Samir 1');
  // The first attempt is answered after the second has succeeded. It may neither raise an alert
  // nor add a record.
  await person.getsLate(late);
  await expect(person.alert()).toHaveCount(0);
  expect(service.company.attendance).toHaveLength(1);
});

test('a question that comes after its visit is told with the face, and signs nobody in', async ({
  person,
  service,
}) => {
  await meetsSamir(person, service);
  // A 'swal' refusal is a question that can be answered with Yes while its visit lasts. Held back
  // until the person has left, it may only be told.
  const late = hold(refuse('swal', 'You are 400 m from Head Office'));
  service.answerOnce('signInPerQuickRoaster', late);
  await person.presses('sign in short');
  await expect.poll(() => service.sent('signInRoster').length).toBe(1);
  await person.presses('roster');
  await person.isOn('roster');
  late.release();
  const alert = person.alert('something went wrong');
  await expect(alert).toContainText('400 m');
  // The picture shows whom the message concerns, as that person no longer stands at the menu.
  await expect(person.pictures(alert)).toHaveCount(1);
  await expect(person.control('Yes')).toHaveCount(0);
  await person.presses('OK', alert);
  expect(service.sent('signInRoster')).toHaveLength(1);
  expect(service.company.attendance).toHaveLength(0);
});

test('nor does the next in line answer what the service asks about a request', async ({
  person,
  service,
}) => {
  await meetsSamir(person, service);
  await person.presses('Request');
  await person.isOn('new request');
  await person.chooses('request type', 'Day Off');
  const late = hold(refuse('swal', 'There is another request on these days'));
  service.answerOnce('day_off_request', late);
  await person.presses('submit');
  // Going back before the request has left the page would leave no late answer to test.
  await expect.poll(() => service.sent('leaveRequestMutation').length).toBe(1);
  await person.presses('back');
  late.release();
  const alert = person.alert('error');
  // On the request form the person is already known, so the alert can name them.
  await expect(alert).toContainText('Samir 1');
  await expect(alert).toContainText('There is another request on these days');
  await expect(person.control('confirm')).toHaveCount(0);
  await person.presses('OK', alert);
  expect(service.company.requests).toHaveLength(0);
});

test('a request is filed for the owner of the face, and given up by going away', { tag: '@ios' }, async ({
  person,
  service,
}) => {
  await meetsSamir(person, service);
  await person.presses('Request');
  await person.isOn('new request');
  await person.chooses('request type', 'Open Request');
  await person.presses('Monday, 25 March 2024');
  await person.presses('Wednesday, 27 March 2024');
  await person.types('reason', 'Training');
  // The request is filed but its answer is lost, so the success below has to come from looking it
  // up.
  service.answerOnce('createOpenRequest', breakConnection('after'));
  // Whether a kiosk may look it up is the service's affair.
  service.answerAlways('view_request', async () => ({ id: service.company.requests[0]?.id }));
  await person.presses('submit');
  await person.sees('Success');
  expect(service.company.requests).toMatchObject([{ personId: '101', from: '2024-03-25', to: '2024-03-27' }]);

  await person.presses('Take another action');
  await person.presses('Request');
  await person.isOn('new request');
  // Leaves the list of types open on purpose: when the form times out, this dialog has to go with
  // it.
  await person.presses(/^request type/);
  await expect(person.dialog()).toHaveCount(1);
  await person.waits('02:01');
  await expect(person.control('capture')).toBeVisible();
  await expect(person.dialog()).toHaveCount(0);

  // After a restart it serves the next in line by itself.
  await person.reloads();
  await expect(person.control('capture')).toBeVisible();
});

test('what comes late is not taken for the next in line', async ({ person, service }) => {
  fillOffice(service, 3);
  introduce(service.company, ['101', '102']);
  await opensKiosk(person);
  await shows(person, faceOf(101));
  const lateRequest = hold();
  service.answerOnce('requestFromRoster', lateRequest);
  await person.presses('Request');
  await person.goesBack();
  await shows(person, faceOf(102));
  lateRequest.release();
  // Gives a wrongly accepted answer time to open the form for 102; without the wait the next check
  // could pass too early.
  await person.waits('00:01');
  await person.isOn('smart roster');

  await person.presses('Request');
  await person.isOn('new request');
  await person.sees(service.company.person('102')?.name ?? '');
  await person.goesBack();
  await isFree(person);

  // A plain refusal and a question must end alike when they come late: an alert with the picture
  // of 101, shown during the visit of 102.
  for (const refusal of [
    refuse('You are on leave today'),
    refuse('swal', 'You are 400 m from Head Office'),
  ]) {
    await shows(person, faceOf(101));
    const late = hold(refusal);
    service.answerOnce('signInPerQuickRoaster', late);
    await person.presses('sign in short');
    await person.goesBack();
    await shows(person, faceOf(102));
    late.release();
    const alert = person.alert('something went wrong');
    await expect(alert).toContainText(/on leave|400 m/);
    await expect(person.pictures(alert)).toHaveCount(1);
    // Nobody answers.
    await person.waits('00:21');
    await expect(alert).toHaveCount(0);
    // Works only if the visit of 102 has outlasted the alert, and brings back the camera for the
    // next round.
    await person.presses('Take another picture');
  }
});

async function isFree(person: Visitor) {
  // The checks for absence pass at once if nothing is there yet, so anything delayed gets a moment
  // to appear first.
  await person.waits('00:01');
  await expect(person.control('capture')).toBeVisible();
  await person.doesNotSee('What action would you like to take?');
  await expect(person.part('heading', { name: 'new request' })).toHaveCount(0);
}

test('a form that was given up does not come back for the next in line', async ({ person, service }) => {
  await meetsSamir(person, service);
  await person.presses('Request');
  await person.chooses('request type', 'Open Request');
  await person.presses('back');
  await isFree(person);
  // A second step back must not lead into the form that was just left.
  await person.goesBack();
  await isFree(person);

  await shows(person, faceOf(101));
  await person.presses('Request');
  // The label is back to its prompt, so the "Open Request" chosen before has not survived.
  await expect(person.control('request type: select request type')).toBeVisible();
});

test('nor does a face out of the browser’s history', async ({ person, service, page }) => {
  await meetsSamir(person, service);
  await page.goBack();
  await isFree(person);
  // Going forward is the riskier direction, as the entry left behind belonged to a visit with a
  // face.
  await page.goForward();
  await isFree(person);
});

test('a face is gone once its owner has pressed a tab', async ({ person, service }) => {
  fillOffice(service, 2);
  introduce(service.company, ['101', '102']);
  await opensKiosk(person);
  await shows(person, faceOf(101));
  await person.presses('roster');
  // Not even behind the tab, from where it would show for a moment.
  await person.doesNotSee('What action would you like to take?');
  await person.goesBack();
  await isFree(person);

  await shows(person, faceOf(102));
  await person.presses('Request');
  await person.isOn('new request');
  await person.presses('roster');
  await person.goesBack();
  await isFree(person);
});

test('nobody waits for the service to answer the person before', async ({ person, service }) => {
  const [samir, nour] = fillOffice(service, 2);
  introduce(service.company, ['101', '102']);
  await opensKiosk(person);
  await shows(person, faceOf(101));
  const late = hold();
  service.answerOnce('signInPerQuickRoaster', late);
  await person.presses('sign in short');
  await person.isKeptWaitingBy('sign in short');
  await person.presses('Take another picture');

  await shows(person, faceOf(102));
  await person.presses('sign in short');
  await expect(person.dialog('Sign in Success')).toContainText(nour?.name ?? '');
  late.release();
  // A late success is still told, by name, although Nour is the one standing there.
  await expect(person.dialog('Sign in Success')).toContainText(samir?.name ?? '');
  await person.presses('Take another picture');
  // Sorted because the held call may be recorded after the later one; only who signed in matters
  // here.
  expect(service.company.attendance.map(({ personId }) => personId).sort()).toEqual(['101', '102']);
});

test('the round button takes a picture of whoever presses it', async ({ person, service }) => {
  await meetsSamir(person, service);
  // last() is the round button, first() in opensKiosk the tab. It has to lead to the camera both
  // from an open menu and from another tab.
  await person.control('Smart roster').last().click();
  await expect(person.control('capture')).toBeVisible();
  await shows(person, faceOf(101));
  await person.presses('roster');
  await person.control('Smart roster').last().click();
  await expect(person.control('capture')).toBeVisible();
});

test('whoever walks away leaves nothing behind for the next in line', async ({ person, service }) => {
  fillOffice(service, 2);
  introduce(service.company, ['101']);
  service.answerOnce('signInPerQuickRoaster', refuse('swal', 'You are 400 m from Head Office'));
  await opensKiosk(person);
  await shows(person, faceOf(101));
  await person.presses('sign in short');
  await person.sees('You are 400 m from Head Office');
  await person.waits('01:01');
  await person.doesNotSee('You are 400 m from Head Office');
  await expect(person.control('capture')).toBeVisible();
  // Letting the question time out must not count as Yes, which would have sent a second call.
  expect(service.sent('signInRoster')).toHaveLength(1);
});

test('a visit is over when the device wakes', async ({ person, service }) => {
  await meetsSamir(person, service);
  // The clock jumps while a menu is open; the second jump, 40 minutes further on, happens over a
  // request form.
  await person.returnsAt('2024-03-20 08:45:00');
  await isFree(person);

  await shows(person, faceOf(101));
  await person.presses('Request');
  await person.isOn('new request');
  await person.returnsAt('2024-03-20 09:25:00');
  await isFree(person);
});

for (const { width, height } of [
  { width: 320, height: 568 },
  { width: 640, height: 360 },
]) {
  test(`after a success ${width} by ${height} have room for the next in line`, async ({
    person,
    service,
    page,
  }) => {
    await page.setViewportSize({ width, height });
    await meetsSamir(person, service);
    await person.presses('sign in short');
    await person.sees('Success');
    const next = await person.control('Take another picture').boundingBox();
    const bar = await person.control('roster').boundingBox();
    // The lower edge of the button must lie above the bar. The fallbacks make a missing box fail:
    // without a button the sum is the full height, such as 568 + 0, and without a bar the limit is
    // 0.
    expect((next?.y ?? height) + (next?.height ?? 0)).toBeLessThan(bar?.y ?? 0);
  });
}

test('a face also opens a request, and begins and ends a break', async ({ person, page, service }) => {
  const [samir] = fillOffice(service, 2);
  if (!samir) throw new Error('Nobody is there');
  samir.profile = makeProfile({ breaks: { sessions: 3, sessionMinutes: 30, totalMinutes: 60 } });
  introduce(service.company, ['101']);
  const [day, time] = ['2024-03-20', { at: service.company.now() }];
  // A break needs an open attendance, so the record is begun at the service's present time and
  // without an end.
  service.company.begin(samir, { day, shiftId: '1', timingId: '1', status: 'Ontime', in: time });
  await person.startsAs(desk);

  await person.presses('menu');
  await person.isOn('menu');
  await openRoute(page, 'QuickBreakRoster');
  await person.presses('break in');
  service.answerOnce('breakIn', breakConnection('after'));
  await person.takesPhoto(faceOf(101));
  await person.sees('Break in success');
  await person.presses('break in');
  await person.takesPhoto(faceOf(101));
  // The refusal shows that the first break was recorded although its answer was lost.
  await person.isTold('Error Break In', 'You are already on a break');
  await person.presses('break out');
  await person.takesPhoto(faceOf(101));
  await person.sees('Break out success');
  expect(service.company.attendance[0]?.breaks).toMatchObject([{ to: expect.any(String) }]);
  // toEqual allows no further key in the input: the face is all that says whose break it is.
  expect(service.sent('breakIn')[0]).toEqual({ input: { face: expect.anything() } });

  await person.goesBack();
  await person.isOn('menu');
  await openRoute(page, 'RequestRoster');
  await person.presses('new request');
  await person.takesPhoto(stranger);
  await person.isTold('error', 'This face is not known');
  await person.presses('new request');
  await person.takesPhoto(faceOf(101));
  await person.chooses('request type', 'Open Request');
  await person.types('reason', 'Training');
  await person.presses('submit');
  // Polls because nothing on the screen is awaited after submit, and the request may still be on
  // its way.
  await expect.poll(() => service.company.requests).toMatchObject([{ personId: '101' }]);
});

test.describe('on flexible hours', () => {
  test.beforeEach(async ({ person, service }) => {
    const [samir] = fillOffice(service, 2);
    if (samir) samir.isFlexible = true;
    service.company.attendanceType = 'flex';
    introduce(service.company, ['101']);
    await opensKiosk(person);
    // Each test below starts with the menu of 101 already open, so what it changes in the company
    // takes effect after the photo but before the action.
    await shows(person, faceOf(101));
  });

  test('a face clocks in and out, also where the position is doubted', async ({ person, service }) => {
    service.answerOnce('clockInPerQuickRoaster', refuse('swal', 'You are 400 m from Head Office'));
    await person.presses('clock in short');
    await person.sees('You are 400 m from Head Office');
    await person.presses('Yes');
    await person.sees('Success');
    const [first, second] = service.sent('clockInPerQuickRoaster');
    // Yes repeats the same input, face included, with just the one flag added. Object() turns a
    // missing input into an empty object, so the comparison fails instead of the spread.
    expect(second?.input).toEqual({ ...Object(first?.input), skip_location_validation: 1 });

    await person.presses('Take another action');
    await person.presses('clock out short');
    await person.sees('Success');
    expect(service.company.attendance).toMatchObject([{ personId: '101', out: {} }]);
  });

  test('whoever forgot to clock out is asked when that was', async ({ person, service }) => {
    const { company } = service;
    const samir = company.person('101');
    if (!samir) throw new Error('Nobody is there');
    const begun = { at: '2024-03-19 08:00:00' };
    company.begin(samir, { day: '2024-03-19', shiftId: '1', timingId: '1', status: 'Ontime', in: begun });
    await person.presses('clock in short');
    await person.presses('clock in');
    await person.sees('You did not clock out on 2024-03-19');
    await person.picks('clock out time', '14:30');
    await person.presses('submit');
    await expect(person.dialog('Sign in Success')).toBeVisible();
    // The time entered closes the old record on its own day, 14:30 on the 19th, and the clock-in
    // opens a second one for the 20th.
    expect(company.attendance).toMatchObject([
      { day: '2024-03-19', out: { at: '2024-03-19 14:30:00' } },
      { day: '2024-03-20', personId: '101' },
    ]);
  });

  test('a template is chosen where there are several; a failure is no success', async ({
    person,
    service,
  }) => {
    service.company.templates.push({ id: '2', name: 'Half day', hours: 4 });
    service.company.person('101')?.shifts[0]?.timingIds.push('2');
    await person.presses('clock in short');
    // The first press only brings up the choice; the chosen template is sent as clockIn, which is
    // why this is queued in between. The answer arrives intact but says 'fail', and must be read
    // as a failure.
    service.answerOnce(
      'clockIn',
      data({ __typename: 'StatusResponse', status: 'fail', message: 'Day closed' }),
    );
    await person.sees('Half day');
    await person.control('clock in').last().click();
    await person.isTold('Day closed');
    await expect(person.dialog()).toHaveCount(0);

    await person.presses('clock in short');
    await person.control('clock in').last().click();
    await expect(person.dialog('Sign in Success')).toBeVisible();
    await expect(person.control('Take another action')).toBeVisible();
    // A single record with template '2': the failed attempt has left none, and last() has picked
    // "Half day".
    expect(service.company.attendance).toMatchObject([{ personId: '101', timingId: '2' }]);
  });
});
