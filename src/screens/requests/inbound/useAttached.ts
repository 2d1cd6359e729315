import type { AttachmentItem } from '@/components/attachments/attachments';
import { entriesOf, useOpenEntry } from '@/components/form/entries';
import { useLeaving } from '@/components/form/useLeaving';
import { attachedTo } from '../attachedTo';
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
  const {
    entry,
    values: { files },
    change,
  } = useOpenEntry(acceptances, { opensWith: [__typename, id] }, (): Attached => ({ files: [] }));
  const { leave } = useLeaving(acceptances, entry, { about: () => about, close });

  return {
    input: attachedTo({ entry, files, change }),
    leave,
    /** Sends them; `accept` answers `false` where nothing was accepted. */
    submit: (accept: (files: AttachmentItem[]) => unknown) =>
      acceptances.send(entry, async () => (await accept(files)) !== false),
  };
}
