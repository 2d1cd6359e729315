import { expect, test } from 'vitest';
import { PRIVILEGES } from '@/foundation/privileges';
import { canDecide, isWaiting, mayEdit } from './decisions';

const manager = { id: '7', prviliege_ids: [PRIVILEGES.ACCEPT_REJECT_LOAN_REQUEST] };
const partner = { id: '7', prviliege_ids: [PRIVILEGES.BUSINESS_PARTNER_PRIVILEGES] };
const onlooker = { id: '7', prviliege_ids: [PRIVILEGES.VIEW_LOAN_REQUEST] };

const asked = (pendingAcceptors: string[] | null, isApproved = false, status = '2') => ({
  status,
  pendingAcceptors,
  layerApproval: [{ level: 1, isApproved, acceptor: null }],
});

test.each([
  ['nobody is named', manager, asked([]), true, true],
  ['no list names anybody', manager, asked(null, true), true, true],
  ['the user is named', manager, asked(['7']), true, true],
  ['the user is the second one', manager, asked(['7'], true), true, false],
  ['another one is named', manager, asked(['8']), false, false],
  ['another one is named, and a business partner looks', partner, asked(['8'], true), true, true],
  ['the user has no right to decide', onlooker, asked(['7']), false, true],
  ['it is decided', partner, asked([], true, '1'), false, true],
])('when %s', (_, user, request, decides, edits) => {
  expect(canDecide(user, request)).toBe(decides);
  expect(mayEdit(user, request)).toBe(edits);
});

test.each([
  ['a manager who isn’t asked now', manager, asked(['8']), true],
  ['the one who is asked', manager, asked(['7']), false],
  ['a business partner, who needn’t wait', partner, asked(['8']), false],
  ['who may not decide', onlooker, asked(['8']), false],
  ['anybody once it is decided', manager, asked(['8'], true, '1'), false],
])('whether another manager is awaited by %s', (_, user, request, waits) => {
  expect(isWaiting(user, request)).toBe(waits);
});
