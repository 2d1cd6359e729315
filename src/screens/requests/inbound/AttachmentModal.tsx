import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { RequestRecord } from '@/api/records';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { Dialog } from '@/components/float/Dialog';
import { PersonRow } from '@/components/people/PersonRow';
import { AcceptButton, CancelButton } from '@/components/press/Buttons';
import { RequestDetails } from '../card/RequestDetails';
import { typeText } from '../card/requestTexts';

interface AttachmentModalProps {
  /** What is accepted. */
  request: RequestRecord;
  onSubmit: (files: AttachmentItem[]) => void;
  onClose: () => void;
}

/** Shows once more whose request is accepted, and takes the files that go along; there may be none. */
export function AttachmentModal({ request, onSubmit, onClose }: AttachmentModalProps) {
  const { t } = useTranslation();
  const [files, setFiles] = useState<AttachmentItem[]>([]);

  return (
    <Dialog
      title="Attach file"
      onClose={onClose}
      onBackdropPress={null}
      buttons={
        <>
          <CancelButton title="close" onPress={onClose} />
          <AcceptButton title="submit" onPress={() => onSubmit(files)} />
        </>
      }
    >
      <PersonRow isWhole person={request.employee?.user ?? {}} detail={typeText(request, t)} />
      <RequestDetails request={request} />
      <AttachmentsInput attachments={files} setAttachments={setFiles} />
    </Dialog>
  );
}
