import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { Session } from '@/foundation/session';
import { AttachmentsInput } from '../attachments/AttachmentsInput';
import { attachedTo } from '../attachments/attachments';
import { TextField } from '../form/TextField';
import { Glyph } from '../looks/Glyph';
import { Avatar } from '../people/Avatar';
import { Button } from '../press/Buttons';
import type { useComment } from './useComment';

interface CommentInputProps {
  /** What `useComment` gives. */
  comment: ReturnType<typeof useComment>;
  takesFiles: boolean;
}

const useSession = useSelector.withTypes<Session>();

/** Where the user writes a comment. */
export function CommentInput({ comment, takesFiles }: CommentInputProps) {
  const profile = useSession(({ auth }) => auth.userProfile);
  const { values, change, isSending, submit } = comment;
  const { text, files } = values;

  return (
    <View style={styles.area}>
      {takesFiles && <AttachmentsInput isFile includeFullExtension {...attachedTo(comment)} />}
      <View style={styles.row}>
        <Avatar person={profile} />
        <View style={styles.text}>
          <TextField
            placeholder="Write your comment here"
            value={text}
            onChangeText={(typed) => change({ text: typed })}
            lines={2}
          />
        </View>
        {(isSending || text !== '' || files.length > 0) && (
          <Button
            label="send"
            icon={<Glyph name="send" color="#fff" />}
            loading={isSending}
            onPress={submit}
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
