import { GET_ASSIGNMENTS } from '@/api/documents/schedules';
import { useAnswer } from '@/components/answers/useAnswer';
import { useSaved } from '@/components/form/entries';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useMonthlyFilter } from '@/components/lists/useMonthlyFilter';
import { openAbove } from '@/components/navigate';
import { AddBelow } from '@/components/press/AddNew';
import { BackButton } from '@/components/press/BackButton';
import { useHasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';
import { assignmentEntries } from '../form/assignmentEntries';
import { AssignmentCardDetails } from './AssignmentCardDetails';
import { AssignmentDays, type AssignmentRecord } from './AssignmentDays';
import { AssignmentsFilters } from './AssignmentsFilters';
import { everybodys, showing } from './assignmentsFilter';

const toAssign = {
  reqireMain: [
    PRIVILEGES.ADD_EDIT_DELETE_EMPLOYEE_ASSIGNMENTS,
    PRIVILEGES.ADD_EDIT_DELETE_ASSIGNMENTS_IN_MY_OFFICE,
    PRIVILEGES.ADD_EDIT_DELETE_ASSIGNMENTS_IN_OTHER_OFFICES,
    PRIVILEGES.ADD_EDIT_DELETE_ASSIGNMENTS_IN_MY_DEPARTMENT,
    PRIVILEGES.ADD_EDIT_DELETE_ASSIGNMENTS_IN_OTHER_DEPARTMENTS,
  ],
  allowBP: true,
};

function openPreview({ id, name, __typename }: AssignmentRecord) {
  if (id) openAbove('AssignmentPreview', { id, name: name ?? '', isFlex: __typename === 'FlexAssignment' });
}

/** The assignments of a period, day by day; the way to one of them, and to a new one. */
export function AssignmentsScreen() {
  const { filter, setFilter, updateFilter, turn, opening } = useMonthlyFilter(everybodys);
  useSaved(assignmentEntries, (saved) => updateFilter((present) => showing(present, saved)));

  const assignments = useAnswer(GET_ASSIGNMENTS, filter, { renews: true });
  const mayAssign = useHasPrivileges(toAssign);

  return (
    <Screen
      header={
        <MainHeader
          title="assignments"
          leftButton={<BackButton />}
          rightButton={<AssignmentsFilters filter={filter} initial={opening} setFilter={setFilter} />}
        />
      }
      buttons={
        mayAssign && <AddBelow title="new assignment" onPress={() => openAbove('AssignmentFormScreen')} />
      }
    >
      <AssignmentDays period={filter} onTurn={turn} of={assignments} days={assignments.answer?.Assignments}>
        {(assignment) => (
          <AssignmentCardDetails assignment={assignment} onPress={() => openPreview(assignment)} />
        )}
      </AssignmentDays>
    </Screen>
  );
}
