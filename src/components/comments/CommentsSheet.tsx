import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, Keyboard, StyleSheet, Text, View } from 'react-native';
import { isAlike } from '@/api/alike';
import { withoutGaps } from '@/foundation/withoutGaps';
import { discard } from '@/platform/uploads';
import { Failure } from '../answers/Failure';
import { useRefreshBelow } from '../answers/lateChanges';
import { uploadsOf } from '../attachments/attachments';
import { Dialog } from '../float/Dialog';
import { colors } from '../looks/styles';
import { typeface } from '../looks/typography';
import { CommentInput } from './CommentInput';
import { type Comment, CommentRow } from './CommentRow';
import { useComment, type Written } from './useComment';

interface CommentsSheetProps {
  comments: readonly (Comment | null)[] | null | undefined;
  /** What `useAnswer` gives of the comments. */
  of: { loading: boolean; error?: unknown; refresh: () => unknown };
  /** What names the thing that they are on. */
  about: string | null | undefined;
  /** What its entries are known by. */
  on: readonly unknown[];
  /** Records a comment; only for users who may write one. It throws where the service refuses. */
  send?: (comment: Written) => Promise<unknown>;
  /** Comments can carry files. */
  takesFiles?: boolean;
  onClose: () => void;
}

/** The comments on something, with room to write one more. */
export function CommentsSheet({
  comments,
  of: { loading, error, refresh },
  about,
  on,
  send,
  takesFiles = false,
  onClose,
}: CommentsSheetProps) {
  const { t } = useTranslation();
  /** What the user wrote last, and which comments stood there before. The answer needn't name the new one. */
  const [last, setLast] = useState<{ text: string; above: readonly Comment[] }>();
  const written = withoutGaps(comments);
  const comment = useComment({
    on,
    about,
    after: useRefreshBelow(refresh),
    async send(entered) {
      await send?.(entered);
      setLast({ text: entered.text, above: written });
      discard(uploadsOf(entered.files));
    },
    onClose,
  });

  const isNew = ({ id, comment: text }: Comment) =>
    last !== undefined && isAlike(text, last.text) && !last.above.some((one) => one.id === id);

  function noComments() {
    if (loading) return <ActivityIndicator size="large" color={colors.busy} />;
    if (error) return <Failure error={error} onRetry={refresh} />;
    return <Text style={styles.notice}>{t('no comments')}</Text>;
  }

  return (
    <Dialog
      title="comments"
      position="bottom"
      onClose={comment.leave}
      onBackdropPress={Keyboard.dismiss}
      onRefresh={refresh}
      buttons={send && <CommentInput comment={comment} takesFiles={takesFiles} />}
    >
      {written.length === 0 ? (
        noComments()
      ) : (
        <View role="list" style={styles.list}>
          {written.map((one) => (
            <CommentRow key={one.id} {...one} isNew={isNew(one)} />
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
