import { fetchMyAssignmentsQuery } from '@/api/documents/schedules';
import { useAnswer } from '@/components/answers/useAnswer';
import { PeriodFilter } from '@/components/dates/PeriodFilter';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useMonthlyFilter } from '@/components/lists/useMonthlyFilter';
import { BackButton } from '@/components/press/BackButton';
import { useAppSelector } from '@/state/hooks';
import { isFlexible } from '@/state/profileFacts';
import { AssignmentCardDetails } from './AssignmentCardDetails';
import { AssignmentDays } from './AssignmentDays';

/** The assignments that apply to the user. */
export function MyAssignmentsScreen() {
  const { filter: period, setFilter: setPeriod, turn, opening } = useMonthlyFilter((month) => month);
  const isFlex = useAppSelector(({ auth }) => isFlexible(auth.userProfile));
  const asked = { ...period, type: [isFlex ? 'flex' : 'fixed'] };
  const assignments = useAnswer(fetchMyAssignmentsQuery, asked, { renews: true });

  return (
    <Screen
      header={
        <MainHeader
          title="my assignments"
          leftButton={<BackButton />}
          rightButton={<PeriodFilter period={period} opening={opening} onApply={setPeriod} />}
        />
      }
    >
      <AssignmentDays period={period} onTurn={turn} of={assignments} days={assignments.answer?.myAssignments}>
        {(assignment) => <AssignmentCardDetails assignment={assignment} />}
      </AssignmentDays>
    </Screen>
  );
}
