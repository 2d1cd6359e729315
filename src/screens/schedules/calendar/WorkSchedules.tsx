import dayjs from 'dayjs';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { GET_CALENDAR_DATA, SCHEDULE_QUERY } from '@/api/documents/schedules';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { useAnswer } from '@/components/answers/useAnswer';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { CardEditIcon } from '@/components/icons/actions';
import { PagedList } from '@/components/lists/PagedList';
import { colors, roundControl } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { openAbove } from '@/components/navigate';
import { BackButton } from '@/components/press/BackButton';
import { Press } from '@/components/press/Press';
import { RecordSelect } from '@/components/select/RecordSelect';
import { shownDate } from '@/foundation/shownDate';
import { dayText } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import { AddScheduleButton } from '../AddScheduleButton';
import { StepCard } from '../StepCard';
import { ScheduleRow } from './ScheduleRow';

/** A managed employee's month, and the ways to the schedules that are being planned. */
export function WorkSchedules() {
  const { t } = useTranslation();
  const [employee, setEmployee] = useState<string | null>(null);
  const [month, setMonth] = useState(() => dayjs().startOf('month'));
  const planning = useAnswer(SCHEDULE_QUERY, {});
  const drafts = planning.answer?.draftSchedules?.data?.length ?? 0;

  const input = {
    start: dayText(month),
    end: dayText(month.endOf('month')),
    employees: [employee],
    work_teams: [],
    work_places: [],
    work_groups_search: [],
    type: 'employees',
  };
  const days = useAnswer(GET_CALENDAR_DATA, employee ? { input, page_flag: 'calendar' } : null, {
    renews: true,
  });

  const name = shownDate(month, 'MMMM YYYY');

  const step = (by: number) => () => setMonth((shown) => shown.add(by, 'month'));

  return (
    <Screen
      header={
        <MainHeader
          title="employee schedule"
          leftButton={<BackButton />}
          rightButton={<AddScheduleButton />}
        />
      }
    >
      <View style={styles.month}>
        <Text style={styles.name}>{name}</Text>
        {drafts > 0 && (
          <Press
            label={`${t('fixed drafts')} ${drafts}`}
            onPress={() => openAbove('DraftSchedulesList')}
            style={roundControl}
          >
            <CardEditIcon />
            <View style={styles.bubble}>
              <Text style={styles.count}>{drafts}</Text>
            </View>
          </Press>
        )}
      </View>
      <FetchAgain of={planning} />
      <StepCard back={step(-1)} forward={step(1)} shown={name}>
        <RecordSelect
          data={withoutGaps(planning.answer?.employees)}
          placeholder="Select employee"
          searchable
          loading={planning.loading && !planning.answer}
          value={employee}
          onChange={(id) => setEmployee(id)}
        />
      </StepCard>
      <PagedList
        isToRead
        list={{
          rows: withoutGaps(days.answer?.calendar?.results),
          loading: days.loading ? 'first' : null,
          error: days.error,
          refresh: employee ? days.refresh : undefined,
        }}
        empty={employee ? t('no data available') : t('Please select an employee to view the data')}
        renderItem={({ item }) => <ScheduleRow day={item} />}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  month: {
    minHeight: 49,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 20,
  },
  name: typeface('medium', 16, colors.dark),
  bubble: {
    position: 'absolute',
    top: -4,
    end: -4,
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 5,
    borderRadius: 10,
    backgroundColor: colors.dangerText,
  },
  count: typeface('medium', 11, '#fff'),
});
