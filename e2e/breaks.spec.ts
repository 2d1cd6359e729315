import { at, clockStartingAt } from '../service/clock';
import { breakConnection, data, expect, hold, refuse, test, type Visitor, visitor } from './fixtures';

test.beforeEach(({ service: { company } }) => {
  const day = company.today();
  company.begin(visitor, {
    day,
    shiftId: '1',
    timingId: '1',
    status: 'Ontime',
    in: { at: at(day, '08:00') },
  });
});

async function opensBreaks(person: Visitor) {
  await person.startsAs(visitor);
  await person.presses('menu');
  await person.presses('breaks');
}

const timer = (person: Visitor) => person.part('timer');

test('takes a break', { tag: '@ios' }, async ({ person, service }) => {
  const { company } = service;
  const slow = hold();
  service.answerOnce('breakIn', slow);
  await opensBreaks(person);
  await person.control('Start Break').dblclick();
  await expect(person.control('Start Break')).toBeDisabled();
  slow.release();

  await expect(timer(person)).toHaveAccessibleName(/^00:(30:00|29:5\d)$/);
  await person.waits('10:00');
  await expect(timer(person)).toHaveAccessibleName(/^00:(20:00|19:\d\d)$/);

  company.clock = clockStartingAt('2024-03-20 08:24:30', company.timeZone);
  await person.presses('back');
  await person.presses('breaks');
  await expect(timer(person)).toHaveAccessibleName(/^00:10:/);

  await person.control('End Break').dblclick();
  await expect(person.control('Start Break')).toBeEnabled();
  expect(service.sent('breakIn')).toEqual([{ input: {} }]);
  expect(service.sent('breakOut')).toEqual([{ input: {} }]);
});

test('a break is heard, and the Tab key goes on to what ends it', async ({ person, page }) => {
  await opensBreaks(person);
  for (const [begun, text, next] of [
    ['Start Break', 'Break in success', 'End Break'],
    ['End Break', 'Break out success', 'Start Break'],
  ] as const) {
    await expect(person.control(begun)).toBeEnabled();
    await person.control(begun).press('Enter');
    await expect(page.getByRole('status').filter({ hasText: text })).toHaveCount(1);
    await page.keyboard.press('Tab');
    await expect(person.control(next)).toBeFocused();
  }
});

test('whoever is on a break reads it on the schedule', async ({ person }) => {
  await opensBreaks(person);
  await person.presses('Start Break');
  await expect(person.control('End Break')).toBeEnabled();
  await person.presses('schedule');
  await person.sees('on break');
  await person.presses('menu');
  await person.presses('breaks');
  await person.presses('End Break');
  await expect(person.control('Start Break')).toBeEnabled();
  await person.presses('schedule');
  await person.sees(visitor.name);
  await person.doesNotSee('on break');
});

test('shows a break that can not be ended, and its rules', async ({ person, service }) => {
  service.answerAlways(
    'breakInfo',
    data({
      status: 'late',
      message: 'Your break began late',
      on_break: true,
      can_end_break: false,
      current_remaining_break_session_duration: 'PT1H2M5S',
      break_type: 'fixed',
      break_interval: [{ start: '2024-03-20 12:00:00', end: '2024-03-20 13:00:00' }],
      has_limit: false,
      remaining_break_sessions: 2,
    }),
  );
  await opensBreaks(person);
  await person.sees('Your break began late');
  await person.presses('OK');
  await expect(timer(person)).toHaveAccessibleName(/^01:0[12]:/);
  await person.sees('12:00 pm - 01:00 pm');
  await person.doesNotSee('Break Limits');
  await expect(person.control('End Break')).toHaveCount(0);
});

test('offers no button for a break that starts by itself', async ({ person, service }) => {
  service.answerAlways('breakInfo', data({ status: 'success', start_break: 'auto', break_type: 'flexible' }));
  await opensBreaks(person);
  await expect(person.control('Break')).toBeDisabled();
  await person.doesNotSee('Break Intervals');
});

test('says who may take a break', async ({ person, service }) => {
  service.company.attendance = [];
  await opensBreaks(person);
  await person.sees(
    'Please check that you are already signed in and make sure that you are allowed to have a break',
  );
  await expect(person.control('Start Break')).toHaveCount(0);
});

test('forgets the advice to sign in first while it looks again', async ({ person, service }) => {
  const { company } = service;
  const { attendance } = company;
  company.attendance = [];
  await opensBreaks(person);
  await person.sees(/^Please check that you are already signed in/);
  await person.presses('back');

  company.attendance = attendance;
  const slow = hold();
  service.answerOnce('breakInfo', slow);
  await person.presses('breaks');
  await expect.poll(() => service.sent('getBreakInfo').length).toBe(2);
  await person.isOn('break');
  await person.doesNotSee(/^Please check that you are already signed in/);
  slow.release();
  await expect(person.control('Start Break')).toBeEnabled();
});

test('tells why there is no break, and where it stands then', async ({ person, service }) => {
  service.answerOnce('breakInfo', refuse('busy', 'The service is busy'));
  await opensBreaks(person);
  await person.isTold('Error', 'The service is busy');

  service.answerOnce('breakIn', data({ __typename: 'GeneralException', message: 'Too many on a break' }));
  await person.presses('Start Break');
  await person.isTold('Error Break In', 'Too many on a break');

  service.answerOnce('breakIn', data(null));
  await person.presses('Start Break');
  await person.isTold('something went wrong', 'Nothing was recorded, please try again');

  service.answerOnce('breakIn', breakConnection('after'));
  await person.presses('Start Break');
  await expect(person.control('End Break')).toBeEnabled();
  await expect(person.alert()).toHaveCount(0);
  expect(service.company.attendance[0]?.breaks).toHaveLength(1);
});

test('taken up again, it shows the break that has begun, and tells no message twice', async ({
  person,
  service,
}) => {
  const begun = { status: 'late', on_break: true, current_remaining_break_session_duration: '00:20:00' };
  await opensBreaks(person);
  await expect(person.control('Start Break')).toBeEnabled();
  service.answerAlways('breakInfo', data({ ...begun, message: 'Your break began late' }));
  await person.returnsAt('2024-03-20 12:00:00');
  await person.isTold('Error', 'Your break began late');
  await expect(timer(person)).toHaveAccessibleName(/^00:(20|19):/);

  service.answerOnce('breakInfo', breakConnection());
  await person.returnsAt('2024-03-20 12:05:00');
  await person.sees('Ensure that your internet connection is working properly');
  await person.presses('please try again');
  await person.doesNotSee('Ensure that your internet connection is working properly');
  await expect.poll(() => service.sent('getBreakInfo').length).toBe(4);
  await expect(person.alert()).toHaveCount(0);
});
