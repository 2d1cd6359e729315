import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { Session } from '@/foundation/session';
import { useChange } from '../answers/useChange';
import { AttachmentsInput } from '../attachments/AttachmentsInput';
import type { AttachmentItem } from '../attachments/attachments';
import { TextField } from '../form/TextField';
import type { KnownAttempts } from '../form/useAttempts';
import { useUnsent, type Written } from '../form/useUnsent';
import { Glyph } from '../looks/Glyph';
import { Avatar } from '../people/Avatar';
import { Button } from '../press/Buttons';

interface CommentInputProps {
  /** Records a comment; throws where the service refuses. */
  send: (comment: Written) => Promise<unknown>;
  /** Fetches the comments again. */
  after: () => unknown;
  /** What a refusal is about: by then somebody may look at something else. */
  about: string | null | undefined;
  /** What is known of former ones on the same thing. */
  attempts: KnownAttempts;
  takesFiles: boolean;
}

const useSession = useSelector.withTypes<Session>();

/** Where the user writes a comment. The fields are empty as soon as it is on its way; one that is not recorded comes back. */
export function CommentInput({ send, after, about, attempts, takesFiles }: CommentInputProps) {
  const profile = useSession(({ auth }) => auth.userProfile);
  const [text, setText] = useState('');
  const [files, setFiles] = useState<AttachmentItem[]>([]);

  function takeBack(written: Written) {
    setText((typed) => (typed ? `${written.text}\n${typed}` : written.text));
    setFiles((picked) => [...written.files, ...picked]);
  }
  const sendOrKeep = useUnsent(attempts, takeBack);
  const sending = useChange((written: Written) => sendOrKeep(written, () => send(written)), {
    after,
    about: () => about,
  });

  async function handleSend() {
    const written = { text, files };
    setText('');
    setFiles([]);
    if (!(await sending.run(written))) takeBack(written);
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
        {(sending.running || text !== '' || files.length > 0) && (
          <Button
            label="send"
            icon={<Glyph name="send" color="#fff" />}
            loading={sending.running}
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
