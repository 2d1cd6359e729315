import { saysWhatWasSent } from '@/api/alike';
import { client } from '@/api/client';
import { OPEN_CHECKIN_MUTATION, openCheckInQuery } from '@/api/documents/check-ins';
import { recordOf } from '@/api/errors';
import { sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { attemptsOn } from '@/components/form/entries';
import type { OpenCheckInInput } from './openCheckIn';

/** Checks in outside any shift, once. */
export const sendOpenCheckIn = (input: OpenCheckInInput) =>
  sendNew(attemptsOn('open check-in'), {
    async send() {
      const { data } = await client.mutate({ mutation: OPEN_CHECKIN_MUTATION, variables: { input } });
      return recordOf(data?.open_check_in);
    },
    list: async () => ({ data: (await askService(openCheckInQuery, {})).profile?.openCheckIns }),
    isSent: ({ lat, lng }) => saysWhatWasSent([lat, input.lat], [lng, input.lng]),
    // Each attempt has a photo of its own.
    entered: { ...input, face: undefined, liveness_ratio_in: undefined },
  });
