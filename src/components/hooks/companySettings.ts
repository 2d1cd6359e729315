import { useAppSelector } from '@/state/hooks';

/** Whether the company works with cost centers. */
export function useAllowCostCenter() {
  const allowCostCenter = useAppSelector((state) =>
    Boolean(state.auth.userProfile.company?.allow_cost_center),
  );
  return { allowCostCenter };
}

/** Which kinds of working time the company uses: fixed work timings, flexible hours or both. */
export function useCompanyAttType() {
  const type = useAppSelector((state) => state.auth.userProfile.company?.attendance_type);
  return {
    hasFlex: type === 'flex' || type === 'fixed_and_flex',
    hasFixed: type === 'fixed' || type === 'fixed_and_flex',
    /** Nobody has to choose: forms begin with flexible hours. */
    isFlexOnly: type === 'flex',
  };
}
