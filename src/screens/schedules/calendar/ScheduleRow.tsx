import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import type { GET_CALENDAR_DATA } from '@/api/documents/schedules';
import type { ResultOf } from '@/api/graphql';
import { colors } from '@/components/looks/styles';
import { TellingSign } from '@/components/looks/TellingSign';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { shownDate } from '@/foundation/shownDate';
import { textStart } from '@/platform/direction';
import { statusOf, timingNames } from './dayStatus';

type CalendarDay = NonNullable<
  NonNullable<NonNullable<ResultOf<typeof GET_CALENDAR_DATA>['calendar']>['results']>[number]
>;

/** A day of an employee's month: what was planned, and what became of it. */
export function ScheduleRow({ day }: { day: CalendarDay }) {
  const { t } = useTranslation();
  const { color, Icon, label, hasWord, ...look } = statusOf(day);

  const names = timingNames(day.work_timing_names)
    .map((name) => t(name))
    .join('\n');

  return (
    <View style={styles.row}>
      <View style={styles.date}>
        {day.start && (
          <>
            <Text style={styles.weekday}>{shownDate(day.start, 'dddd')}</Text>
            <Text style={styles.day}>{shownDate(day.start, 'DD MMMM')}</Text>
          </>
        )}
      </View>
      <View style={[styles.status, { backgroundColor: color }]}>
        {hasWord ? (
          <View style={styles.sign}>
            <Icon {...look} />
          </View>
        ) : (
          <TellingSign label={label} style={styles.sign}>
            <Icon {...look} />
          </TellingSign>
        )}
        <View style={styles.texts}>
          {hasWord && <Text style={styles.word}>{t(label)}</Text>}
          {names !== '' && <UserText style={styles.names}>{names}</UserText>}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 15,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.cardBorder,
  },
  date: { width: '33%' },
  weekday: typeface('medium', 13, colors.dark),
  day: typeface('regular', 12, colors.muted),
  status: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 44,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 10,
  },
  sign: { width: 21, alignItems: 'center' },
  texts: { flexShrink: 1, gap: 2 },
  word: { ...typeface('medium', 13, colors.dark), textAlign: textStart, textTransform: 'capitalize' },
  names: typeface('regular', 13, colors.dark),
});
