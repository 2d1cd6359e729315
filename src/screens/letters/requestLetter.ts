import { client } from '@/api/client';
import { recordOf } from '@/api/errors';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import type { Languages } from '@/foundation/constants';
import { withoutGaps } from '@/foundation/withoutGaps';
import { myLetterRequests, upsertLetterRequest } from './letterDocuments';

export interface LetterWish {
  letter_type_id: string;
  destination: string;
  language: (typeof Languages)[number]['locale'] | '';
}

const EVERYTHING = 9999;

export const PENDING = 'pending';

/** Asks for a letter, once for each form that is opened. Answers how far it has come. */
export async function requestLetter(attempts: Attempts, userId: string, wish: LetterWish) {
  const letter = await sendNew(attempts, {
    async send() {
      const input = { id: null, user_id: userId, ...wish };
      const { data } = await client.mutate({ mutation: upsertLetterRequest, variables: { input } });
      const made = data?.upsertLetterRequest;
      return recordOf(made?.id ? made : null);
    },
    async list() {
      // Of any status: HR may have decided on it by then.
      const answer = await askService(myLetterRequests, {
        filter: { user_id: userId },
        first: EVERYTHING,
        page: 1,
      });
      return withoutGaps(answer.myLetterRequests?.data);
    },
    isSent: ({ letterType, destination, language }) =>
      letterType?.id === wish.letter_type_id &&
      destination === wish.destination &&
      language === wish.language,
  });
  return ('status' in letter && letter.status) || PENDING;
}
