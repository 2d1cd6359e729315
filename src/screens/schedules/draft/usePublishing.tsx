import { useState } from 'react';
import { client } from '@/api/client';
import { CHANGE_SHIFT_CHECK, PUBLISH_WORK_SCHEDULE, SCHEDULE_QUERY } from '@/api/documents/schedules';
import { isLost } from '@/api/errors';
import { sendChange } from '@/api/sendChange';
import { sendOnce } from '@/api/sendOnce';
import { askService } from '@/components/answers/askService';
import { useChange } from '@/components/answers/useChange';
import { attemptsOn } from '@/components/form/entries';
import { useIsInView } from '@/components/hooks/useInView';
import { backTo } from '@/components/navigate';
import type { ScheduleGridRow } from '@/foundation/scheduleGrid';
import { fetchSchedule, type Schedule, shownShifts } from '../plannedShifts';
import { forgetShiftsOf } from '../shift/shiftEntries';
import { type ChangedShifts, PublishWarning } from './PublishWarning';
import { unplannedDays } from './unplannedDays';

/** Nothing where the drafts aren't told. */
async function isDraft(schedule_id: string) {
  const { draftSchedules } = await askService(SCHEDULE_QUERY, {});
  return draftSchedules?.data?.some((draft) => draft?.id === schedule_id);
}

/** A published schedule is no longer among the drafts, and still there. Nobody can tell of one that isn't shown: it may be deleted. */
async function isPublished(schedule_id: string) {
  const isDrafted = await isDraft(schedule_id);
  if (isDrafted) return false;
  const { schedule } = await fetchSchedule(schedule_id);
  return isDrafted === false && schedule ? true : undefined;
}

interface Shown {
  schedule_id: string;
  answer: Schedule | undefined;
  rows: readonly ScheduleGridRow[];
  refresh: () => unknown;
}

/** Publishes a drafted schedule as it is shown, once the user knows whose shifts it changes. */
export function usePublishing({ schedule_id, answer, rows, refresh }: Shown) {
  const [changed, setChanged] = useState<ChangedShifts>(null);
  // What the grid showed then: it may be fetched anew behind the question.
  const [seen, setSeen] = useState<ReturnType<typeof shownShifts>>();
  const [isAsking, setAsking] = useState(false);
  const isInView = useIsInView();

  /** Leads back to the drafts whoever is refused because somebody else has published or deleted this one. */
  async function orLeave<Answer>(send: () => Promise<Answer>) {
    try {
      return await send();
    } catch (error) {
      const isGone = !isLost(error) && (await isDraft(schedule_id).catch(() => undefined)) === false;
      if (isGone && isInView()) backTo('DraftSchedulesList');
      throw error;
    }
  }

  const checking = useChange(
    async () => {
      const { changedShiftCheck } = await orLeave(() => askService(CHANGE_SHIFT_CHECK, { schedule_id }));
      setChanged(changedShiftCheck);
      setSeen(shownShifts(answer));
    },
    { title: 'error', tellsItself: true },
  );

  const publish = () =>
    sendChange(
      { shown: seen },
      {
        of: ['shifts of a draft', schedule_id],
        lookUp: async () => shownShifts(await fetchSchedule(schedule_id)),
        isDone: () => false,
        send() {
          const applyOn = { employees: changed?.employees?.id ?? [], teams: changed?.teams?.id ?? [] };
          return client.mutate({ mutation: PUBLISH_WORK_SCHEDULE, variables: { schedule_id, applyOn } });
        },
      },
    );

  // A second time it would delete what was recorded since the first one.
  const publishing = useChange(
    () =>
      sendOnce<unknown>(attemptsOn('publishing', schedule_id), {
        send: () => orLeave(publish),
        isDone: () => isPublished(schedule_id),
      }),
    { title: 'error', onOutdated: refresh },
  );

  return {
    isChecking: checking.running,
    isPublishing: publishing.running,

    async start() {
      if (await checking.run()) setAsking(true);
    },

    warning: isAsking && (
      <PublishWarning
        changed={changed}
        unplanned={unplannedDays(rows)}
        start={answer?.schedule?.start}
        dismiss={() => setAsking(false)}
        submit={async () => {
          if (!(await publishing.run())) return;
          forgetShiftsOf(schedule_id);
          backTo('WorkSchedules');
        }}
      />
    ),
  };
}
