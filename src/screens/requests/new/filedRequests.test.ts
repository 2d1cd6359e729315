import { expect, test } from 'vitest';
import { type Filed, isOfForm } from './filedRequests';
import { newRequestForm, type RequestForm } from './requestForm';

const day = '2025-03-04';
const leave = { date: undefined, timeFrom: day, timeTo: '2025-03-06' };
const permission = { date: day, timeFrom: `${day} 12:00`, timeTo: `${day} 14:30` };
const filed: Filed = { id: '1', req_day: day, time_from: day, time_to: day };

test.each<[string, Partial<RequestForm>, Partial<Filed>, string | undefined, boolean]>([
  ['the same days', leave, { time_to: '2025-03-06' }, undefined, true],
  ['a shorter leave', leave, {}, undefined, false],
  ['another day', {}, { req_day: '2025-03-05' }, undefined, false],
  [
    'the same hours',
    permission,
    { time_from: `${day} 12:00:00`, time_to: `${day} 14:30:00` },
    undefined,
    true,
  ],
  ['other hours', permission, { time_from: `${day} 09:00:00`, time_to: `${day} 10:00:00` }, undefined, false],
  ['the same reason', {}, { add_info: { data: 'Training' } }, 'Training', true],
  ['another reason', {}, { add_info: { data: 'Moving house' } }, 'Training', false],
  ['a day alone', {}, { time_from: null, time_to: null }, undefined, true],
])('whether a request of %s is the one that was sent', (_, details, told, reason, isSent) => {
  expect(isOfForm({ ...filed, ...told }, { ...newRequestForm(day), ...details }, reason)).toBe(isSent);
});
