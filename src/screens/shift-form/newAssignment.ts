import { GET_ASSIGNMENTS } from '@/api/documents/schedules';
import type { ResultOf } from '@/api/graphql';
import { askService } from '@/components/answers/askService';
import { readProfile } from '@/foundation/session';
import { withoutGaps } from '@/foundation/withoutGaps';

interface SentAssignment {
  name?: string | null;
  /** "YYYY-MM-DD" */
  from?: string | null;
  to?: string | null;
}

type Day = NonNullable<NonNullable<ResultOf<typeof GET_ASSIGNMENTS>['Assignments']>[number]>;
type Kept = NonNullable<NonNullable<Day['assignments']>[number]>;

/** Where a new assignment will stand, and how it is known there. Its first day has it: the rest of its period isn't fetched. */
export const amongAssignments = ({ name, from, to }: SentAssignment, isFlex: boolean) => ({
  async list() {
    if (!from) return [];
    const type = [isFlex ? 'flex' : 'fixed'];
    const { Assignments } = await askService(GET_ASSIGNMENTS, { from, to: from, type });
    return withoutGaps(Assignments).flatMap(({ assignments }) => withoutGaps(assignments));
  },
  isSent(kept: Kept) {
    const maker = kept.createdBy?.name;
    const isOwn = !maker || maker === readProfile()?.name;
    return isOwn && (kept.name ?? '') === (name ?? '') && kept.from === from && kept.to === to;
  },
});
