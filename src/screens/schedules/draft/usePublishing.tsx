import { useState } from 'react';
import { client } from '@/api/client';
import {
  CHANGE_SHIFT_CHECK,
  FETCH_WORK_SCHEDULE,
  PUBLISH_WORK_SCHEDULE,
  SCHEDULE_QUERY,
} from '@/api/documents/schedules';
import { isLost } from '@/api/errors';
import type { ResultOf } from '@/api/graphql';
import { ChangedMeanwhile } from '@/api/sendChange';
import { type LastAttempt, sendOnce } from '@/api/sendOnce';
import { askService } from '@/components/answers/askService';
import { useChange } from '@/components/answers/useChange';
import { useIsInView } from '@/components/hooks/useInView';
import { backTo } from '@/components/navigate';
import { withoutGaps } from '@/foundation/withoutGaps';
import { type ChangedShifts, PublishWarning } from './PublishWarning';

async function isDraft(schedule_id: string) {
  const { draftSchedules } = await askService(SCHEDULE_QUERY, {});
  return withoutGaps(draftSchedules?.data).some(({ id }) => id === schedule_id);
}

/** A published schedule is no longer among the drafts, and still there: somebody may have deleted it. */
async function isPublished(schedule_id: string) {
  if (await isDraft(schedule_id)) return false;
  const { schedule } = await askService(FETCH_WORK_SCHEDULE, { id: schedule_id });
  return schedule?.id === schedule_id;
}

type Schedule = ResultOf<typeof FETCH_WORK_SCHEDULE>;

const textOf = (schedule: Schedule | undefined) => JSON.stringify(schedule?.schedule_shifts);

/** A team or an employee, known by the name that their shifts have for them. */
interface Resource {
  id: string;
  name: string | null;
}

/** Days off are no shifts. */
function withoutShift(schedule: Schedule | undefined, resources: readonly Resource[]) {
  const shifts = withoutGaps(schedule?.schedule_shifts).filter(({ day_off }) => !day_off);
  return resources
    .filter(({ id }) => !shifts.some(({ resource }) => resource === id))
    .map(({ name }) => name);
}

interface Shown {
  schedule_id: string;
  answer: Schedule | undefined;
  resources: readonly Resource[];
  refresh: () => unknown;
}

/** Publishes a drafted schedule as it is shown, once the user knows whose shifts it changes. */
export function usePublishing({ schedule_id, answer, resources, refresh }: Shown) {
  const [changed, setChanged] = useState<ChangedShifts>(null);
  // What the grid showed then: it may be fetched anew behind the question.
  const [seen, setSeen] = useState<string>();
  const [isAsking, setAsking] = useState(false);
  const [last] = useState<LastAttempt>(() => ({}));
  const isInView = useIsInView();

  /** Leads back to the drafts whoever is refused because somebody else has published or deleted this one. */
  async function orLeave<Answer>(send: () => Promise<Answer>) {
    try {
      return await send();
    } catch (error) {
      const isGone = !isLost(error) && !(await isDraft(schedule_id).catch(() => true));
      if (isGone && isInView()) backTo('DraftSchedulesList');
      throw error;
    }
  }

  const checking = useChange(
    async () => {
      const { changedShiftCheck } = await orLeave(() => askService(CHANGE_SHIFT_CHECK, { schedule_id }));
      setChanged(changedShiftCheck);
      setSeen(textOf(answer));
    },
    { title: 'error' },
  );

  async function publish() {
    const present = await askService(FETCH_WORK_SCHEDULE, { id: schedule_id });
    if (textOf(present) !== seen) {
      refresh();
      throw new ChangedMeanwhile();
    }
    const applyOn = { employees: changed?.employees?.id ?? [], teams: changed?.teams?.id ?? [] };
    return client.mutate({ mutation: PUBLISH_WORK_SCHEDULE, variables: { schedule_id, applyOn } });
  }

  const publishing = useChange(
    () =>
      sendOnce<unknown>(last, {
        send: () => orLeave(publish),
        isDone: () => isPublished(schedule_id),
      }),
    { title: 'error' },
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
        withoutShift={withoutShift(answer, resources)}
        start={answer?.schedule?.start}
        dismiss={() => setAsking(false)}
        submit={async () => {
          if (await publishing.run()) backTo('WorkSchedules');
        }}
      />
    ),
  };
}
