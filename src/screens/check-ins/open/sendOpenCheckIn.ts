import { client } from '@/api/client';
import { OPEN_CHECKIN_MUTATION, openCheckInQuery } from '@/api/documents/check-ins';
import { recordOf } from '@/api/errors';
import { sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import type { OpenCheckInInput } from './openCheckIn';
import { endSending, isSurelyOf, isTaken, sendingOf } from './sendings';

/** Checks in outside any shift, once. */
export async function sendOpenCheckIn(input: OpenCheckInInput) {
  const sending = sendingOf(input);
  const { id } = await sendNew(sending.attempts, {
    async send() {
      sending.sentAt = Date.now();
      const { data } = await client.mutate({ mutation: OPEN_CHECKIN_MUTATION, variables: { input } });
      return recordOf(data?.open_check_in);
    },
    async list() {
      const { profile } = await askService(openCheckInQuery, {});
      return { data: profile?.openCheckIns?.filter((row) => !isTaken(row?.id)) };
    },
    isSent: (row) => isSurelyOf(sending, row),
    // Whatever differs has attempts of its own.
    entered: null,
  });
  endSending(sending, id);
}
