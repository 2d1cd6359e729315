import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { withoutGaps } from '@/foundation/withoutGaps';
import { discard } from '@/platform/uploads';
import { Failure } from '../answers/Failure';
import { useRefreshBelow } from '../answers/lateChanges';
import { uploadsOf } from '../attachments/attachments';
import { Dialog } from '../float/Dialog';
import type { KnownAttempts } from '../form/useAttempts';
import type { Written } from '../form/useUnsent';
import { colors } from '../looks/styles';
import { typeface } from '../looks/typography';
import { CommentInput } from './CommentInput';
import { type Comment, CommentRow } from './CommentRow';

interface CommentsSheetProps {
  comments: readonly (Comment | null)[] | null | undefined;
  /** What `useAnswer` gives of the comments. */
  of: { loading: boolean; error?: unknown; refresh: () => unknown };
  /** What names the thing that they are on. */
  about: string | null | undefined;
  /** What is known of the comments that the user has written on it. */
  attempts: KnownAttempts;
  /** Records a comment; only for users who may write one. It throws where the service refuses. */
  send?: (comment: Written) => Promise<{ id?: string | null }>;
  /** Comments can carry files. */
  takesFiles?: boolean;
  onClose: () => void;
}

/** The comments on something, with room to write one more. What is not sent is gone once it closes. */
export function CommentsSheet({
  comments,
  of: { loading, error, refresh },
  about,
  attempts,
  send,
  takesFiles = false,
  onClose,
}: CommentsSheetProps) {
  const { t } = useTranslation();
  const after = useRefreshBelow(refresh);
  const [newest, setNewest] = useState<string | null>();
  const written = withoutGaps(comments);

  function noComments() {
    if (loading) return <ActivityIndicator size="large" color={colors.busy} />;
    if (error) return <Failure error={error} onRetry={refresh} />;
    return <Text style={styles.notice}>{t('no comments')}</Text>;
  }

  return (
    <Dialog
      title="comments"
      position="bottom"
      onClose={onClose}
      onRefresh={refresh}
      buttons={
        send && (
          <CommentInput
            send={async (comment) => {
              const { id } = await send(comment);
              setNewest(id);
              discard(uploadsOf(comment.files));
            }}
            {...{ after, about, attempts, takesFiles }}
          />
        )
      }
    >
      {written.length === 0 ? (
        noComments()
      ) : (
        <View role="list" style={styles.list}>
          {written.map((comment) => (
            <CommentRow key={comment.id} {...comment} isNew={comment.id === newest} />
          ))}
        </View>
      )}
    </Dialog>
  );
}

const styles = StyleSheet.create({
  list: { gap: 16 },
  notice: { ...typeface('regular', 14, colors.text), textAlign: 'center', paddingVertical: 30 },
});
