import { client } from '../../../../api/client';
import { employeeHistoryQuery } from '../../../../api/documents/attendance';
import { recordOf } from '../../../../api/errors';
import { askService } from '../../../../components/answers/askService';
import { sendNew } from '../../../../components/answers/sendOnce';
import { withoutGaps } from '../../../../foundation/withoutGaps';
import { createPastSignIn } from './recordDocuments';
import { serializeVariables } from './serializeVariables';
import type { SignInRecordFormState } from './signInReducer';

/** What is written down about the day. A record may have stood there empty before: it is known by all that it says. */
async function recordsOfDay({ employee_id: emp_id, date }: SignInRecordFormState) {
  const day = date?.replaceAll('-', '/');
  const { sign_in_outs } = await askService(employeeHistoryQuery, { emp_id, from: day, to: day });
  return withoutGaps(sign_in_outs?.data)
    .flatMap((row) => (row.__typename === 'Sign_in_out' ? [row, ...withoutGaps(row.multiple_sign_ins)] : []))
    .map(({ id, status, sign_in_time, sign_out_time }) => ({
      id: [id, status, sign_in_time, sign_out_time].join(' '),
    }));
}

export const sendRecord = (form: SignInRecordFormState) =>
  sendNew<{ id: string | null }>(
    async () => {
      const variables = { input: serializeVariables(form) };
      const { data } = await client.mutate({ mutation: createPastSignIn, variables });
      recordOf<object>(data?.create_attendance_with_assignment);
      return { id: null };
    },
    () => recordsOfDay(form),
  );
