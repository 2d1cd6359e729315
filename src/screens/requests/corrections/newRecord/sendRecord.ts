import { client } from '@/api/client';
import { employeeHistoryQuery } from '@/api/documents/attendance';
import { recordOf } from '@/api/errors';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { withoutGaps } from '@/foundation/withoutGaps';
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
      sign_in_time,
      sign_out_time,
    }));
}

/** The service adds seconds. */
const says = (told: string | null, sent: string | null | undefined) =>
  sent ? Boolean(told?.startsWith(sent)) : !told;

/** Writes the day down, once for each form that is opened. */
export function sendRecord(attempts: Attempts, form: SignInRecordFormState) {
  const input = serializeVariables(form);
  return sendNew(attempts, {
    list: () => recordsOfDay(form),
    isSent: ({ sign_in_time, sign_out_time }) =>
      says(sign_in_time, input.sign_in_time) && says(sign_out_time, input.sign_out_time),
    entered: input,
    async send() {
      const { data } = await client.mutate({ mutation: createPastSignIn, variables: { input } });
      return recordOf<object>(data?.create_attendance_with_assignment);
    },
  });
}
