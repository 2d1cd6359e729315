import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { Session } from '@/foundation/session';
import { AttachmentsInput } from '../attachments/AttachmentsInput';
import type { AttachmentItem } from '../attachments/attachments';
import { TextField } from '../form/TextField';
import { Glyph } from '../looks/Glyph';
import { Avatar } from '../people/Avatar';
import { Button } from '../press/Buttons';

export interface WrittenComment {
  text: string;
  files: readonly AttachmentItem[];
}

interface CommentInputProps {
  /** Answers whether the comment was recorded; one that was not comes back into the fields. */
  onSend: (comment: WrittenComment) => Promise<boolean>;
  isSending: boolean;
  takesFiles: boolean;
}

const useSession = useSelector.withTypes<Session>();

/** Where the user writes a comment. The fields are empty again as soon as it is on its way. */
export function CommentInput({ onSend, isSending, takesFiles }: CommentInputProps) {
  const profile = useSession(({ auth }) => auth.userProfile);
  const [text, setText] = useState('');
  const [files, setFiles] = useState<AttachmentItem[]>([]);

  async function handleSend() {
    setText('');
    setFiles([]);
    if (await onSend({ text, files })) return;
    setText((typed) => (typed ? `${text}\n${typed}` : text));
    setFiles((picked) => [...files, ...picked]);
  }

  return (
    <View style={styles.area}>
      {takesFiles && (
        <AttachmentsInput isFile includeFullExtension attachments={files} setAttachments={setFiles} />
      )}
      <View style={styles.row}>
        <Avatar person={profile} />
        <View style={styles.text}>
          <TextField placeholder="Write your comment here" value={text} onChangeText={setText} lines={2} />
        </View>
        {(isSending || text !== '' || files.length > 0) && (
          <Button
            label="send"
            icon={<Glyph name="send" color="#fff" />}
            loading={isSending}
            onPress={handleSend}
            style={styles.send}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { flex: 1 },
  send: { width: 45, paddingHorizontal: 0, borderRadius: 23 },
});
