import { useRef } from 'react';
import { client } from '@/api/client';
import {
  deleteShiftMutation,
  FETCH_SCHEDULE_SHIFT_DETAILS,
  FETCH_WORK_SCHEDULE,
} from '@/api/documents/schedules';
import type { ResultOf } from '@/api/graphql';
import { sendChange } from '@/api/sendChange';
import { askService } from '@/components/answers/askService';
import { useChange } from '@/components/answers/useChange';
import { openAbove } from '@/components/navigate';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import type { ScheduleGridDay, ScheduleGridRow } from '@/foundation/scheduleGrid';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { ShiftFormParams } from '@/navigation/routes';

type Schedule = ResultOf<typeof FETCH_WORK_SCHEDULE>;
type Details = ShiftFormParams['data']['shiftData'];

const kinds = { team: textKey('team'), emp: textKey('employee') };

const choicesOf = (list: readonly ({ id: string | null; name: string | null } | null)[] | null | undefined) =>
  withoutGaps(list).flatMap(({ id, name }) => (id ? [{ id, name }] : []));

/** A shift as the grid shows it; `null` once it is gone. */
const shiftIn = (schedule: Schedule | undefined, id: string) =>
  withoutGaps(schedule?.schedule_shifts).find((shift) => shift.id === id) ?? null;

interface Shown {
  schedule_id: string;
  answer: Schedule | undefined;
  row: ScheduleGridRow | undefined;
  refresh: () => unknown;
}

/** What can be done with the shifts of the employee or team that is shown. */
export function useShifts({ schedule_id, answer, row, refresh }: Shown) {
  // By the shift's id: two that are pressed at once must not get each other's.
  const details = useRef(new Map<string, Details>());

  const fetching = useChange(
    async (id: string) => {
      details.current.set(id, await askService(FETCH_SCHEDULE_SHIFT_DETAILS, { id }));
    },
    { title: 'error' },
  );

  const removing = useChange(
    (id: string) =>
      sendChange(
        { shown: shiftIn(answer, id) },
        {
          lookUp: async () => shiftIn(await askService(FETCH_WORK_SCHEDULE, { id: schedule_id }), id),
          isDone: (present) => present === null,
          send: () =>
            client.mutate({ mutation: deleteShiftMutation, variables: { schedule_id, container_ids: [id] } }),
        },
      ),
    { after: refresh, title: 'error' },
  );

  function openForm({ day }: ScheduleGridDay, shiftData: Details, container_id: string | null) {
    if (!row) return;
    const { type, id, name } = row.emp_or_work_team;
    openAbove('ShiftFromScreen', {
      data: {
        shiftData,
        schedule_id,
        workTimings: choicesOf(answer?.schedule?.workGroup?.workTimings),
        locations: choicesOf(answer?.schedule?.workGroup?.locations),
        cost_centers: answer?.cost_centers ?? null,
        title: `${localizeFns(kinds[type])}: ${name ?? '--'}`,
        resource: `${type}-${id}`,
        container_id,
        date: day,
      },
    });
  }

  return {
    isFetching: fetching.running,
    isRemoving: removing.running,
    add: (day: ScheduleGridDay) => !fetching.running && openForm(day, null, null),

    /** Its container's id stands first in the id of a shift. */
    async open(day: ScheduleGridDay, id: string) {
      if (fetching.running) return;
      if (await fetching.run(id)) {
        openForm(day, details.current.get(id) ?? null, id.split('---')[0] ?? id);
      }
    },

    remove: removing.run,
  };
}
