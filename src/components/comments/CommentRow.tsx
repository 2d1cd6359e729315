import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { timeAgo } from '@/foundation/timeAgo';
import { withoutGaps } from '@/foundation/withoutGaps';
import { textStart } from '@/platform/direction';
import { FileLinks } from '../attachments/FileLinks';
import { colors } from '../looks/styles';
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

/** Who wrote it, what, when, and the files that came with it. */
export function CommentRow({ user, comment, created_at, attachments }: Comment) {
  const { t } = useTranslation();
  return (
    <View role="listitem" style={styles.row}>
      <Avatar person={user ?? {}} />
      <View style={styles.texts}>
        <UserText style={styles.name}>{user?.name ?? '--'}</UserText>
        {comment ? <UserText style={styles.comment}>{comment}</UserText> : null}
        <FileLinks files={withoutGaps(attachments).map(({ file }) => file)} areNumbered />
        <Text style={styles.time}>{timeAgo(created_at, t)}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  texts: { flex: 1, minWidth: 0, gap: 3 },
  name: { ...typeface('medium', 14, colors.dark), textAlign: textStart },
  comment: { ...typeface('regular', 14, colors.text), textAlign: textStart },
  time: { ...typeface('regular', 12, colors.text), textAlign: textStart },
});
