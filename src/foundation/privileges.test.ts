/*
 * Puts the same question to `checkPrivileges`, which reads the signed-in profile, and to
 * `passesGate`, which is handed one. Each row of the table signs its profile in first and states
 * both answers separately. They differ in one row only, the business partner with an empty list.
 */
import { expect, test } from 'vitest';
import { checkPrivileges, PRIVILEGES, type PrivilegeScope, passesGate } from './privileges';
import type { SessionProfile } from './session';
import { signInAs } from './signInAs';

const { BUSINESS_PARTNER_PRIVILEGES: partner, VIEW_TASKS: tasks, VIEW_PAYROLL: payroll } = PRIVILEGES;

const worker = { prviliege_ids: [tasks], prviliege_ids_with_managed_employee_scope: [payroll] };
const owner = { prviliege_ids: [partner], prviliege_ids_with_all_employee_scope: null };

// Has to stay ahead of the table, whose rows sign somebody in.
test('nobody is signed in before the store exists', () => {
  expect(checkPrivileges({ privileges: [tasks], allowBP: true })).toBe(false);
});

test.each<[string, SessionProfile, string[], boolean, PrivilegeScope | undefined, boolean, boolean]>([
  ['one of several', worker, [payroll, tasks], false, undefined, true, true],
  ['held only over managed employees', worker, [payroll], false, undefined, false, false],
  ['over managed employees', worker, [payroll], false, 'managed', true, true],
  ['a main right with a scope', worker, [tasks], false, 'managed', false, false],
  ['over all employees', worker, [payroll], false, 'all', false, false],
  ['a business partner let through', owner, [payroll], true, 'all', true, true],
  ['a business partner judged by the list', owner, [payroll], false, undefined, false, false],
  ['the partner right itself', owner, [partner], false, undefined, true, true],
  ['a business partner and an empty list', owner, [], true, undefined, false, true],
  ['nobody signed in', {}, [tasks], true, undefined, false, false],
])('%s', (_case, profile, privileges, allowBP, scope, checked, passes) => {
  signInAs(profile);
  expect(checkPrivileges({ privileges, allowBP, scope })).toBe(checked);

  // With a scope the row's list moves to `requireScope`, and `reqireMain` is set to a right that
  // the worker holds. The worker's result then hangs on the scoped list alone.
  const lists = scope ? { requireScope: privileges, reqireMain: [tasks] } : { reqireMain: privileges };
  expect(passesGate(profile, { ...lists, allowBP, scope })).toBe(passes);
});
