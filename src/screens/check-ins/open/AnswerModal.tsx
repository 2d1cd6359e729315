import { Keyboard } from 'react-native';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import { attachedTo } from '@/components/attachments/attachments';
import { Dialog } from '@/components/float/Dialog';
import { TextField } from '@/components/form/TextField';
import { AcceptButton, CancelButton } from '@/components/press/Buttons';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';
import { openCheckIns, useCheckInEntry } from '../useCheckInEntry';
import { type FilledForm, missesAttachment, type OpenCheckInForm, questionsOf } from './openCheckIn';

const NOTES_LENGTH = 50;

/** Stands among the answers, whose ids are numbers. */
const NOTES = 'notes';

interface AnswerModalProps {
  openCheckInForm: OpenCheckInForm | null | undefined;
  /** The ids of the open check-ins so far: once there is another, the next form begins empty. */
  recorded: unknown[];
  /** What was entered is on its way. */
  loading: boolean;
  dismiss: () => void;
  /** Called once nothing required is missing. */
  handleSubmit: (filled: FilledForm, onRecorded: () => void) => Promise<unknown>;
}

/** The company's questions about an open check-in, with notes and files. */
export function AnswerModal({ openCheckInForm, recorded, loading, dismiss, handleSubmit }: AnswerModalProps) {
  const entry = useCheckInEntry(openCheckIns, [openCheckInForm?.id, recorded], dismiss);
  const { texts, files } = entry.values;

  function submit() {
    if (missesAttachment(openCheckInForm, files)) {
      showAlert(localizeFns('Error'), localizeFns('Please upload the required attachment'));
      return;
    }
    const filled = { answers: texts, notes: texts[NOTES], attachments: files };
    return entry.send(() => handleSubmit(filled, entry.recorded));
  }

  return (
    <Dialog
      mustBeRead
      title="answer"
      position="bottom"
      onClose={entry.leave}
      onBackdropPress={Keyboard.dismiss}
      isSending={loading}
      style={{ maxHeight: '80%' }}
      buttons={
        <>
          <CancelButton onPress={entry.leave} />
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
            {...attachedTo(entry)}
            isFile
            includeFullExtension
          />
        ) : (
          <TextField
            key={id}
            label={name}
            placeholder="Write your answer here"
            value={texts[id ?? ''] ?? ''}
            onChangeText={(text) => entry.write(id ?? '', text)}
          />
        ),
      )}
      <TextField
        label="notes"
        lines={3}
        placeholder="Write your notes here"
        maxLength={NOTES_LENGTH}
        value={texts[NOTES] ?? ''}
        onChangeText={(text) => entry.write(NOTES, text)}
      />
    </Dialog>
  );
}
