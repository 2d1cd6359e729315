import type { AttachmentItem } from '@/components/attachments/attachments';
import { type Entry, valuesOf } from '@/components/form/entry';

interface Attached {
  files: AttachmentItem[];
}

interface Entered<Values> {
  entry: Entry<Values>;
  files: AttachmentItem[];
  change: (changes: Attached) => void;
}

/** The files of an entry, for their input: it adds each once that is read, whatever has changed meanwhile. */
export const attachedTo = <Values extends Attached>({ entry, files, change }: Entered<Values>) => ({
  attachments: files,
  setAttachments: (rule: (present: AttachmentItem[]) => AttachmentItem[]) =>
    change({ files: rule(valuesOf(entry.current()).files) }),
});
