import { GET_EMPLOYEES } from '@/api/documents/employees';
import { useAnswer } from '@/components/answers/useAnswer';
import type { NewRequestParams } from '@/navigation/routes';
import { useAppSelector } from '@/state/hooks';
import { isFlexible } from '@/state/profileFacts';

interface Applicant {
  id?: string | null;
  /** Works flexible hours. */
  isFlex: boolean;
}

/**
 * For whom a request is filled in: the user, an employee whom the user chooses (`employeeId`), or the one whose face a shared
 * device has recognised.
 */
export function useApplicant(
  { onBehalf = false, isRoster = false, isFlex = false, res }: NewRequestParams,
  employeeId: string | null | undefined,
) {
  const user = useAppSelector(({ auth }) => auth.userProfile);
  const employees = useAnswer(GET_EMPLOYEES, onBehalf ? {} : null);

  function applicant(): Applicant {
    if (isRoster) return { id: res?.requestFromRoster?.user?.id, isFlex };
    if (!onBehalf) return { id: user.id, isFlex: isFlexible(user) };
    const chosen = employees.answer?.usersMenu?.find((employee) => employee?.id === employeeId);
    // Whoever is no longer offered is nobody's choice.
    return { id: employees.answer ? chosen?.id : employeeId, isFlex: isFlexible(chosen ?? {}) };
  }

  return { ...applicant(), employees };
}
