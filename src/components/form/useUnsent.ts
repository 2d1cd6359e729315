import { accountCheck } from '@/api/sameAccount';
import { tellLateChange, useLateChange } from '../answers/lateChanges';
import type { AttachmentItem } from '../attachments/attachments';
import { useIsDrawn } from '../hooks/general';
import { useInView } from '../hooks/useInView';
import type { KnownAttempts } from './useAttempts';

/** What somebody writes or hands in beside a record. */
export interface Written {
  text: string;
  files: readonly AttachmentItem[];
}

/** What was not recorded, and whose sheet was closed by then. */
const unsent = new WeakMap<KnownAttempts, readonly Written[]>();

/**
 * For a sheet that may be closed while it sends. What is not recorded then is handed to the next one about the same things, which may
 * be open already. Answers the way to send.
 */
export function useUnsent(attempts: KnownAttempts, takeBack: (written: Written) => void) {
  const isDrawn = useIsDrawn();

  function takeAll() {
    const kept = unsent.get(attempts) ?? [];
    unsent.delete(attempts);
    for (const written of kept) takeBack(written);
  }
  useInView(takeAll);
  useLateChange(takeAll);

  return async function sendOrKeep<Answer>(written: Written, send: () => Promise<Answer>) {
    const checkAccount = accountCheck();
    try {
      return await send();
    } catch (error) {
      checkAccount();
      if (!isDrawn()) {
        unsent.set(attempts, [...(unsent.get(attempts) ?? []), written]);
        tellLateChange();
      }
      throw error;
    }
  };
}
