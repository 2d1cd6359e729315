import { useState } from 'react';
import { client } from '../../../api/client';
import { CHANGE_SHIFT_CHECK, PUBLISH_WORK_SCHEDULE, SCHEDULE_QUERY } from '../../../api/documents/schedules';
import { askService } from '../../../components/answers/askService';
import { sendOnce } from '../../../components/answers/sendOnce';
import { useChange } from '../../../components/answers/useChange';
import { backTo } from '../../../components/navigate';
import { withoutGaps } from '../../../foundation/withoutGaps';
import { type ChangedShifts, PublishWarning } from './PublishWarning';

/** A published schedule is no longer among the drafts. */
async function findPublished(schedule_id: string) {
  const { draftSchedules } = await askService(SCHEDULE_QUERY, {});
  return withoutGaps(draftSchedules?.data).some(({ id }) => id === schedule_id) ? undefined : { schedule_id };
}

/** Publishes a drafted schedule, once the user knows whose shifts it changes. */
export function usePublishing(schedule_id: string, start: string | null | undefined) {
  const [changed, setChanged] = useState<ChangedShifts>(null);
  const [isAsking, setAsking] = useState(false);

  const checking = useChange(
    async () => setChanged((await askService(CHANGE_SHIFT_CHECK, { schedule_id })).changedShiftCheck),
    { title: 'error' },
  );

  const publishing = useChange(
    () => {
      const applyOn = { employees: changed?.employees?.id ?? [], teams: changed?.teams?.id ?? [] };
      const variables = { schedule_id, applyOn };
      return sendOnce<unknown>(
        () => client.mutate({ mutation: PUBLISH_WORK_SCHEDULE, variables }),
        () => findPublished(schedule_id),
      );
    },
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
        start={start}
        dismiss={() => setAsking(false)}
        submit={async () => {
          if (await publishing.run()) backTo('WorkSchedules');
        }}
      />
    ),
  };
}
