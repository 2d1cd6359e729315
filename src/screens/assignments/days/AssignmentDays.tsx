import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import type { GET_ASSIGNMENTS } from '../../../api/documents/schedules';
import type { ResultOf } from '../../../api/graphql';
import type { useAnswer } from '../../../components/answers/useAnswer';
import { PagedList } from '../../../components/lists/PagedList';
import { colors } from '../../../components/styles';
import { typeface } from '../../../components/typography';
import { shownDate } from '../../../foundation/shownDate';
import { withoutGaps } from '../../../foundation/withoutGaps';

type AssignmentDay = NonNullable<NonNullable<ResultOf<typeof GET_ASSIGNMENTS>['Assignments']>[number]>;
export type AssignmentRecord = NonNullable<NonNullable<AssignmentDay['assignments']>[number]>;

interface AssignmentDaysProps {
  days: readonly (AssignmentDay | null)[] | null | undefined;
  /** What `useAnswer` gives. */
  of: Pick<ReturnType<typeof useAnswer>, 'loading' | 'error' | 'refresh'>;
  children: (assignment: AssignmentRecord) => ReactNode;
}

/** The days of a period that have assignments, along a line of time. */
export function AssignmentDays({ days, of: { loading, error, refresh }, children }: AssignmentDaysProps) {
  const { t } = useTranslation();
  const rows = withoutGaps(days)
    .map(({ date, assignments }) => ({ date, assignments: withoutGaps(assignments) }))
    .filter(({ assignments }) => assignments.length > 0);

  return (
    <PagedList
      list={{ rows, loading: loading ? 'first' : null, error, refresh }}
      contentStyle={styles.days}
      empty={t('no assignments available')}
      renderItem={({ item: { date, assignments }, index }) => (
        <View style={[styles.day, index === rows.length - 1 && styles.last]}>
          <View style={styles.dot} />
          <Text role="heading" aria-level={2} style={styles.date}>
            {shownDate(date)}
          </Text>
          {assignments.map((assignment) => (
            <View key={`${assignment.__typename} ${assignment.id}`}>{children(assignment)}</View>
          ))}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  days: { paddingTop: 10 },
  day: {
    gap: 10,
    marginStart: 26,
    marginEnd: 20,
    paddingStart: 20,
    paddingBottom: 18,
    borderStartWidth: 1,
    borderStartColor: '#D7DEDD',
  },
  // A button may float above the end of the list.
  last: { paddingBottom: 70 },
  dot: {
    position: 'absolute',
    start: -8,
    top: 3,
    width: 15,
    height: 15,
    borderRadius: 8,
    borderWidth: 4,
    borderColor: colors.tint,
    backgroundColor: colors.accent,
  },
  date: typeface('medium', 14, colors.text),
});
