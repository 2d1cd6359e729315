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
    'the same choice confirmed once more changes nothing',
    { workGroupId: '5', mainPermissionLeavesBreakSettingId: '1', workdayType: 'fixed' },
    form,
  ],
])('%s', (_, changes, followed) => {
  expect(changed(form, changes)).toMatchObject(followed);
});
