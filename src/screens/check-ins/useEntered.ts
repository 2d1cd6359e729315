import { useState } from 'react';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { presentSession } from '@/foundation/session';

interface Entered {
  /** What was written, by the id of the field. */
  texts: Readonly<Record<string, string>>;
  attachments: AttachmentItem[];
}

const nothing: Entered = { texts: {}, attachments: [] };

let kept: { about: string; entered: Entered } | undefined;

/**
 * What is written and attached for a check-in. The form closes before anybody knows whether it was recorded: the next one begins with
 * what was kept, as long as it is about the same, and nobody has logged in or out since.
 */
export function useEntered(...about: unknown[]) {
  const present = JSON.stringify([presentSession(), ...about]);
  const [before] = useState(() => (kept?.about === present ? kept.entered : nothing));
  const [texts, setTexts] = useState(before.texts);
  const [attachments, setAttachments] = useState(before.attachments);

  return {
    texts,
    write: (id: string, text: string) => setTexts({ ...texts, [id]: text }),
    attachments,
    setAttachments,
    keep() {
      kept = { about: present, entered: { texts, attachments } };
    },
    giveUp() {
      kept = undefined;
    },
  };
}
