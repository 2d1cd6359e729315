import { useEffect } from 'react';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { type Entries, entriesOf, useOpenEntry } from '@/components/form/entries';
import { useLeaving } from '@/components/form/useLeaving';

interface Told {
  /** What was written, by the id of the field. */
  texts: Readonly<Record<string, string>>;
  files: AttachmentItem[];
}

export const visits = entriesOf<Told>('check-in');
export const openCheckIns = entriesOf<Told>('open check-in');

const nothing: Told = { texts: {}, files: [] };

/**
 * What is written and attached for a check-in. The form closes before anybody knows whether it was recorded: the next one goes on with
 * it, as long as it is about the same.
 */
export function useCheckInEntry(entries: Entries<Told>, about: readonly unknown[], close: () => unknown) {
  const { entry, values, update } = useOpenEntry(entries, { opensWith: about }, () => nothing);
  const { leave } = useLeaving(entries, entry, { about: () => null, close });

  // One is made at a time: what was written for another one is recorded by now.
  useEffect(() => {
    for (const other of entries.current().entries) if (other !== entry) entries.remove(other);
  }, [entries, entry]);

  return {
    values,
    update,
    write: (id: string, text: string) =>
      update((present) => {
        const texts = { ...present.texts, [id]: text };
        return { ...present, texts: Object.values(texts).some(Boolean) ? texts : nothing.texts };
      }),
    /** `save` answers `false` where it wasn't recorded, or nobody saw it. */
    send: (save: () => Promise<unknown>) => entries.send(entry, save),
    /** It stands in the list by now: nobody would miss what was written for it. */
    recorded: () => entries.remove(entry),
    leave,
  };
}
