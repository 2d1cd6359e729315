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

/** Asks for a letter, once for each form that is opened. */
export const requestLetter = (attempts: Attempts, userId: string, wish: LetterWish) =>
  sendNew(attempts, {
    async send() {
      const input = { id: null, user_id: userId, ...wish };
      const { data } = await client.mutate({ mutation: upsertLetterRequest, variables: { input } });
      return recordOf(data?.upsertLetterRequest);
    },
    async list() {
      const filter = { status: 'pending', user_id: userId };
      const answer = await askService(myLetterRequests, { filter, first: 20, page: 1 });
      return withoutGaps(answer.myLetterRequests?.data);
    },
    isSent: ({ letterType, destination, language }) =>
      letterType?.id === wish.letter_type_id &&
      destination === wish.destination &&
      language === wish.language,
  });
