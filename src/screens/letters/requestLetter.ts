import { saysWhatWasSent } from '@/api/alike';
import { client } from '@/api/client';
import { savedOf } from '@/api/errors';
import { joined } from '@/api/lookInLists';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import type { Languages } from '@/foundation/constants';
import { myLetterRequests, upsertLetterRequest } from './letterDocuments';

export interface LetterWish {
  letter_type_id: string;
  destination: string;
  language: (typeof Languages)[number]['locale'] | '';
}

export const PENDING = 'pending';

/** HR may have decided on a letter by the time that somebody looks for it. */
const statuses = [PENDING, 'accepted', 'rejected'];

/** What the list asks for. */
export const lettersOf = (user_id: string, status: string) => ({ filter: { status, user_id }, first: 20 });

/** Asks for a letter, once. Answers how far it has come. */
export async function requestLetter(attempts: Attempts, userId: string, wish: LetterWish) {
  const letter = await sendNew(attempts, {
    async send() {
      const input = { id: null, user_id: userId, ...wish };
      const { data } = await client.mutate({ mutation: upsertLetterRequest, variables: { input } });
      return { ...savedOf(data?.upsertLetterRequest), status: PENDING };
    },
    async list() {
      const asked = statuses.map((status) =>
        askService(myLetterRequests, { ...lettersOf(userId, status), page: 1 }),
      );
      return joined((await Promise.all(asked)).map((answer) => answer.myLetterRequests));
    },
    isSent: ({ letterType, destination, language }) =>
      saysWhatWasSent(
        [letterType?.id, wish.letter_type_id],
        [destination, wish.destination],
        [language?.toLowerCase(), wish.language],
      ),
    entered: wish,
  });
  return letter.status ?? PENDING;
}
