import { graphql } from '@/api/graphql';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { sharedStyles } from '@/components/looks/styles';
import { SignInLog } from './SignInLog';

const attendanceLogQuery = graphql(
  `
  query Users_sign_in_outs_by_role(
    $first: Int!
    $input: SignInOutFilterInput
    $page: Int
  ) {
    users_sign_in_outs_by_role(first: $first, input: $input, page: $page) {
      data {
        __typename
        ... on Sign_in_out {
          id
          hasBioTimeLogs
          date
          employee {
            id
            name
          }
          sign_in_time
          sign_out_time
          status
          from_home
          day_type
          day_sub_type
          working_status
          penalties {
            id
            penalty_reason
          }
          work_timing {
            id
            name
          }
          exception {
            id
          }
          canEdit
          scheduleDetailEmployee {
            id
            schedule_detail_id
          }
          work_timing_id
        }
        ... on BioTimeLog {
          id
          hasMultipleBioTimeLogs
          signable_id
          signable_type
          work_timing_id
          serial_number
          punch_time
          punch_id
          status
          date
          type
          location {
            id
            name
          }
        }
      }
      paginatorInfo {
        hasMorePages
        currentPage
      }
    }
  }
  `,
);

/** All that the user may see, with the punches of fingerprint devices among the sign-ins. */
const everything = {
  emp_id: null,
  name: null,
  status: null,
  office_id: null,
  department_id: null,
  work_timing_id: null,
  date_range: { from: null, to: null },
  showBiotimeLogsWithSignIns: true,
};

/** The attendance of all employees, newest first. */
export function HistoryLogsScreen() {
  const log = usePagedList(attendanceLogQuery, (answer) => answer.users_sign_in_outs_by_role, {
    first: 15,
    input: everything,
  });

  return (
    <Screen header={<MainHeader title="history" />}>
      <PagedList
        list={log}
        contentStyle={sharedStyles.pt10}
        renderItem={({ item }) => <SignInLog {...item} />}
      />
    </Screen>
  );
}
