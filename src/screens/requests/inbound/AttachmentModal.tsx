import { useState } from 'react';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { Dialog } from '@/components/float/Dialog';
import { AcceptButton, CancelButton } from '@/components/press/Buttons';

interface AttachmentModalProps {
  onSubmit: (files: AttachmentItem[]) => void;
  onClose: () => void;
}

/** They read the same in every language. */
const buttons = { close: 'Close', submit: 'Submit' };

/** Takes the files that go along with an acceptance; there may be none. */
export function AttachmentModal({ onSubmit, onClose }: AttachmentModalProps) {
  const [files, setFiles] = useState<AttachmentItem[]>([]);

  return (
    <Dialog
      title="Attach file"
      onClose={onClose}
      onBackdropPress={null}
      buttons={
        <>
          <CancelButton title={buttons.close} onPress={onClose} />
          <AcceptButton title={buttons.submit} onPress={() => onSubmit(files)} />
        </>
      }
    >
      <AttachmentsInput attachments={files} setAttachments={setFiles} />
    </Dialog>
  );
}
