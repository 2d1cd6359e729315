import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GET_ASSIGNMENTS } from '@/api/documents/schedules';
import { useAnswer } from '@/components/answers/useAnswer';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { TAB_BAR_ROOM } from '@/components/frame/tabBarRoom';
import { Glyph } from '@/components/looks/Glyph';
import { openAbove } from '@/components/navigate';
import { BackButton } from '@/components/press/BackButton';
import { Button } from '@/components/press/Buttons';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';
import { AssignmentCardDetails } from './AssignmentCardDetails';
import { AssignmentDays, type AssignmentRecord } from './AssignmentDays';
import { AssignmentsFilters, allAssignments } from './AssignmentsFilters';

const toAssign = [
  PRIVILEGES.ADD_EDIT_DELETE_EMPLOYEE_ASSIGNMENTS,
  PRIVILEGES.ADD_EDIT_DELETE_ASSIGNMENTS_IN_MY_OFFICE,
  PRIVILEGES.ADD_EDIT_DELETE_ASSIGNMENTS_IN_OTHER_OFFICES,
  PRIVILEGES.ADD_EDIT_DELETE_ASSIGNMENTS_IN_MY_DEPARTMENT,
  PRIVILEGES.ADD_EDIT_DELETE_ASSIGNMENTS_IN_OTHER_DEPARTMENTS,
];

function openPreview({ id, name, __typename }: AssignmentRecord) {
  if (id) openAbove('AssignmentPreview', { id, name: name ?? '', isFlex: __typename === 'FlexAssignment' });
}

/** The assignments of a period, day by day; the way to one of them, and to a new one. */
export function AssignmentsScreen() {
  const [filter, setFilter] = useState(allAssignments);
  const assignments = useAnswer(GET_ASSIGNMENTS, filter);

  return (
    <Screen
      header={
        <MainHeader
          title="assignments"
          leftButton={<BackButton />}
          rightButton={<AssignmentsFilters filter={filter} setFilter={setFilter} />}
        />
      }
    >
      <AssignmentDays of={assignments} days={assignments.answer?.Assignments}>
        {(assignment) => (
          <AssignmentCardDetails assignment={assignment} onPress={() => openPreview(assignment)} />
        )}
      </AssignmentDays>
      <HasPrivileges reqireMain={toAssign} allowBP>
        <View style={styles.floating}>
          <Button
            title="new assignment"
            icon={<Glyph name="plus" color="#fff" />}
            onPress={() => openAbove('AssignmentFormScreen')}
          />
        </View>
      </HasPrivileges>
    </Screen>
  );
}

const styles = StyleSheet.create({
  floating: { position: 'absolute', bottom: TAB_BAR_ROOM, width: '80%', alignSelf: 'center' },
});
