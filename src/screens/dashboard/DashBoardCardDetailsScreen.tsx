import type { TypedDocumentNode } from '@apollo/client';
import type { DocumentNode } from 'graphql';
import { dashboardUsersQuery } from '@/api/documents/employees';
import type { ResultOf } from '@/api/graphql';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { Card } from '@/components/looks/Card';
import { sharedStyles } from '@/components/looks/styles';
import { openAbove } from '@/components/navigate';
import { EmployeeRow } from '@/components/people/EmployeeRow';
import { BackButton } from '@/components/press/BackButton';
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
