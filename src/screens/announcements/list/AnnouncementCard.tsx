/*
 * Draws one announcement of the list: title, dates, text, file, author and description. A draft
 * also gets buttons to publish, edit or delete it. Editing opens the form straight from here,
 * while the other two are merely reported through onStep, so asking the user and calling the
 * service are left to the parent, which answers through isLocked and isBusy.
 */
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { FileLinks } from '@/components/attachments/FileLinks';
import { CutText } from '@/components/float/Tooltip';
import { DeleteIcon, EditIcon } from '@/components/icons/actions';
import { ArrowUp } from '@/components/icons/arrows';
import { Card } from '@/components/looks/Card';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { openAbove } from '@/components/navigate';
import { IconButton } from '@/components/press/IconButton';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';
import { shownDate } from '@/foundation/shownDate';
import { textStart } from '@/platform/direction';
import type { Announcement, Step } from './draftSteps';

/**
 * The card keeps no state of its own; what is running comes in from outside.
 */
interface AnnouncementCardProps {
  announcement: Announcement;
  /** It stands among the drafts. */
  isDraft: boolean;
  /** Some draft is being published or deleted. */
  isLocked: boolean;
  /**
   * This very draft is being published, deleted or saved: a spinner takes the place of its
   * buttons. The other drafts keep theirs, greyed out by isLocked where that is set.
   */
  isBusy: boolean;
  /**
   * Tells which button was pressed. Nothing has been done to the draft yet at that moment.
   */
  onStep: (step: Step) => void;
}

/** What is announced, and by whom. */
export function AnnouncementCard({ announcement, isDraft, isLocked, isBusy, onStep }: AnnouncementCardProps) {
  const { t } = useTranslation();
  // Several of these can be null. A missing title shows as '--', though an empty one stays empty;
  // a missing published_at, name or description leaves out its own part.
  const { title, body, file, description, user, published_at, created_at } = announcement;

  // The corner beside the title holds either the publishing date or the buttons, never both:
  // published_at rules the buttons out even where isDraft is set. The privilege is asked for
  // around spinner and buttons alike. The row of chips is left out as a whole when there is
  // neither name nor description, so that no empty row takes up a gap.
  return (
    <Card>
      <View style={styles.top}>
        <UserText role="heading" aria-level={2} style={styles.title}>
          {title ?? '--'}
        </UserText>
        {published_at && (
          <Text style={styles.date}>{`${t('published at')} :  ${shownDate(published_at)}`}</Text>
        )}
        {isDraft && !published_at && (
          <HasPrivileges reqireMain={[PRIVILEGES.ADD_EDIT_DELETE_COMPANY_ANNOUNCEMENT]} allowBP>
            {isBusy ? (
              <ActivityIndicator size="small" color={colors.busy} />
            ) : (
              <View style={styles.buttons}>
                <IconButton
                  icon={<ArrowUp />}
                  label="publish"
                  disabled={isLocked}
                  onPress={() => onStep('publish')}
                />
                <IconButton
                  icon={<EditIcon />}
                  label="edit"
                  disabled={isLocked}
                  onPress={() => openAbove('AnnouncementsFormScreen', { data: announcement })}
                />
                <IconButton
                  icon={<DeleteIcon />}
                  label="delete"
                  disabled={isLocked}
                  onPress={() => onStep('delete')}
                />
              </View>
            )}
          </HasPrivileges>
        )}
      </View>
      <Text style={styles.date}>{shownDate(created_at)}</Text>
      <UserText style={sharedStyles.value}>{body}</UserText>
      <FileLinks files={[file]} />
      {(user?.name || description) && (
        <View style={styles.chips}>
          {user?.name && <CutText label="created by" text={user.name} />}
          {description && (
            <CutText
              label="description"
              text={description}
              whole={description}
              color={colors.warningText}
              backgroundColor="#ECAF414D"
            />
          )}
        </View>
      )}
    </Card>
  );
}

/**
 * The title asks for 160 and grows into what is left. In a row 300 wide, with the gap of 14, 126
 * remain for the date or the buttons; anything wider wraps onto a line below instead of squeezing
 * the title. A minWidth of 0 lets a long word shrink with its box.
 */
const styles = StyleSheet.create({
  top: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    columnGap: 14,
    rowGap: 4,
  },
  title: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 160,
    minWidth: 0,
    maxWidth: '100%',
    ...sharedStyles.headerSemiBold,
  },
  buttons: { flexDirection: 'row', gap: 18 },
  date: { ...typeface('regular', 12, colors.muted), textAlign: textStart },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
