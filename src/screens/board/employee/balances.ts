import { textKey } from '@/foundation/i18n';
import { shortFigure } from '@/foundation/text';
import type { EmployeeProfile } from '@/state/types';

/** What is left of somebody's leaves. Emergency leaves are a part of the annual ones, so there are never more of them. */
export function balancesOf({ employee }: Pick<EmployeeProfile, 'employee'>) {
  const { balance, permission_leaves_break_setting: allowed } = employee ?? {};
  const annual = balance?.remaining_annual_leaves;
  const emergency = balance?.remaining_emergency_leaves;
  const isKnown = typeof annual === 'number' && typeof emergency === 'number';
  const leaves = [
    { label: textKey('normal leaves'), figure: shortFigure(annual) },
    allowed?.permissionSetting?.allow_permissions && {
      label: textKey('permissions'),
      figure: shortFigure(balance?.remaining_permissions),
    },
    allowed?.sickLeaveSetting?.sick_leaves && {
      label: textKey('sick leaves'),
      figure: shortFigure(balance?.remaining_sick_leaves),
    },
  ];
  return {
    leaves: leaves.filter((leave) => typeof leave === 'object' && leave !== null),
    /** Not there where nobody may take them. */
    emergency:
      allowed?.annualLeaveSetting?.allowed_emergency_leaves === null
        ? undefined
        : isKnown
          ? Math.min(annual, emergency).toFixed(2)
          : '--',
  };
}
