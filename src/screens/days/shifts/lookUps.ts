import { fetchBiometricLogsQuery } from '@/api/documents/attendance';
import { viewAttRequestQuery } from '@/api/documents/request-review';
import type { ResultOf } from '@/api/graphql';
import { askService } from '@/components/answers/askService';
import { EDIT_ATTENDANCE } from '@/foundation/requests';
import { withoutGaps } from '@/foundation/withoutGaps';

interface PersonDay {
  emp_id: string | undefined;
  /** "YYYY-MM-DD" */
  date: string;
}

/** The correction that waits for a decision on somebody's day, if any. */
export async function fetchCorrection({ emp_id, date }: PersonDay) {
  const { view_request } = await askService(viewAttRequestQuery, { emp_id, date, type: EDIT_ATTENDANCE });
  return view_request;
}

export type Punch = NonNullable<
  NonNullable<ResultOf<typeof fetchBiometricLogsQuery>['getBioTimeLogsByUserAndDate']>[number]
>;

/** The fingerprint punches of somebody's day; those that belong to one punch where that is given. */
export async function fetchPunches({ emp_id, date }: PersonDay, punchId?: string | null) {
  const answer = await askService(fetchBiometricLogsQuery, {
    user_id: Number(emp_id),
    date,
    biotime_log_id: punchId ? Number(punchId) : null,
  });
  return withoutGaps(answer.getBioTimeLogsByUserAndDate);
}
