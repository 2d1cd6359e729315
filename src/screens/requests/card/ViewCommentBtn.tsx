/*
 * Wraps the comment button in a privilege check that depends on whose request it is, and marks it
 * with a dot. With 3 comments its label is the translated word followed by ": 3"; without a count
 * it is the bare key.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/components/looks/styles';
import { GlyphButton } from '@/components/press/GlyphButton';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';

interface ViewCommentBtnProps {
  isSelf: boolean;
  number_of_comments: number | null | undefined;
  onPress: () => void;
}

/** Opens the comments of a request; a red dot tells that there are some, and the name how many. */
export function ViewCommentBtn({ isSelf, number_of_comments, onPress }: ViewCommentBtnProps) {
  const { t } = useTranslation();
  // One's own requests and those of others need different privileges, and allowBP is passed only
  // for the latter.
  const gate = isSelf
    ? { reqireMain: [PRIVILEGES.VIEW_COMMENTS_ON_MY_REQUESTS] }
    : { reqireMain: [PRIVILEGES.VIEW_COMMENTS_ON_REQUESTS], allowBP: true };

  return (
    <HasPrivileges {...gate}>
      <View>
        <GlyphButton
          name="comment"
          size={22}
          label={number_of_comments ? `${t('comments')}: ${number_of_comments}` : 'comments'}
          onPress={onPress}
        />
        {number_of_comments !== 0 && <View style={styles.dot} />}
      </View>
    </HasPrivileges>
  );
}

/**
 * The dot overlaps the corner of the button, so it takes no touches; otherwise a press on it would
 * miss the button below.
 */
const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: -2,
    end: -2,
    width: 9,
    height: 9,
    borderRadius: 5,
    backgroundColor: colors.danger,
    pointerEvents: 'none',
  },
});
