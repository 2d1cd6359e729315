import { GET_REQUESTS_OPTIONS } from '@/api/documents/request-creation';
import { useAnswer } from '@/components/answers/useAnswer';

interface Asked {
  id?: string | null;
  isFlex: boolean;
  date: string;
  /** The user's own request. */
  isOwn: boolean;
  isAsked: boolean;
}

/** The assignments of a day, which one may ask to be left out of. */
export function useAssignments({ id, isFlex, date, isOwn, isAsked }: Asked) {
  const asked = useAnswer(
    GET_REQUESTS_OPTIONS,
    isAsked && id
      ? { relevantAssignmentsEmpID: id, employeeID: isOwn ? null : id, date, isOnBehalf: !isOwn, isFlex }
      : null,
  );
  const { relevantAssignments, relevantFlexAssignments } = asked.answer ?? {};
  const offered = (isFlex ? relevantFlexAssignments : relevantAssignments)?.data ?? [];
  return { asked, offered, hasNone: asked.answer !== undefined && offered.length === 0 };
}
