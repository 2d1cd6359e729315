import { describe, expect, it } from 'vitest';
import { balanceCards } from './balanceCards';

const all = {
  annualLeaveSetting: { allow_annual_leaves: true },
  permissionSetting: { allow_permissions: true },
  sickLeaveSetting: { sick_leaves: true },
};

describe('the cards of a leave balance', () => {
  it.each([
    [12, '12'],
    [12.5, '12.5'],
    [1.333, '1.33'],
    [2.999, '3'],
    [0, '0'],
    [null, '--'],
  ])('shows %s as %s', (remaining_sick_leaves, figure) => {
    const employee = {
      balance: { remaining_sick_leaves },
      permission_leaves_break_setting: { sickLeaveSetting: all.sickLeaveSetting },
    };
    expect(balanceCards({ employee })).toEqual([{ label: 'sick leave', figure }]);
  });

  it('keeps the order, and writes the own leaves of a company with two decimals', () => {
    const balance = {
      remaining_annual_leaves: 21,
      remaining_emergency_leaves: 0,
      custom_balance: [{ name: 'Hajj', quantity: 3 }, null, { name: 'Study', quantity: null }],
    };
    const cards = balanceCards({ employee: { balance, permission_leaves_break_setting: all } });
    expect(cards.map(({ label, figure, emergency }) => [label, figure, emergency])).toEqual([
      ['annual leave', '21', '0'],
      ['permissions', '--', undefined],
      ['sick leave', '--', undefined],
      ['Hajj', '3.00', undefined],
      ['Study', '--', undefined],
    ]);
  });

  it('shows nothing of somebody without an employment', () => {
    expect(balanceCards({})).toEqual([]);
  });
});
