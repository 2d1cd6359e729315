import { type AttachmentItem, attachedTo } from '@/components/attachments/attachments';
import { entriesOf, useOpenEntry } from '@/components/form/entries';
import { useLeaving } from '@/components/form/useLeaving';
import type { RequestKey } from '../requestKey';

interface Attached {
  files: AttachmentItem[];
}

const acceptances = entriesOf<Attached>('acceptance');

interface Attaching {
  /** Whose request it is. */
  about: string | null | undefined;
  close: () => unknown;
}

/** The files that go along with an acceptance. They come back where the service refuses it. */
export function useAttached({ __typename, id }: RequestKey, { about, close }: Attaching) {
  const form = useOpenEntry(acceptances, { opensWith: [__typename, id] }, (): Attached => ({ files: [] }));
  const { leave } = useLeaving(acceptances, form.entry, { about: () => about, close });

  return {
    input: attachedTo(form),
    leave,
    /** Sends them; `accept` answers `false` where nothing was accepted. */
    submit: (accept: (files: AttachmentItem[]) => unknown) =>
      acceptances.send(form.entry, async () => (await accept(form.values.files)) !== false),
  };
}
