import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { AttachmentsInput } from '../../../components/attachments/AttachmentsInput';
import type { AttachmentItem } from '../../../components/attachments/attachments';
import { AcceptButton, CancelButton } from '../../../components/Buttons';
import { Overlay } from '../../../components/Overlay';
import { sharedStyles } from '../../../components/styles';
import { localizeFns } from '../../../foundation/localize';
import { showAlert } from '../../../platform/alert';
import { AfterDoublePress } from '../AfterDoublePress';
import { TextField } from '../TextField';
import { type FilledForm, missesAttachment, type OpenCheckInForm, questionsOf } from './openCheckIn';

const NOTES_LENGTH = 50;

interface AnswerModalProps {
  openCheckInForm: OpenCheckInForm | null | undefined;
  dismiss: () => void;
  /** Called once nothing required is missing. */
  handleSubmit: (filled: FilledForm) => Promise<void>;
}

/** The company's questions about an open check-in, with notes and files. Every way out drops what was written. */
export function AnswerModal({ openCheckInForm, dismiss, handleSubmit }: AnswerModalProps) {
  const { t } = useTranslation();
  const [answers, setAnswers] = useState<Record<string, string>>({});
  const [notes, setNotes] = useState<string>();
  const [attachments, setAttachments] = useState<AttachmentItem[]>([]);

  function submit() {
    if (!missesAttachment(openCheckInForm, attachments)) return handleSubmit({ answers, notes, attachments });
    showAlert(localizeFns('Error'), localizeFns('Please upload the required attachment'));
  }

  return (
    <Overlay position="bottom" label={t('answer')} onBackdropPress={dismiss} style={styles.panel}>
      <Text role="heading" style={sharedStyles.modalTitle}>
        {t('answer')}
      </Text>
      <ScrollView
        style={styles.scroller}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        {questionsOf(openCheckInForm).map(({ id, name, type }) =>
          type === 'attachment' ? (
            // Whatever asks for files shows the same ones.
            <AttachmentsInput
              key={id}
              attachments={attachments}
              setAttachments={setAttachments}
              isFile
              includeFullExtension
            />
          ) : (
            <TextField
              key={id}
              label={name}
              placeholder={t('Write your answer here')}
              value={answers[id ?? ''] ?? ''}
              onChangeText={(text) => setAnswers({ ...answers, [id ?? '']: text })}
            />
          ),
        )}
        <TextField
          label={t('notes')}
          lines={3}
          placeholder={t('Write your notes here')}
          maxLength={NOTES_LENGTH}
          value={notes ?? ''}
          onChangeText={setNotes}
        />
      </ScrollView>
      <AfterDoublePress style={styles.buttons}>
        <CancelButton onPress={dismiss} />
        <AcceptButton title="submit" onPress={submit} />
      </AfterDoublePress>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  panel: { maxHeight: '80%', gap: 14 },
  scroller: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 16 },
  buttons: { flexDirection: 'row', gap: 12 },
});
