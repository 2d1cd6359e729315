import { expect, test } from 'vitest';
import { PRIVILEGES } from '@/foundation/privileges';
import { EDIT_ATTENDANCE, NORMAL_LEAVES, OVERTIME } from '@/foundation/requests';
import { decisionsOn } from './decisions';

const manager = { id: '15', prviliege_ids: [PRIVILEGES.MANAGE_EMPLOYEE_REQUESTS] };
const partner = { id: '16', prviliege_ids: [PRIVILEGES.BUSINESS_PARTNER_PRIVILEGES] };
const clerk = { id: '17', prviliege_ids: [PRIVILEGES.APPLY_FOR_EDIT_ATTENDANCE_REQUESTS_ON_BEHALF] };
const leave = { status: 'Pending', type: NORMAL_LEAVES, pending_acceptors: [], canCancel: true };
const overtime = { status: 'Accepted', type: OVERTIME };

test.each([
  ['any manager', manager, {}, 'decide'],
  ['the one whose turn it is', manager, { pending_acceptors: [12, 15] }, 'decide'],
  ['another one’s turn', manager, { pending_acceptors: [14] }, 'wait'],
  ['nobody named', manager, { pending_acceptors: null }, ''],
  ['a business partner out of turn', partner, { pending_acceptors: [14] }, 'decide'],
  ['an accepted leave', manager, { status: 'Accepted' }, 'cancel'],
  ['an accepted leave that is over', manager, { status: 'Accepted', canCancel: false }, ''],
  ['another one’s turn, for who only corrects', clerk, { pending_acceptors: [14] }, ''],
  ['accepted overtime', manager, overtime, 'decide cancel'],
  ['accepted overtime out of turn', manager, { ...overtime, pending_acceptors: [14] }, 'cancel'],
  ['a rejected leave', manager, { status: 'Rejected' }, ''],
  ['a leave, for who only corrects', clerk, {}, ''],
  ['a correction, for who only corrects', clerk, { type: EDIT_ATTENDANCE }, 'cancel'],
  ['a rejected correction', clerk, { type: EDIT_ATTENDANCE, status: 'Rejected' }, 'cancel'],
  ['a correction, for a manager', manager, { type: EDIT_ATTENDANCE }, 'decide'],
])('%s', (_, user, changes, allowed) => {
  const { type, ...request } = { ...leave, ...changes };
  const asked = { ...request, requestType: { id: type, name: '' } };
  const { mayDecide, isWaiting, mayCancel } = decisionsOn(asked, user);
  const found = [mayDecide && 'decide', isWaiting && 'wait', mayCancel && 'cancel'];
  expect(found.filter(Boolean).join(' ')).toBe(allowed);
});
