import { setTimeout } from 'node:timers/promises';
import { at } from '../service/clock';
import { makePerson } from '../service/company';
import { addRequest } from '../service/requests/request';
import { dayShift } from '../service/testCompany';
import { employee, expect, flexibleEmployee, hold, refuse, test, type Visitor, visitor } from './fixtures';
import { middleOf } from './middleOf';
import { eman, mai, playAmongRequesters } from './requesters';

/** Between the taps of a double press, in milliseconds: by then something else stands at the same place. */
const pauses = [50, 200, 400, 600];

test('whoever clocks in with a double press is not clocked out', async ({ person, service }) => {
  await person.startsAs(flexibleEmployee);
  for (const [index, pause] of pauses.entries()) {
    await person.tapsTwice('clock in', pause);
    await expect(person.control('clock out')).toBeEnabled();
    expect(service.sent('clockOut')).toHaveLength(index);
    await person.tapsTwice('clock out', pause);
    await expect(person.control('clock in')).toBeEnabled();
    expect(service.sent('clockIn')).toHaveLength(index + 1);
  }
});

test('the Enter key pressed twice clocks nobody out', async ({ person, service, page }) => {
  await person.startsAs(flexibleEmployee);
  await expect(person.control('clock in')).toBeEnabled();
  await page.getByRole('button', { name: 'clock in', exact: true }).focus();
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await person.presses('clock out');
  await expect(person.control('clock in')).toBeEnabled();
  expect(service.sent('clockOut')).toHaveLength(1);
});

test('an impatient finger meets no button that a slow answer has just changed', async ({
  person,
  service,
}) => {
  const slow = hold();
  service.answerOnce('clockIn', slow);
  await person.startsAs(flexibleEmployee);
  const place = await middleOf(person.control('clock in'));
  await person.presses('clock in');
  await setTimeout(1000);
  await person.device.atOnce(async () => {
    slow.release();
    await expect(person.control('clock out')).toBeVisible();
    await person.device.tap(...place);
  });

  await person.presses('clock out');
  await expect(person.control('clock in')).toBeVisible();
  expect(service.sent('clockOut')).toHaveLength(1);
});

test.describe('with another shift on the same day', () => {
  test.use({ now: '2024-03-20 16:30:00' });

  test('an impatient finger begins no shift that has just moved up', async ({ person, service }) => {
    const { company } = service;
    const day = company.today();
    company.timings.push({ id: '8', name: 'Evening shift', from: '16:00', until: '20:00', hours: 4 });
    const evening = { ...dayShift, id: '2', timingIds: ['8'] };
    const worker = makePerson({
      id: '35',
      name: 'Dina Samy',
      rights: ['CAN_SIGN_IN'],
      shifts: [dayShift, evening],
    });
    company.people.push(worker);
    company.begin(worker, {
      day,
      shiftId: '1',
      timingId: '1',
      status: 'Ontime',
      in: { at: at(day, '08:00') },
    });
    const slow = hold();
    service.answerOnce('sign_out', slow);
    await person.startsAs(worker);
    await person.presses('sign out');
    await setTimeout(1000);
    await person.device.atOnce(async () => {
      slow.release();
      await expect(person.control('sign out')).toHaveCount(0);
      await person.device.tap(...(await middleOf(person.control('sign in'))));
    });

    await person.presses('sign in');
    await expect(person.control('sign out')).toBeEnabled();
    expect(service.sent('Get_sign_in_info')).toHaveLength(1);
  });
});

test('whoever is too early for a question answers it with the next taps', async ({ person, service }) => {
  service.answerOnce('sign_in', refuse('swal', 'You are 400 m from Head Office'));
  await person.startsAs(employee);
  await person.presses('sign in');
  const yes = person.control('Yes');
  const place = await middleOf(yes);
  while ((await yes.count()) > 0) {
    await person.device.tap(...place);
    await setTimeout(500);
  }
  expect(service.sent('signIn')).toHaveLength(2);
});

test('whoever opens their breaks with a double press does not take one', async ({ person, service }) => {
  const { company } = service;
  const day = company.today();
  company.begin(visitor, {
    day,
    shiftId: '1',
    timingId: '1',
    status: 'Ontime',
    in: { at: at(day, '08:00') },
  });
  await person.startsAs(visitor);
  await person.presses('menu');
  for (const pause of pauses) {
    await person.tapsTwice('breaks', pause);
    await expect(person.control('Start Break')).toBeEnabled();
    await person.presses('back');
  }
  expect(service.sent('breakIn')).toEqual([]);
});

test.describe('requests', () => {
  playAmongRequesters();

  test('a double press takes back one request, not the next one too', async ({ person, service }) => {
    const days = ['10', '11', '12', '13', '14'];
    for (const day of days) {
      const date = `2025-03-${day}`;
      addRequest(service.company, { personId: '21', typeId: '1', from: date, to: date, status: 'Pending' });
    }
    await person.startsAs(eman);
    await person.presses('my requests');
    for (const [index, pause] of pauses.entries()) {
      await person.tapsTwice('cancel', pause, person.part('listitem').first());
      await person.tapsTwice('confirm', pause);
      await expect(person.part('listitem')).toHaveCount(days.length - index - 1);
    }
    expect(service.sent('cancelRequest')).toHaveLength(pauses.length);
  });

  test('an impatient finger takes back no request that has just moved up', async ({ person, service }) => {
    for (const day of ['10', '11']) {
      const date = `2025-03-${day}`;
      addRequest(service.company, { personId: '21', typeId: '1', from: date, to: date, status: 'Pending' });
    }
    const slow = hold();
    service.answerOnce('cancel_request', slow);
    await person.startsAs(eman);
    await person.presses('my requests');
    const first = person.control('cancel', person.part('listitem').first());
    const place = await middleOf(first);
    await first.click();
    await person.presses('confirm');
    await setTimeout(1000);
    await person.device.atOnce(async () => {
      slow.release();
      await expect(person.part('listitem')).toHaveCount(1);
      await person.device.tap(...place);
    });
    await expect(first).toBeEnabled();
    expect(service.sent('cancelRequest')).toHaveLength(1);
  });

  test('the form of a wished shift opens with a double press as it was filled in', async ({
    person,
    service,
  }) => {
    const shift = { timingId: '1', signIn: { setting: 'ANY_PLACE' as const, workplaceIds: [] } };
    for (const day of ['10', '11', '12']) {
      const date = `2025-03-${day}`;
      const asked = { personId: '21', typeId: '20', from: date, to: date, shift };
      addRequest(service.company, { ...asked, status: 'Pending' });
    }
    await person.startsAs(mai);
    await person.presses('requests');
    for (const pause of pauses) {
      for (const index of [0, 1]) {
        await person.tapsTwice('approve', pause, person.part('listitem').nth(index));
        await person.isOn('change shift request');
        await expect(person.part('radio', { checked: true })).toHaveText(/anywhere/i);
        await person.presses('back');
      }
    }
    expect(service.sent('accept_change_shift_request')).toEqual([]);
  });
});

/** As quickly as a thumb can, at the place where the control stands first. */
async function tapsQuickly(person: Visitor, name: string, times: number) {
  const place = await middleOf(person.control(name));
  for (let taps = 0; taps < times; taps += 1) {
    await person.device.tap(...place);
    await setTimeout(60);
  }
}

test('every quick tap on an arrow counts, also while the month is on its way', { tag: '@ios' }, async ({
  person,
  service,
}) => {
  // Some months have days to show, others have none.
  for (const day of ['2024-02-05', '2023-12-05']) {
    const [shift] = flexibleEmployee.shifts;
    const begun = { at: at(day, '08:00') };
    const ended = { at: at(day, '16:00') };
    const details = {
      day,
      shiftId: shift?.id ?? '',
      timingId: '1',
      status: 'Ontime',
      in: begun,
      out: ended,
    } as const;
    service.company.begin(flexibleEmployee, details);
  }
  await person.startsAs(flexibleEmployee);
  await person.presses('profile');
  await person.sees('March 2024');
  await tapsQuickly(person, 'previous', 5);
  await person.sees('October 2023');
});

test('every quick tap on a plus adds one', { tag: '@ios' }, async ({ person, service }) => {
  const borrower = makePerson({
    id: '50',
    name: 'Mona Adel',
    rights: ['REQUEST_CANCEL_LOAN', 'INSTALLMENTS_IN_LOAN_REQUEST'],
  });
  service.company.people = [borrower];
  await person.startsAs(borrower);
  await person.presses('menu');
  await person.presses('My Loans');
  await person.presses('request new loan');
  await tapsQuickly(person, 'add installment', 4);
  await person.sees('installments  ( 4 )');
});
