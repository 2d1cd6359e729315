import { useAppSelector } from '@/state/hooks';

/** Whose petty cash it is: the signed-in user's, at their office. */
export function useOwner() {
  const emp_id = useAppSelector(({ auth }) => auth.userProfile.id);
  const office_id = useAppSelector(({ auth }) => auth.userProfile.office?.id);
  return { emp_id, office_id };
}

export type Owner = ReturnType<typeof useOwner>;
