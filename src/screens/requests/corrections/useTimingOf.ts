import { graphql } from '@/api/graphql';
import { useAnswer } from '@/components/answers/useAnswer';
import type { EditAttRequestModalData } from '@/state/user/dialogs';

const timingOfRecordQuery = graphql(`
  query fetchTimingOfRecord($id: ID) {
    signInOut(id: $id) {
      work_timing {
        sign_in_start_time
        sign_in_end_time
        work_hours
      }
    }
  }
`);

/** The shift of a record. Histories don't tell it, but where nobody has signed in nothing else says on which day a time of the night lies. */
export function useTimingOf({ id, sign_in_time, opening, closing }: EditAttRequestModalData) {
  const { answer } = useAnswer(timingOfRecordQuery, id && !sign_in_time && !opening ? { id } : null);
  return answer?.signInOut?.work_timing ?? { sign_in_start_time: opening, sign_in_end_time: closing };
}
