import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import type { RequestRecord } from '@/api/records';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { Dialog } from '@/components/float/Dialog';
import { DialogSubject } from '@/components/float/DialogSubject';
import { PersonRow } from '@/components/people/PersonRow';
import { AcceptButton, CancelButton } from '@/components/press/Buttons';
import { RequestDetails } from '../card/RequestDetails';
import { typeText } from '../card/requestTexts';
import { useAttached } from './useAttached';

interface AttachmentModalProps {
  /** What is accepted. */
  request: RequestRecord;
  onSubmit: (files: AttachmentItem[]) => unknown;
  onClose: () => void;
}

/** Shows once more whose request is accepted, and takes the files that go along; there may be none. */
export function AttachmentModal({ request, onSubmit, onClose }: AttachmentModalProps) {
  const { t } = useTranslation();
  const { input, leave, submit } = useAttached(request, {
    about: request.employee?.user?.name,
    close: onClose,
  });

  return (
    <Dialog
      title="Attach file"
      onClose={leave}
      onBackdropPress={null}
      buttons={
        <>
          <CancelButton title="close" onPress={leave} />
          <AcceptButton title="submit" onPress={() => void submit(onSubmit)} />
        </>
      }
    >
      <DialogSubject style={styles.subject}>
        <PersonRow isWhole person={request.employee?.user ?? {}} detail={typeText(request, t)} />
        <RequestDetails request={request} />
      </DialogSubject>
      <AttachmentsInput {...input} />
    </Dialog>
  );
}

const styles = StyleSheet.create({ subject: { gap: 14 } });
