/*
 * Decides which of two questions the board asks and gives its answer in one shape. Privileges and
 * the user's wish settle on one's own tasks or all of them, and the tasks, loading state, error
 * and `refresh` are then taken from that same answer. Filters go along with either question,
 * though one's own tasks are asked for without employees.
 */
import { GET_MY_TASKS, GET_TASKS } from '@/api/documents/workplace-services';
import { useAnswer } from '@/components/answers/useAnswer';
import { PRIVILEGES, passesGate } from '@/foundation/privileges';
import { withoutGaps } from '@/foundation/withoutGaps';
import { useAppSelector } from '@/state/hooks';
import { amongOwnTasks, type TaskFilters } from './taskFilters';

/** All tasks or the user's own: where both may be seen, `wantsOwn` chooses. */
export function useTasks(filters: TaskFilters, wantsOwn: boolean) {
  const profile = useAppSelector(({ auth }) => auth.userProfile);
  const seesAll = passesGate(profile, { reqireMain: [PRIVILEGES.VIEW_TASKS], allowBP: true });
  const seesOwn = passesGate(profile, { reqireMain: [PRIVILEGES.VIEW_MY_TASKS] });
  // Who may see both gets what `wantsOwn` says; who may see only their own gets these whatever it
  // says. With neither privilege this is false.
  const listsOwn = seesOwn && (wantsOwn || !seesAll);

  // Both hooks run on each render, as hooks must; null stands for the question that is not to be
  // asked, and without privileges both are null.
  const all = useAnswer(GET_TASKS, seesAll && !listsOwn ? { input: filters } : null, { renews: true });
  const own = useAnswer(
    GET_MY_TASKS,
    listsOwn ? { user_id: profile.id, input: amongOwnTasks(filters) } : null,
    { renews: true },
  );
  const listed = listsOwn ? own : all;

  return {
    tasks: withoutGaps(listsOwn ? own.answer?.myTasks : all.answer?.tasks?.data),
    /** There is something to draw, if only that there are none. */
    isKnown: listed.answer !== undefined || !(seesAll || seesOwn),
    loading: listed.loading,
    error: listed.error,
    askedAt: listed.askedAt,
    refresh: listed.refresh,
    canChoose: seesAll && seesOwn,
  };
}
