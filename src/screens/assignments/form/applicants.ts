/*
 * Narrows the loaded form options to the employees that an assignment can apply to or leave out.
 * Both functions start from the same user list and drop its gaps first. For departments,
 * excludable builds on applicants, so the kind of hours counts there too.
 */
import type { GET_ASSIGNMENT_FORM_OPTIONS_DATA } from '@/api/documents/schedules';
import type { ResultOf } from '@/api/graphql';
import { getAllChildDepartmentIdsFromMultipleDepartments } from '@/foundation/departments';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { AssignmentFormState } from './assignmentForm';

type Options = ResultOf<typeof GET_ASSIGNMENT_FORM_OPTIONS_DATA> | undefined;

/** The employees whose hours are of that kind. */
export function applicants(options: Options, isFlex: boolean) {
  // The type is lowered before it is compared, so "FLEX" matches "flex". An employee without a
  // type matches neither kind.
  const kind = isFlex ? 'flex' : 'fixed';
  return withoutGaps(options?.assignmentUsersList).filter(
    ({ work_day_type }) => work_day_type?.toLowerCase() === kind,
  );
}

type Chosen = Pick<AssignmentFormState, 'applyOn' | 'applicableIds' | 'isFlex'>;

/** The employees of the chosen departments, with all below them, or of the chosen offices. */
export function excludable(options: Options, { applyOn, applicableIds, isFlex }: Chosen) {
  if (applyOn === 'office') {
    return withoutGaps(options?.assignmentUsersList).filter(({ office }) =>
      applicableIds.includes(office?.id ?? ''),
    );
  }
  // Employees are matched by their own department, so without the departments below, people in a
  // sub-department of a chosen one would be missed.
  const departments = getAllChildDepartmentIdsFromMultipleDepartments(
    applicableIds,
    options?.assignmentDepartmentsList,
  );
  return applicants(options, isFlex).filter(({ department }) => departments.includes(department?.id ?? ''));
}
