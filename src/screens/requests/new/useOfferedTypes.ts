import { useState } from 'react';
import { GET_AVAILABLE_REQUESTS, getAvailableFlexRequests } from '@/api/documents/request-creation';
import { useAnswer } from '@/components/answers/useAnswer';
import { EMERGENCY_HALF_DAY, EMERGENCY_LEAVES, EXPENSE_CLAIM, REQUEST_LOAN } from '@/foundation/requests';
import { withoutGaps } from '@/foundation/withoutGaps';
import { emergencies, requestKind } from './requestKinds';

/** Asked for elsewhere, or by a tick in the form of the planned leave. */
const leftOut = [EMERGENCY_LEAVES, EMERGENCY_HALF_DAY, REQUEST_LOAN, EXPENSE_CLAIM];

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
  const [latest, setLatest] = useState(asked.answer);
  if (asked.answer && asked.answer !== latest) setLatest(asked.answer);
  const offered = withoutGaps((asked.answer ?? latest)?.availableRequests);
  const find = (type: string | undefined) => offered.find((option) => option.id === type);

  return {
    asked,
    options: offered.filter((option) => option.id && !leftOut.some((type) => type === option.id)),
    /** Nothing for a type that is not offered, as after the choice of another employee or day. */
    kindOf(type: string) {
      const option = find(type);
      return option && requestKind(type, Boolean(option.isCompanyCustomLeave));
    },
    hasEmergency: (type: string) => asked.answer !== undefined && find(emergencies[type]) !== undefined,
  };
}
