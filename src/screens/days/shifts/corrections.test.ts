import { expect, test } from 'vitest';
import { PRIVILEGES } from '@/foundation/privileges';
import { correctionsOf } from './corrections';

const asks = PRIVILEGES.APPLY_FOR_EDIT_ATTENDANCE_REQUESTS;
const asksForOthers = PRIVILEGES.APPLY_FOR_EDIT_ATTENDANCE_REQUESTS_ON_BEHALF;
const edits = PRIVILEGES.EDIT_EMPLOYEE_ATTENDANCE;
const partner = PRIVILEGES.BUSINESS_PARTNER_PRIVILEGES;

test.each([
  // One's own days
  [true, [asks], 'Ontime', false, ['request']],
  [true, [asks], 'Absent', false, ['request']],
  [true, [asks], 'Minor Tardiness', false, ['request']],
  [true, [asks], 'Late', false, ['request']],
  [true, [asks], 'ontime', false, []],
  [true, [asks], 'Ontime again', false, []],
  [true, [asks], 'Holiday', false, []],
  [true, [asks], 'Holiday', true, ['review']],
  [true, [edits, partner], 'Ontime', true, []],
  // Somebody else's
  [false, [edits, asksForOthers], 'Holiday', false, ['edit']],
  [false, [edits], 'Holiday', true, ['edit', 'review']],
  [false, [partner], 'Day Off', false, ['edit']],
  [false, [asksForOthers], 'Holiday', false, ['request']],
  [false, [asksForOthers], 'Ontime', true, ['review']],
  [false, [asks], 'Ontime', false, []],
])('own %s, with %s: "%s", pending %s', (isOwn, prviliege_ids, status, isPending, expected) => {
  const day = { isOwn, status, hasPendingEditAttendanceRequests: isPending };
  expect(correctionsOf({ prviliege_ids }, day)).toEqual(expected);
});
