import { useState } from 'react';
import { client } from '../../../api/client';
import { CHANGE_SHIFT_CHECK, PUBLISH_WORK_SCHEDULE } from '../../../api/documents/schedules';
import { askService } from '../../../components/answers/askService';
import { useChange } from '../../../components/answers/useChange';
import { backTo } from '../../../components/navigate';
import { type ChangedShifts, PublishWarning } from './PublishWarning';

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
      return client.mutate({ mutation: PUBLISH_WORK_SCHEDULE, variables: { schedule_id, applyOn } });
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
