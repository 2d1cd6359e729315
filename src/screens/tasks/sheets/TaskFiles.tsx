import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { GET_TASK_ATTACHMENTS } from '@/api/documents/workplace-services';
import { Answered } from '@/components/answers/Answered';
import { useRefreshBelow } from '@/components/answers/lateChanges';
import { useAnswer } from '@/components/answers/useAnswer';
import { useChange } from '@/components/answers/useChange';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { FileLinks } from '@/components/attachments/FileLinks';
import { fileNameOf } from '@/components/attachments/fileName';
import { Dialog } from '@/components/float/Dialog';
import { useAttempts } from '@/components/form/useAttempts';
import { useUnsent } from '@/components/form/useUnsent';
import { DeleteIcon } from '@/components/icons/actions';
import { colors } from '@/components/looks/styles';
import { AcceptButton } from '@/components/press/Buttons';
import { IconButton } from '@/components/press/IconButton';
import { addFiles, deleteFile, filesIn, type TaskFile } from './taskFiles';

interface TaskFilesProps {
  /** Of the task. */
  id: string;
  title: string | null;
  onClose: () => void;
}

/** The files of a task, with room for more. What is picked and not sent is gone once it closes. */
export function TaskFiles({ id, title, onClose }: TaskFilesProps) {
  const { t } = useTranslation();
  const [picked, setPicked] = useState<AttachmentItem[]>([]);
  const attempts = useAttempts('task files', id);
  const files = useAnswer(GET_TASK_ATTACHMENTS, { id });
  const after = useRefreshBelow(files.refresh);
  const sendOrKeep = useUnsent(attempts, ({ files }) => setPicked((present) => [...files, ...present]));
  const adding = useChange(
    () => sendOrKeep({ text: '', files: picked }, () => addFiles(attempts, id, picked)),
    { after, about: () => title },
  );
  const deleting = useChange((file: TaskFile) => deleteFile(id, file), {
    after,
    about: ({ file }) => [title, fileNameOf(file?.path ?? '')].filter(Boolean).join('\n'),
  });

  async function save() {
    // What was picked meanwhile is still to be sent.
    if (await adding.run()) setPicked((present) => present.filter((item) => !picked.includes(item)));
  }

  return (
    <Dialog
      title="Attachments"
      position="bottom"
      onClose={onClose}
      isSending={adding.running}
      onRefresh={files.refresh}
      buttons={
        <AcceptButton title="save" disabled={picked.length === 0} loading={adding.running} onPress={save} />
      }
    >
      <AttachmentsInput isFile includeFullExtension attachments={picked} setAttachments={setPicked} />
      <Answered of={files}>
        {(answer) => (
          <View role="list" style={styles.files}>
            {filesIn(answer).map((attachment) => (
              <View key={attachment.id} role="listitem" style={styles.file}>
                <View style={styles.link}>
                  <FileLinks files={[attachment.file]} />
                </View>
                {answer.task?.canEdit && (
                  <IconButton
                    icon={<DeleteIcon color={colors.danger} />}
                    label={`${t('delete')} ${fileNameOf(attachment.file?.path ?? '')}`}
                    loading={deleting.isRunning(attachment)}
                    onPress={() => deleting.run(attachment)}
                  />
                )}
              </View>
            ))}
          </View>
        )}
      </Answered>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  files: { gap: 10 },
  file: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 14 },
  link: { flexShrink: 1, minWidth: 0 },
});
