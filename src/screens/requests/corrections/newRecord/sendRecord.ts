import { client } from '@/api/client';
import { employeeHistoryQuery } from '@/api/documents/attendance';
import { recordOf, unlessRefused } from '@/api/errors';
import type { ResultOf } from '@/api/graphql';
import { type Known, sendChange } from '@/api/sendChange';
import { askService } from '@/components/answers/askService';
import { withoutGaps } from '@/foundation/withoutGaps';
import { createPastSignIn } from './recordDocuments';
import { serializeVariables } from './serializeVariables';
import type { SignInRecordFormState } from './signInReducer';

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

/** The service adds seconds. */
const says = (told: string | null, sent: string | null | undefined) =>
  sent ? Boolean(told?.startsWith(sent)) : !told;

/** Writes the day down, once, and over nothing that the manager hasn't seen. */
export function sendRecord(known: Known<DayRecords | undefined>, form: SignInRecordFormState) {
  const input = serializeVariables(form);
  // A record may have stood there empty before: it is known by all that it says.
  const before = new Set(known.shown?.map((record) => JSON.stringify(record)));
  return sendChange(known, {
    // Who may not see the records can still write one.
    lookUp: () =>
      unlessRefused(async () => recordsIn(await askService(employeeHistoryQuery, dayVariables(form) ?? {}))),
    isDone: (present = []) =>
      present.some(
        (record) =>
          !before.has(JSON.stringify(record)) &&
          says(record.sign_in_time, input.sign_in_time) &&
          says(record.sign_out_time, input.sign_out_time),
      ),
    entered: input,
    async send() {
      const { data } = await client.mutate({ mutation: createPastSignIn, variables: { input } });
      return recordOf<object>(data?.create_attendance_with_assignment);
    },
  });
}
