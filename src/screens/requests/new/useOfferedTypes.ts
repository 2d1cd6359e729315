import { GET_AVAILABLE_REQUESTS, getAvailableFlexRequests } from '@/api/documents/request-creation';
import { useAnswer } from '@/components/answers/useAnswer';
import { useLatest } from '@/components/hooks/general';
import * as types from '@/foundation/requests';
import { withoutGaps } from '@/foundation/withoutGaps';
import { emergencies, requestKind } from './requestKinds';

/** Asked for elsewhere, or by a tick in the form of the planned leave. */
const leftOut: readonly string[] = [
  types.OVERTIME,
  types.EMERGENCY_LEAVES,
  types.EMERGENCY_HALF_DAY,
  types.EDIT_ATTENDANCE,
  types.EXPENSE_CLAIM,
  types.REQUEST_LOAN,
];

interface Asked {
  id?: string | null;
  isFlex: boolean;
  date: string;
}

/** The types of request that somebody may file on a day. Until they are known, the former ones stand. */
export function useOfferedTypes({ id, isFlex, date }: Asked) {
  const variables = id ? { employeeID: id, date } : null;
  const fixed = useAnswer(GET_AVAILABLE_REQUESTS, isFlex ? null : variables);
  const flexible = useAnswer(getAvailableFlexRequests, isFlex ? variables : null);
  const asked = isFlex ? flexible : fixed;
  const offered = withoutGaps(useLatest(asked.answer)?.availableRequests);
  const find = (type: string | undefined) => offered.find((option) => option.id === type);

  return {
    asked,
    options: offered.filter(({ id }) => id && !leftOut.includes(id)),
    /** Nothing for a type that is not offered, as after the choice of another employee or day. */
    kindOf(type: string) {
      const option = find(type);
      return option && requestKind(type, Boolean(option.isCompanyCustomLeave));
    },
    hasEmergency: (type: string) => asked.answer !== undefined && find(emergencies[type]) !== undefined,
  };
}
