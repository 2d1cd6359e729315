import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { type LastAttempt, sendOnce } from './sendOnce';

/** What a form knows of its last attempt. Each that opens begins with an empty one. */
export interface LastEdit extends LastAttempt {
  /** What the record says if that attempt counted: then the change is one's own. */
  entered?: string;
}

/** Somebody else has changed the record since its form was opened, and nothing was sent. */
export class ChangedMeanwhile extends Error {
  constructor() {
    super(localizeFns(textKey('Somebody else has changed it meanwhile, so nothing was saved')));
  }
}

interface Edit<Answer> {
  send: () => Promise<Answer>;
  /** What the record said when the form was opened, and what it is to say: texts to be compared. */
  opened: string | undefined;
  entered: string;
  /** What it says now; nothing where it isn't found, which is for the service to say. */
  lookUp: () => Promise<string | undefined>;
}

/** Sends a record as a whole, once, and only over what its form has shown. */
export const sendEdit = <Answer>(last: LastEdit, { send, opened, entered, lookUp }: Edit<Answer>) =>
  sendOnce(last, {
    async send() {
      const present = await lookUp();
      if (present !== undefined && present !== opened && present !== last.entered)
        throw new ChangedMeanwhile();
      last.entered = entered;
      return send();
    },
    isDone: async () => (await lookUp()) === entered,
  });
