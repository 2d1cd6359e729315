import { useEffect } from 'react';
import { useChange } from '../answers/useChange';
import type { AttachmentItem } from '../attachments/attachments';
import { entriesOf, useDrawnEntry } from '../form/entries';
import { type Entry, valuesOf } from '../form/entry';
import { useLeaving } from '../form/useLeaving';

/** What somebody writes or hands in beside a record. */
export interface Written {
  text: string;
  files: AttachmentItem[];
}

const comments = entriesOf<Written>('comment');

const nothingWritten = (): Written => ({ text: '', files: [] });

interface Commenting {
  /** What names the thing that is written about. */
  on: readonly unknown[];
  /** Records what was written; throws where the service refuses. */
  send: (written: Written) => Promise<unknown>;
  /** Fetches again what is shown of it. */
  after: () => unknown;
  /** What a refusal is about: by then somebody may look at something else. */
  about: string | null | undefined;
  onClose: () => unknown;
}

/** What somebody writes about a thing. The fields are empty as soon as it is on its way; what is not recorded comes back. */
export function useComment({ on, send, after, about, onClose }: Commenting) {
  const form = useDrawnEntry(comments, { opensWith: on }, nothingWritten);
  const { entry, values, change, update, begin, hasCome } = form;
  const sending = useChange(
    async ({ sent, ...written }: Written & { sent: Entry<Written> }) => {
      await send(written);
      comments.remove(sent);
    },
    { after, about: () => about },
  );
  const { leave } = useLeaving(comments, entry, { about: () => about, close: onClose });

  useEffect(() => {
    if (!hasCome) return;
    for (const other of comments.others(entry)) {
      const sent = valuesOf(other.current());
      const present = valuesOf(entry.current());
      comments.remove(other);
      entry.change({
        changes: {
          text: [sent.text, present.text].filter(Boolean).join('\n'),
          files: [...sent.files, ...present.files],
        },
      });
    }
  }, [hasCome, entry]);

  return {
    values,
    change,
    update,
    isSending: sending.running,
    leave,
    async submit() {
      entry.change({ isSending: true });
      begin();
      await sending.run({ ...values, sent: entry });
      entry.change({ isSending: false });
    },
  };
}

export type Comment = ReturnType<typeof useComment>;
