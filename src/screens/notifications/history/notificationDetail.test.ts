/*
 * Checks the detail text for the kinds of record a notification can be about, one table row per
 * case. The fixtures are built so that reading the wrong field gives a different text.
 */
import { expect, test } from 'vitest';
import { type Notified, notificationDetail } from './notificationDetail';

type Subject = NonNullable<Notified['notifiable']>;

/**
 * `details` is spread last and so overrides the defaults. The two days and the two intervals
 * differ on purpose: a swapped start and end, or 02:30:00 in place of 02:00:00, would show.
 */
const request = (
  id: string,
  details: Partial<Extract<Subject, { __typename: 'Request' }>> = {},
): Subject => ({
  __typename: 'Request',
  requestType: { id },
  status: 'Accepted',
  req_day: '2024-03-20',
  time_from: '2024-03-20 09:00:00',
  time_to: '2024-03-21 17:30:00',
  interval_in_time: '02:30:00',
  payable_interval_in_time: '02:00:00',
  add_info: null,
  ...details,
});
/**
 * One flag is true and the other false, so the two rows using this record prove that signing in
 * and signing out read their own flag.
 */
const work: Subject = {
  __typename: 'Sign_in_out',
  sign_in_time: '2024-03-20 08:05:00',
  sign_out_time: '2024-03-20 17:00:00',
  signed_in_outside_specified_locations: true,
  signed_out_outside_specified_locations: false,
};
const visit: Subject = {
  __typename: 'CheckIn',
  check_in_time: '2024-03-20 10:00:00',
  check_out_time: '2024-03-20 11:00:00',
};

test.for<[what: string, title: string, notifiable: Subject | null, detail: string]>([
  ['a leave', 'News', request('1'), 'from 20/03/2024 to 21/03/2024'],
  ['a permission', 'News', request('2'), 'from 20-03-2024 09:00 am to 21-03-2024 05:30 pm'],
  ['a remote day', 'News', request('3'), 'at 20/03/2024'],
  ['accepted overtime', 'News', request('4'), '20/03/2024 02:00:00'],
  ['overtime', 'News', request('4', { status: 'Pending' }), '20/03/2024 02:30:00'],
  ['half a day', 'News', request('8', { add_info: { data: '1st' } }), '20/03/2024 1st_half'],
  ['some half of a day', 'News', request('9', { add_info: null }), '20/03/2024'],
  ['a correction', 'News', request('10'), 'for 20/03/2024'],
  ['a sign-in', 'SIGN in', work, 'at 20/03/2024 08:05 am outside specified locations'],
  ['a sign-out', 'Sign Out', work, 'at 20/03/2024 05:00 pm'],
  ['a late sign-in', 'Late', work, ''],
  ['a check-in', 'Check In', visit, 'at 20/03/2024 10:00 am'],
  ['a check-out', 'Visit', visit, 'at 20/03/2024 11:00 am'],
  ['a penalty', 'Penalty', { __typename: 'Penalty' }, ''],
  ['nothing', 'News', null, ''],
])('tells when %s is', ([, message_title, notifiable, detail]) => {
  // The translator returns its key, so the expected texts are the English keys with their
  // placeholders filled in.
  expect(notificationDetail({ message_title, notifiable }, (key) => key)).toBe(detail);
});
