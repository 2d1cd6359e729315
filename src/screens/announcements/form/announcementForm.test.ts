/*
 * Feeds a form with different choices to audienceOf and faultsOf and checks both answers together.
 * They belong together because '{}' comes out for everybody and for nobody alike: the fault alone
 * tells the two apart.
 */
import { expect, test } from 'vitest';
import { announcementFormOf, audienceOf, faultsOf } from './announcementForm';

/**
 * A form without a stored announcement starts with toEveryOne ticked, so it is switched off here.
 * Title and body are filled in, which leaves the audience as the one possible fault.
 */
const forSome = { ...announcementFormOf(undefined), title: 'Party', body: 'Today', toEveryOne: false };
const inDepartment = { toDepartments: true, departmentsIds: ['12'] };
const noBody = 'This Field Is Required.';

test.each([
  ['everybody, whatever was chosen before', { toEveryOne: true, ...inDepartment }, '{}', undefined],
  ['nobody', {}, '{}', noBody],
  ['what was chosen in a group that is no longer ticked', { officesIds: ['3'] }, '{}', noBody],
  [
    'offices, and the managers of a department',
    { ...inDepartment, onlyDepartmentToManagers: true, toOffices: true, officesIds: ['3', '7'] },
    '{"offices":[3,7],"departments":{"justManagers":1,"ids":[12]}}',
    undefined,
  ],
  [
    'employees, managers and positions',
    { toEmployees: true, employeesIds: ['5'], managersIds: ['6'], toPositions: true, positionsIds: ['4'] },
    '{"users":[5],"managers":[6],"positions":[4]}',
    undefined,
  ],
  ['a whole department', inDepartment, '{"departments":{"justManagers":0,"ids":[12]}}', undefined],
])('is for %s', (_, choices, audience, fault) => {
  // The later spread wins, so the first case can tick toEveryOne again.
  const form = { ...forSome, ...choices };
  expect(audienceOf(form)).toBe(audience);
  // toEqual takes a key holding undefined for a missing one, so the undefined title and body pass.
  expect(faultsOf(form)).toEqual({ audience: fault });
});
