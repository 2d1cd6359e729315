import { saysWhatWasSent } from '@/api/alike';
import { client } from '@/api/client';
import { employeeHistoryQuery } from '@/api/documents/attendance';
import { recordOf } from '@/api/errors';
import type { ResultOf } from '@/api/graphql';
import { sendChange } from '@/api/sendChange';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { withoutGaps } from '@/foundation/withoutGaps';
import { createPastSignIn } from './recordDocuments';
import { serializeVariables } from './serializeVariables';
import type { SignInRecordFormState } from './signInReducer';
import type { WorkOfRecord } from './workTimes';

/** Asks what is recorded of the chosen day; nothing until it is chosen. */
export function dayVariables({ employee_id: emp_id, date }: SignInRecordFormState) {
  const day = date?.replaceAll('-', '/');
  return emp_id && day ? { emp_id, from: day, to: day } : null;
}

/** What the day says already: a leave, or one stretch of work after the other. */
export const recordsIn = ({ sign_in_outs }: ResultOf<typeof employeeHistoryQuery>) =>
  withoutGaps(sign_in_outs?.data)
    .flatMap((row) => (row.__typename === 'Sign_in_out' ? [row, ...withoutGaps(row.multiple_sign_ins)] : []))
    .map(({ id, status, sign_in_time, sign_out_time }) => ({ id, status, sign_in_time, sign_out_time }));

export type DayRecords = ReturnType<typeof recordsIn>;

/** Writes the day down, once, and over nothing that the manager hasn't been shown. */
export function sendRecord(
  attempts: Attempts,
  shown: DayRecords | undefined,
  form: SignInRecordFormState,
  work: WorkOfRecord,
) {
  const input = serializeVariables(form, work);
  let present: DayRecords | undefined;

  return sendNew<unknown, DayRecords[number]>(attempts, {
    async list() {
      present = recordsIn(await askService(employeeHistoryQuery, dayVariables(form) ?? {}));
      // A record may have stood there empty before: it is known by all that it says.
      return { data: present.map((record) => ({ ...record, id: JSON.stringify(record) })) };
    },
    isSent: ({ sign_in_time, sign_out_time }) =>
      saysWhatWasSent([sign_in_time, input.sign_in_time], [sign_out_time, input.sign_out_time]),
    entered: input,
    send: () =>
      sendChange(
        { shown: shown ?? present },
        {
          of: ['day', [input.employee_id, input.date]],
          lookUp: async () => present,
          isDone: () => false,
          async send() {
            const { data } = await client.mutate({ mutation: createPastSignIn, variables: { input } });
            return recordOf<object>(data?.create_attendance_with_assignment);
          },
        },
      ),
  });
}
