import { useState } from 'react';
import { fetchMyAssignmentsQuery } from '../../../api/documents/schedules';
import { useAnswer } from '../../../components/answers/useAnswer';
import { BackButton } from '../../../components/BackButton';
import { FromToFilters } from '../../../components/dates/DateFilters';
import { FilterSheet } from '../../../components/FilterSheet';
import { MainHeader } from '../../../components/MainHeader';
import { Screen } from '../../../components/Screen';
import { useAppSelector } from '../../../state/hooks';
import { AssignmentCardDetails } from './AssignmentCardDetails';
import { AssignmentDays } from './AssignmentDays';
import { thisMonth } from './period';

/** The assignments that apply to the user. */
export function MyAssignmentsScreen() {
  const [period, setPeriod] = useState(thisMonth);
  const isFlexible = useAppSelector(({ auth }) => auth.userProfile.work_day_type === 'Flex');
  const assignments = useAnswer(fetchMyAssignmentsQuery, {
    ...period,
    type: [isFlexible ? 'flex' : 'fixed'],
  });

  return (
    <Screen
      header={
        <MainHeader
          title="my assignments"
          leftButton={<BackButton />}
          rightButton={
            <FilterSheet values={period} initial={thisMonth()} onApply={setPeriod}>
              {({ from, to }, change) => <FromToFilters fromDate={from} toDate={to} onConfirm={change} />}
            </FilterSheet>
          }
        />
      }
    >
      <AssignmentDays of={assignments} days={assignments.answer?.myAssignments}>
        {(assignment) => <AssignmentCardDetails assignment={assignment} />}
      </AssignmentDays>
    </Screen>
  );
}
