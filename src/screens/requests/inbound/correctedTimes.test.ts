import { expect, test } from 'vitest';
import { acceptableTimings } from './correctedTimes';

const asked = { id: '9', name: 'Mornings' };
const whole = { id: '1', name: 'Whole day' };
const half = { id: '2', name: 'Afternoons' };

test.each([
  ['8', 'AttendanceProfileWorkTiming', [asked, half]],
  ['18', 'Exception', [asked, half]],
  ['8', 'ScheduleDetailEmployee', [asked, whole]],
  ['1', 'Exception', [asked, whole]],
])('a request of type %s on a day of kind %s', (RequestTypeId, __typename, offered) => {
  const menus = {
    work_timings_menu: [whole, asked],
    half_work_timings_menu: [half, asked],
    signInOut: { getSignInConfigType: { __typename } },
  };
  expect(acceptableTimings({ RequestTypeId, workTiming: asked }, menus)).toEqual(offered);
});
