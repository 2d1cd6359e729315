import { expect, test } from 'vitest';
import { balancesOf } from './balances';

const balance = { remaining_annual_leaves: 2.5, remaining_emergency_leaves: 1, remaining_sick_leaves: 1.256 };

test('shows the leaves that somebody may take', () => {
  const allowed = {
    annualLeaveSetting: { allowed_emergency_leaves: 6 },
    sickLeaveSetting: { sick_leaves: true },
    permissionSetting: { allow_permissions: false },
  };
  expect(balancesOf({ employee: { balance, permission_leaves_break_setting: allowed } })).toEqual({
    leaves: [
      { label: 'normal leaves', figure: '2.5' },
      { label: 'sick leaves', figure: '1.26' },
    ],
    emergency: '1.00',
  });
});

test('emergency leaves are hidden only where nobody may take them', () => {
  const none = { annualLeaveSetting: { allowed_emergency_leaves: null } };
  expect(balancesOf({ employee: { balance, permission_leaves_break_setting: none } }).emergency).toBe(
    undefined,
  );
  expect(balancesOf({})).toEqual({ leaves: [{ label: 'normal leaves', figure: '--' }], emergency: '--' });
});
