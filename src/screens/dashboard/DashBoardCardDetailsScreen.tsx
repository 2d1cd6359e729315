import type { TypedDocumentNode } from '@apollo/client';
import type { DocumentNode } from 'graphql';
import { dashboardUsersQuery } from '@/api/documents/employees';
import type { ResultOf } from '@/api/graphql';
import { BackButton } from '@/components/BackButton';
import { Card } from '@/components/Card';
import { EmployeeRow } from '@/components/EmployeeRow';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { MainHeader } from '@/components/MainHeader';
import { openAbove } from '@/components/navigate';
import { Screen } from '@/components/Screen';
import { sharedStyles } from '@/components/styles';
import type { DashboardRoutes, ScreenProps } from '@/navigation/routes';

type Behind = DashboardRoutes['DashBoardCardDetailsScreen'];

interface Asked {
  input: Behind['filters'] & Behind['input'];
  page?: number;
}

// These lists name a single status, which the service reads as a list of one.
const untyped: DocumentNode = dashboardUsersQuery;
const employeesBehind: TypedDocumentNode<ResultOf<typeof dashboardUsersQuery>, Asked> = untyped;

/** The employees behind one of the day's numbers. */
export function DashBoardCardDetailsScreen({ route }: ScreenProps<Behind>) {
  const { filters, input } = route.params;
  const employees = usePagedList(employeesBehind, (answer) => answer.users, {
    input: { ...filters, ...input },
  });

  return (
    <Screen header={<MainHeader title={input.status} leftButton={<BackButton />} />}>
      <PagedList
        list={employees}
        contentStyle={sharedStyles.pt10}
        renderItem={({ item: { img_path, ...employee } }) => {
          const { id } = employee;
          const path = employee.profile_picture?.path ?? img_path;
          const person = { ...employee, profile_picture: { path } };
          return (
            <Card>
              <EmployeeRow
                employee={person}
                from_home={employee.from_home}
                onPress={id ? () => openAbove('EmpProfile', { ...person, isEmp: true, id }) : undefined}
              />
            </Card>
          );
        }}
      />
    </Screen>
  );
}
