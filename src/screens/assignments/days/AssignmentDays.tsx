import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import type { GET_ASSIGNMENTS } from '@/api/documents/schedules';
import type { ResultOf } from '@/api/graphql';
import type { useAnswer } from '@/components/answers/useAnswer';
import { PagedList } from '@/components/lists/PagedList';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { shownDate } from '@/foundation/shownDate';
import { withoutGaps } from '@/foundation/withoutGaps';

type AssignmentDay = NonNullable<NonNullable<ResultOf<typeof GET_ASSIGNMENTS>['Assignments']>[number]>;
export type AssignmentRecord = NonNullable<NonNullable<AssignmentDay['assignments']>[number]>;

interface AssignmentDaysProps {
  /** The days that were asked for. */
  period: { from: string; to: string };
  /** Turns them to the month beside. */
  onTurn: (by: -1 | 1) => void;
  days: readonly (AssignmentDay | null)[] | null | undefined;
  /** What `useAnswer` gives. */
  of: Pick<ReturnType<typeof useAnswer>, 'loading' | 'error' | 'refresh'>;
  children: (assignment: AssignmentRecord) => ReactNode;
}

/** The days of a period that have assignments, along a line of time. Each card is a row: long assignments fill every day. */
export function AssignmentDays({
  period,
  onTurn,
  days,
  of: { loading, error, refresh },
  children,
}: AssignmentDaysProps) {
  const { t } = useTranslation();
  const rows = withoutGaps(days).flatMap(({ date, assignments }) =>
    withoutGaps(assignments).map((assignment, place, { length }) => ({
      id: `${date} ${assignment.__typename} ${assignment.id}`,
      date,
      assignment,
      isFirst: place === 0,
      isLast: place === length - 1,
    })),
  );

  return (
    <PagedList
      list={{ rows, loading: loading ? 'first' : null, error, refresh }}
      period={period}
      onTurn={onTurn}
      contentStyle={styles.days}
      empty={t('no assignments available')}
      renderItem={({ item: { date, assignment, isFirst, isLast } }) => (
        <View style={[styles.row, isLast && styles.endOfDay]}>
          {isFirst && (
            <>
              <View style={styles.dot} />
              <Text role="heading" aria-level={2} style={styles.date}>
                {shownDate(date)}
              </Text>
            </>
          )}
          {children(assignment)}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  days: { paddingTop: 10 },
  row: {
    gap: 10,
    marginStart: 26,
    marginEnd: 20,
    paddingStart: 20,
    paddingBottom: 10,
    borderStartWidth: 1,
    borderStartColor: '#D7DEDD',
  },
  endOfDay: { paddingBottom: 18 },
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
