import { expect, test, vi } from 'vitest';
import { changed, type EmployeeFormState, emptyEmployee } from './employeeForm';

// Their screens need React Native.
vi.mock('@/screens/schedules', () => vi.importActual('@/screens/schedules/days-off/dayOffWork'));

const form: EmployeeFormState = {
  ...emptyEmployee,
  workGroupId: '5',
  workTeamId: '3',
  mainPermissionLeavesBreakSettingId: '1',
  permissionLeavesBreakSettingId: '11',
  annual_leaves: '21',
  emergency_leaves: '6',
  sick_leaves: '10',
  custom_balance: { Volunteering: '3' },
};

test.each<[string, Partial<EmployeeFormState>, Partial<EmployeeFormState>]>([
  ['another work group has other teams', { workGroupId: '6' }, { workTeamId: null }],
  [
    'another leave profile begins with its own version',
    { mainPermissionLeavesBreakSettingId: '2' },
    { permissionLeavesBreakSettingId: '2' },
  ],
  [
    'flexible hours have other lists',
    { workdayType: 'flexible' },
    { workGroupId: null, workTeamId: null, permissionLeavesBreakSettingId: null },
  ],
  [
    'days of leave are no hours',
    { workdayType: 'flexible' },
    { annual_leaves: '', emergency_leaves: '', sick_leaves: '', custom_balance: {} },
  ],
  [
    'the same choice confirmed once more changes nothing',
    { workGroupId: '5', mainPermissionLeavesBreakSettingId: '1', workdayType: 'fixed' },
    form,
  ],
])('%s', (_, changes, followed) => {
  expect(changed(form, changes)).toMatchObject(followed);
});
