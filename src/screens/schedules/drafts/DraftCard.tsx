/*
 * Draws one unpublished schedule as a card with buttons to edit and delete it. The card keeps no
 * state of its own: the list tells it whether its draft is being deleted and decides what a press
 * on delete does, while a press on edit opens the draft from here. The list also uses startOf, to
 * name the draft in its question before a deletion.
 */
import dayjs from 'dayjs';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import type { GET_FIXED_SCHEDULE_DRAFTS } from '@/api/documents/schedules';
import type { ResultOf } from '@/api/graphql';
import { DeleteIcon, Edit2 } from '@/components/icons/actions';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { openAbove } from '@/components/navigate';
import { IconButton } from '@/components/press/IconButton';
import { shownDate } from '@/foundation/shownDate';

/**
 * One entry of a page of drafts, with null taken off at each level where the query's type allows
 * it.
 */
export type Draft = NonNullable<
  NonNullable<NonNullable<ResultOf<typeof GET_FIXED_SCHEDULE_DRAFTS>['draftSchedules']>['data']>[number]
>;

/** "Start date : 01 03 2024" */
export const startOf = ({ start }: Draft, t: (key: string) => string) =>
  `${t('start date')} : ${start && dayjs(start).isValid() ? shownDate(start, 'DD MM YYYY') : ''}`;

interface DraftCardProps {
  draft: Draft;
  /**
   * Concerns this draft alone, whereas isOutdated holds for the whole list at once.
   */
  isDeleting: boolean;
  /** The list is being fetched anew: nobody knows yet what would be deleted. */
  isOutdated: boolean;
  /**
   * Just reports the press; the list asks the user before anything is deleted.
   */
  onDelete: () => void;
}

/** A schedule that is not published yet. */
export function DraftCard({ draft, isDeleting, isOutdated, onDelete }: DraftCardProps) {
  const { id, workGroup, updated_at, schedule_days } = draft;
  const { t } = useTranslation();

  // Missing values keep their place: no group or cycle days gives "--", no update time gives "-",
  // and a start that is missing or isn't a date leaves nothing after the colon. Without an id a
  // press on edit does nothing, as there is no draft to open.
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <UserText style={styles.name}>{workGroup?.name ?? '--'}</UserText>
        <IconButton
          icon={<Edit2 color={colors.accent} />}
          label="edit"
          onPress={() => id && openAbove('DraftSchedule', { id })}
        />
        <IconButton
          icon={<DeleteIcon color={colors.danger} />}
          label="delete"
          loading={isDeleting}
          disabled={isOutdated}
          onPress={onDelete}
        />
      </View>
      <View style={styles.line}>
        <Text style={styles.text}>{t('last updated at')}</Text>
        <Text style={styles.text}>{updated_at ? shownDate(updated_at, 'DD-MM-YYYY ~ hh:mm A') : '-'}</Text>
      </View>
      <View style={styles.line}>
        <Text style={styles.text}>{`${t('days in cycle')} ${schedule_days ?? '--'}`}</Text>
        <Text style={styles.text}>{startOf(draft, t)}</Text>
      </View>
    </View>
  );
}

/**
 * Lines may wrap, so that two long texts stand below each other on a narrow screen. The name takes
 * the width that the two buttons leave.
 */
const styles = StyleSheet.create({
  card: {
    gap: 8,
    marginHorizontal: 15,
    marginBottom: 7,
    padding: 15,
    borderRadius: 10,
    backgroundColor: colors.card,
  },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 20, rowGap: 4 },
  name: { flex: 1, ...typeface('medium', 15, colors.dark) },
  text: typeface('regular', 13, colors.text),
});
