import { setTimeout } from 'node:timers/promises';
import { at } from '../service/clock';
import { addRequest } from '../service/requests/request';
import { employee, expect, flexibleEmployee, hold, refuse, test, visitor } from './fixtures';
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
  await expect(person.control('clock out')).toBeEnabled();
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
  slow.release();
  await expect(person.control('clock out')).toBeVisible();
  await person.device.tap(...place);

  await person.presses('clock out');
  await expect(person.control('clock in')).toBeVisible();
  expect(service.sent('clockOut')).toHaveLength(1);
});

test('whoever is too early for a question answers it with the next taps', async ({ person, service }) => {
  service.answerOnce('sign_in', refuse('swal', 'You are 400 m from Head Office'));
  await person.startsAs(employee);
  await person.presses('sign in');
  const yes = person.control('Yes');
  const place = await middleOf(yes);
  for (let taps = 0; taps < 3; taps += 1) {
    await person.device.tap(...place);
    await setTimeout(500);
  }
  await expect(yes).toHaveCount(0);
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
    await setTimeout(1000);
    slow.release();
    await expect(person.part('listitem')).toHaveCount(1);
    await person.device.tap(...place);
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
