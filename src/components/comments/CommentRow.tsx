import { StyleSheet, View } from 'react-native';
import { withoutGaps } from '@/foundation/withoutGaps';
import { textStart } from '@/platform/direction';
import { FileLinks } from '../attachments/FileLinks';
import { useComesIntoView } from '../form/marks';
import { colors } from '../looks/styles';
import { TimeAgo } from '../looks/TimeAgo';
import { typeface } from '../looks/typography';
import { UserText } from '../looks/UserText';
import { Avatar, type Portrayed } from '../people/Avatar';

export interface Comment {
  id: string | null;
  user: Portrayed | null;
  comment: string | null;
  /** UTC. */
  created_at: string | null;
  attachments?: readonly ({ file: { id: string | null; path: string | null } | null } | null)[] | null;
}

interface CommentRowProps extends Comment {
  /** The user has just written it: it comes into view. */
  isNew: boolean;
}

/** Who wrote it, what, when, and the files that came with it. */
export function CommentRow({ user, comment, created_at, attachments, isNew }: CommentRowProps) {
  const words = useComesIntoView(isNew);
  return (
    <View role="listitem" style={styles.row}>
      <Avatar person={user ?? {}} />
      <View style={styles.texts}>
        <View ref={words} accessible style={styles.words}>
          <UserText style={styles.name}>{user?.name ?? '--'}</UserText>
          {comment ? <UserText style={styles.comment}>{comment}</UserText> : null}
        </View>
        <FileLinks files={withoutGaps(attachments).map(({ file }) => file)} areNumbered />
        <TimeAgo of={created_at} style={styles.time} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  texts: { flex: 1, minWidth: 0, gap: 3 },
  words: { gap: 3 },
  name: { ...typeface('medium', 14, colors.dark), textAlign: textStart },
  comment: { ...typeface('regular', 14, colors.text), textAlign: textStart },
  time: { ...typeface('regular', 12, colors.text), textAlign: textStart },
});
