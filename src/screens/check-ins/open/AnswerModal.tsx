import { useState } from 'react';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { Dialog } from '@/components/float/Dialog';
import { TextField } from '@/components/form/TextField';
import { AcceptButton, CancelButton } from '@/components/press/Buttons';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';
import { type FilledForm, missesAttachment, type OpenCheckInForm, questionsOf } from './openCheckIn';

const NOTES_LENGTH = 50;

interface AnswerModalProps {
  openCheckInForm: OpenCheckInForm | null | undefined;
  dismiss: () => void;
  /** Called once nothing required is missing. */
  handleSubmit: (filled: FilledForm) => Promise<unknown>;
}

/** The company's questions about an open check-in, with notes and files. Every way out drops what was written. */
export function AnswerModal({ openCheckInForm, dismiss, handleSubmit }: AnswerModalProps) {
  const [answers, setAnswers] = useState<Record<string, string>>({});
  const [notes, setNotes] = useState<string>();
  const [attachments, setAttachments] = useState<AttachmentItem[]>([]);

  function submit() {
    if (!missesAttachment(openCheckInForm, attachments)) return handleSubmit({ answers, notes, attachments });
    showAlert(localizeFns('Error'), localizeFns('Please upload the required attachment'));
  }

  return (
    <Dialog
      mustBeRead
      title="answer"
      position="bottom"
      onClose={dismiss}
      style={{ maxHeight: '80%' }}
      buttons={
        <>
          <CancelButton onPress={dismiss} />
          <AcceptButton title="submit" onPress={submit} />
        </>
      }
    >
      {questionsOf(openCheckInForm).map(({ id, name, type, attachement_required }) =>
        type === 'attachment' ? (
          // Whatever asks for files shows the same ones.
          <AttachmentsInput
            key={id}
            question={name}
            isRequired={Boolean(attachement_required)}
            attachments={attachments}
            setAttachments={setAttachments}
            isFile
            includeFullExtension
          />
        ) : (
          <TextField
            key={id}
            label={name}
            placeholder="Write your answer here"
            value={answers[id ?? ''] ?? ''}
            onChangeText={(text) => setAnswers({ ...answers, [id ?? '']: text })}
          />
        ),
      )}
      <TextField
        label="notes"
        lines={3}
        placeholder="Write your notes here"
        maxLength={NOTES_LENGTH}
        value={notes ?? ''}
        onChangeText={setNotes}
      />
    </Dialog>
  );
}
