/*
 * Lists the files of a task, takes new ones and deletes those there are. One answer supplies the
 * list and the right to delete. Adding runs through `useComment` and deleting through `useChange`;
 * both get the same `after`, which is built on the `refresh` of that answer.
 */
import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet, View } from 'react-native';
import { GET_TASK_ATTACHMENTS } from '@/api/documents/workplace-services';
import { Answered } from '@/components/answers/Answered';
import { useRefreshBelow } from '@/components/answers/lateChanges';
import { useAnswer } from '@/components/answers/useAnswer';
import { useChange } from '@/components/answers/useChange';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import { attachedTo } from '@/components/attachments/attachments';
import { FileLinks } from '@/components/attachments/FileLinks';
import { fileNameOf } from '@/components/attachments/fileName';
import { useComment } from '@/components/comments/useComment';
import { Dialog } from '@/components/float/Dialog';
import { attemptsOn } from '@/components/form/entries';
import { DeleteIcon } from '@/components/icons/actions';
import { colors } from '@/components/looks/styles';
import { AcceptButton } from '@/components/press/Buttons';
import { IconButton } from '@/components/press/IconButton';
import { addFiles, deleteFile, filesIn, type TaskFile } from './taskFiles';

interface TaskFilesProps {
  /** Of the task. */
  id: string;
  title: string | null;
  /**
   * Goes to `useComment` and not straight to the dialog, which is closed by `adding.leave`.
   */
  onClose: () => void;
}

/** The files of a task, with room for more. */
export function TaskFiles({ id, title, onClose }: TaskFilesProps) {
  const { t } = useTranslation();
  const files = useAnswer(GET_TASK_ATTACHMENTS, { id });
  // Shared by adding and deleting, so that the list is fetched again after either.
  const after = useRefreshBelow(files.refresh);
  // A comment without words: of what was entered only the files are sent, and saving is disabled
  // until at least one is picked.
  const adding = useComment({
    on: ['task files', id],
    about: title,
    after,
    // The attempts are kept under the same key as `on` above; change both or neither.
    send: (entered) => addFiles(attemptsOn('task files', id), id, entered.files),
    onClose,
  });
  // Runs with the attachment itself, so `isRunning` can tell the rows apart and only the button of
  // that file shows it is loading.
  const deleting = useChange((file: TaskFile) => deleteFile(id, file), {
    after,
    // The title and the file name on a line each: "Inventory" and "plan.pdf" make two lines. A
    // missing title or name is dropped, so no empty line is left.
    about: ({ file }) => [title, fileNameOf(file?.path ?? '')].filter(Boolean).join('\n'),
  });

  // A press beside the dialog only puts the keyboard away, so picked files are not lost by a stray
  // touch; leaving goes through `adding.leave`.
  return (
    <Dialog
      title="Attachments"
      position="bottom"
      onClose={adding.leave}
      onBackdropPress={Keyboard.dismiss}
      isSending={adding.isSending}
      onRefresh={files.refresh}
      buttons={
        <AcceptButton
          title="save"
          disabled={adding.values.files.length === 0}
          loading={adding.isSending}
          onPress={adding.submit}
        />
      }
    >
      <AttachmentsInput isFile includeFullExtension {...attachedTo(adding)} />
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

/**
 * The link may shrink below the width of its text, or a long file name would push the delete
 * button out of the row.
 */
const styles = StyleSheet.create({
  files: { gap: 10 },
  file: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 14 },
  link: { flexShrink: 1, minWidth: 0 },
});
