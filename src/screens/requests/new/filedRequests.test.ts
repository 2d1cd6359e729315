import { expect, test } from 'vitest';
import { NORMAL_LEAVES, OPEN_REQUEST, PERMISSIONS, SICK_LEAVES } from '@/foundation/requests';
import { isOfForm } from './filedRequests';
import { newRequestForm, type RequestForm } from './requestForm';

const day = '2025-03-04';
const requestType = (id: string) => ({ id, name: null });
const leave = { date: undefined, timeFrom: day, timeTo: '2025-03-06' };
const permission = { date: day, timeFrom: `${day} 12:00`, timeTo: `${day} 14:30` };

type Told = Parameters<typeof isOfForm>[0];

test.each<[string, string, Partial<RequestForm>, Told, boolean]>([
  ['the same days', NORMAL_LEAVES, leave, { time_from: day, time_to: '2025-03-06' }, true],
  [
    'the same days, told with a time',
    NORMAL_LEAVES,
    leave,
    { time_from: `${day} 00:00:00`, time_to: '2025-03-06 00:00:00' },
    true,
  ],
  ['a shorter leave', NORMAL_LEAVES, leave, { time_from: day, time_to: day }, false],
  ['a leave whose end is not told', NORMAL_LEAVES, leave, { time_from: day }, false],
  ['another day', SICK_LEAVES, {}, { req_day: '2025-03-05' }, false],
  [
    'the same hours',
    PERMISSIONS,
    permission,
    { time_from: `${day} 12:00:00`, time_to: `${day} 14:30:00` },
    true,
  ],
  [
    'other hours',
    PERMISSIONS,
    permission,
    { time_from: `${day} 09:00:00`, time_to: `${day} 10:00:00` },
    false,
  ],
  ['the same reason', OPEN_REQUEST, {}, { req_day: day, add_info: { data: 'Training' } }, true],
  ['another reason', OPEN_REQUEST, {}, { req_day: day, add_info: { data: 'Moving house' } }, false],
  ['a reason that is not told', OPEN_REQUEST, {}, { req_day: day, add_info: null }, false],
  ['another type', SICK_LEAVES, {}, { req_day: day, requestType: requestType(PERMISSIONS) }, false],
  ['a leave without notice', NORMAL_LEAVES, {}, { req_day: day, requestType: requestType('5') }, true],
])('whether a request of %s is the one that was sent', (_, type, details, told, isSent) => {
  const request = { requestType: requestType(type), ...told };
  expect(isOfForm(request, { ...newRequestForm(day), ...details }, type, 'Training')).toBe(isSent);
});
