/*
 * Lets the grid of a draft schedule add, open and remove shifts of the row that is shown. Adding
 * and opening both end in openForm, which hands the shift screen its choices from the schedule
 * already loaded. Opening first asks the service for the shift's details, which reach the form
 * through the details ref. Removing goes through sendChange, which gets the shift as shown, a way
 * to look it up again and the mutation to send.
 */
import { useRef } from 'react';
import { client } from '@/api/client';
import { deleteShiftMutation, FETCH_SCHEDULE_SHIFT_DETAILS } from '@/api/documents/schedules';
import { readFound } from '@/api/lookInLists';
import { sendChange } from '@/api/sendChange';
import { askService } from '@/components/answers/askService';
import { useChange } from '@/components/answers/useChange';
import { useIsSaving } from '@/components/form/entries';
import { openAbove } from '@/components/navigate';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import type { ScheduleGridDay, ScheduleGridRow } from '@/foundation/scheduleGrid';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { ShiftFormParams } from '@/navigation/routes';
import { containerOf, lookUpShift, type Schedule, shownShift } from '../plannedShifts';
import { shiftEntries } from '../shift/shiftEntries';

type Details = ShiftFormParams['data']['shiftData'];

const kinds = { team: textKey('team'), emp: textKey('employee') };

/**
 * An entry without an id is dropped, as it could not be chosen, while one without a name stays: {
 * id: '4', name: null } is kept, { id: null, name: 'A' } is not.
 */
const choicesOf = (list: readonly ({ id: string | null; name: string | null } | null)[] | null | undefined) =>
  withoutGaps(list).flatMap(({ id, name }) => (id ? [{ id, name }] : []));

interface Shown {
  schedule_id: string;
  answer: Schedule | undefined;
  row: ScheduleGridRow | undefined;
  refresh: () => unknown;
}

/** What can be done with the shifts of the employee or team that is shown. */
export function useShifts({ schedule_id, answer, row, refresh }: Shown) {
  const isSaving = useIsSaving(shiftEntries);
  // By the shift's id: two that are pressed at once must not get each other's.
  const details = useRef(new Map<string, Details>());

  const fetching = useChange(
    async (id: string) => {
      details.current.set(id, await askService(FETCH_SCHEDULE_SHIFT_DETAILS, { id }));
    },
    { title: 'error', tellsItself: true },
  );

  const removing = useChange(
    (id: string) => {
      shiftEntries.forget(id);
      const shift = withoutGaps(answer?.schedule_shifts).find((one) => one.id === id);
      return sendChange(
        { shown: shift && shownShift(shift) },
        {
          of: ['planned shift', id],
          lookUp: () => readFound(lookUpShift(schedule_id, id), shownShift),
          // False for whatever is read, so no values of a shift count as proof that it was
          // removed.
          isDone: () => false,
          removes: true,
          send: () =>
            client.mutate({ mutation: deleteShiftMutation, variables: { schedule_id, container_ids: [id] } }),
        },
      );
    },
    { after: refresh, title: 'error' },
  );

  function openForm({ day, shifts }: ScheduleGridDay, shift_id: string | null, shiftData: Details) {
    // Without a row there is nobody to plan for, so no form opens.
    if (!row) return;
    const { type, id, name } = row.emp_or_work_team;
    // The resource joins type and id, as "emp-12", so a team and an employee with the same number
    // stay apart. For a new shift shift_id is null, and containerOf then gives null for the
    // container too.
    openAbove('ShiftFromScreen', {
      data: {
        shiftData,
        schedule_id,
        workTimings: choicesOf(answer?.schedule?.workGroup?.workTimings),
        locations: choicesOf(answer?.schedule?.workGroup?.locations),
        cost_centers: answer?.cost_centers ?? null,
        title: `${localizeFns(kinds[type])}: ${name ?? '--'}`,
        resource: `${type}-${id}`,
        shift_id,
        container_id: containerOf(shift_id),
        shifts,
        date: day,
      },
    });
  }

  return {
    isFetching: fetching.running,
    isRemoving: removing.running,
    isSaving,
    // Ignored while details are being fetched, or the form of the pressed shift would open on top
    // of the new one.
    add: (day: ScheduleGridDay) => !fetching.running && openForm(day, null, null),

    async open(day: ScheduleGridDay, id: string) {
      if (fetching.running) return;
      // The form opens only after a fetch that succeeded, and reads the details under the id by
      // which that fetch stored them.
      if (await fetching.run(id)) openForm(day, id, details.current.get(id) ?? null);
    },

    remove: removing.run,
  };
}
