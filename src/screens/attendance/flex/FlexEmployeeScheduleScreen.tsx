import { Screen } from '@/components/frame/Screen';
import { useLasting } from '@/components/hooks/general';
import { SchedleProfilCard } from '@/components/people/SchedleProfilCard';
import { Settling } from '@/components/press/Settling';
import { useAppSelector } from '@/state/hooks';
import { DateAndFilter } from '../home/DateAndFilter';
import { NotFetched } from '../NotFetched';
import { NoWork } from '../NoWork';
import { ClockinsContainer } from './ClockinsContainer';
import { useFlexDay } from './useFlexDay';

/** The first screen of everybody on flexible hours: the frames of a day, each with the button to clock in or out. */
export function FlexEmployeeScheduleScreen() {
  const profile = useAppSelector(({ auth }) => auth.userProfile);
  const { selectedDay, isDayKnown, dayBelow, openSince, days, selectDay, load, reload } = useFlexDay();
  const { templates: known, request, ...day } = days[selectedDay] ?? {};
  const shown = isDayKnown ? known : undefined;
  const below = dayBelow ? days[dayBelow] : undefined;
  const error = day.error ?? below?.error;
  const isSlow = useLasting(request !== undefined || !isDayKnown);

  return (
    <Screen
      label="schedule"
      header={
        <>
          <SchedleProfilCard data={{ profile }} />
          <DateAndFilter selectedDay={selectedDay} onChange={selectDay} />
        </>
      }
      scrolls
      hasHighHeader
      busy={isSlow}
      // Without its promise: the busy mark tells that it loads.
      onRefresh={() => void reload()}
      contentStyle={{ paddingTop: 10 }}
    >
      {error !== undefined && <NotFetched error={error} onRetry={reload} />}
      {shown?.length === 0 && !error && <NoWork onRetry={reload} />}
      <Settling meaning={JSON.stringify([shown, below?.templates, error !== undefined])}>
        {Object.entries(days)
          .sort(([one], [other]) => Number(other === selectedDay) - Number(one === selectedDay))
          .flatMap(([date, { templates = [] }]) =>
            templates.map((template, position) => (
              <ClockinsContainer
                key={[date, position, template.actual_work_day_template_id].join(' ')}
                clockinsContainer={template}
                isShown={(date === selectedDay && isDayKnown) || (date === dayBelow && 'while open')}
                openSince={openSince}
                refetchQueries={() => load(date, templates)}
                selectedDate={date}
              />
            )),
          )}
      </Settling>
    </Screen>
  );
}
