import { graphql } from '../graphql';

export const allEmployeesQuery = graphql(
  `
  query fetchAllEmployees(
    $page: Int
    $working_status: [String]
    $department: ID
    $managed: Boolean
    $page_flag: String
    $date: String
    $employee_id: ID
    $on_assignment: Boolean
    $work_timing_id: ID
    $position_id: ID
    $office_id: ID
    $name: String
    $directManaged: Boolean
  ) {
    users: users_by_role(
      first: 20
      page: $page
      input: {
        working_status: $working_status
        status: ["Active"]
        department_id: $department
        managed: $managed
        employee_id: $employee_id
        on_assignment: $on_assignment
        date: $date
        work_timing_id: $work_timing_id
        position_id: $position_id
        office_id: $office_id
        name: $name
        directManaged: $directManaged
      }
    ) {
      data {
        id
        name
        from_home
        on_break
        sign_in_time
        sign_out_time
        working_status
        user_type
        active
        work_day_type
        attendance_profile {
          activeWorkTiming {
            sign_in_req
          }
        }
        department {
          name
        }
        position {
          name
        }
        profile_picture {
          path
        }
        face {
          id
          path
        }
        emp_multiple_sign_ins: card_details(date: $date) {
          sign_in_time
          sign_out_time
          sign_in_location_name
          sign_out_location_name
          status
          from_home
          from_field
          work_timing_name
          sign_in_id
          work_timing_id
          exception_id
          sign_in_req
          request_status_name
          applicable_type_configuration
          applicable_type_config_id
          sign_in_start_datetime
          sign_in_end_datetime
          sign_in_lat
          sign_in_lng
          sign_out_lat
          sign_out_lng
          sign_in_face_path
          sign_out_face_path
        }
      }
      pagination: paginatorInfo {
        currentPage
        hasMorePages
        total
      }
    }
    usersStatus: t_attendance(
      office_id: null
      page_flag: $page_flag
      department_id: $department
    ) {
      All: all
      Present: present
      Late: late
      Absent: absent
      not_signed_in_yet
      Leave: leave
      dayoff: weekend_holidays
    }
  }
  `,
);

export const AllEmployeesFilterOptionsQuery = graphql(
  `
  query fetchAllEmployeesFilterOptions {
    usersOptions: usersMenu(page_flag: "employees_list") {
      id
      name
      emp_code
    }
    positions: companyPositionsMenu {
      id
      name
    }
    workTimings: work_timings_menu(new_versions_only: true) {
      id
      name
    }
    departments: companyDepartmentsMenu {
      id
      name
      parent_id
    }
    offices: companyOfficesMenu {
      id
      name
    }
  }
  `,
);

export const managedEmployeesQuery = graphql(
  `
  query fetchManagedEmployees($page: Int, $working_status: [String]) {
    users(
      first: 20
      page: $page
      input: { working_status: $working_status, status: ["Active"] }
    ) {
      data {
        id
        name
        from_home
        on_break
        sign_in_time
        sign_out_time
        working_status
        department {
          name
        }
        position {
          name
        }
        profile_picture {
          path
        }
      }
      pagination: paginatorInfo {
        currentPage
        hasMorePages
        total
      }
    }
    usersStatus: t_attendance(office_id: null, page_flag: "managaed_only") {
      All: all
      Present: present
      Late: late
      Absent: absent
      Leave: leave
    }
  }
  `,
);

export const fetchEmployeeDirectoryGql = graphql(
  `
  query fetchEmployeeDirectory(
    $page: Int
    $available: Boolean
    $managed: Boolean
    $department_id: ID
  ) {
    employees_directory(
      first: 15
      page: $page
      input: {
        available: $available
        managed: $managed
        department_id: $department_id
      }
    ) {
      pagination: paginatorInfo {
        currentPage
        hasMorePages
        total
      }
      data {
        id
        name
        img_path: profile_picture {
          path
          id
        }
        from_home
        working_status
        department {
          id
          name
        }
        position {
          id
          name
        }
        phone
        email
        on_break
        watched_by {
          id
        }
      }
    }
    departments: companyDepartmentsMenu {
      id
      name
      parent_id
    }
  }
  `,
);

export const globalSearchQuery = graphql(
  `
  query fetchUsers($input: UserFilterInput) {
    employees: users_by_role(first: 25, page: 1, input: $input) {
      data {
        id
        name
        department {
          name
        }
        position {
          name
        }
        profile_picture {
          path
        }
        office {
          id
          name
        }
      }
    }
  }
  `,
);

export const GET_EMPLOYEES = graphql(
  `
  query getEmployees {
    usersMenu(page_flag: "employees_list", status: ["Active"]) {
      id
      value: name
      emp_code
      work_day_type
    }
  }
  `,
);

export const usersFilterData = graphql(
  `
  query usersFilterDta {
    extraUsersFilter: usersMenu(page_flag: "adjustments_bonuses_deductions") {
      id
      name
      emp_code
    }
  }
  `,
);

export const fetchEmployeeProfile = graphql(
  `
  query fetchEmployeeProfile($id: ID, $date: String) {
    employee(id: $id) {
      ... on Employee {
        relevantAttendanceTypeConfiguration(date: $date) {
          workRemotelySettings {
            can_work_home
          }
        }
      }
    }
    availableRequests: getAllowedRequests(employeeID: $id, date: $date) {
      id
      name
    }
  }
  `,
);

export const myDashBord = graphql(
  `
  query myDashBord($month_year: String, $user_id: ID) {
    userDashboardData(month_year: $month_year, user_id: $user_id) {
      user_id
      name
      total_hours
      expected_hours
      absent_days
      remote_days
      normal_leaves
      emergency_leaves
      unpaid_leaves
      sick_leaves
      permissions_time
      permissions_balance
      accepted_overtime_hours
      penlaties_count
      used_grace_minutes
      grace_minutes_balance
    }
    profile {
      employee {
        ... on Employee {
          balance {
            remaining_annual_leaves
            remaining_emergency_leaves
            remaining_permissions
            remaining_sick_leaves
          }
          on_probation
          relevantAttendanceTypeConfiguration {
            type
            workRemotelySettings {
              can_work_home
              flexible_home
              can_ex_days
              home_days
            }
          }
          permission_leaves_break_setting {
            annualLeaveSetting {
              allowed_emergency_leaves
              allow_annual_leaves
            }
            sickLeaveSetting {
              sick_leaves
            }
            breakSetting {
              allow_break
            }
            unpaidLeaveSetting {
              unpaid_leaves
            }
            permissionSetting {
              allow_permissions
            }
          }
        }
      }
    }
  }
  `,
);

export const FLEX_USER_DASHBOARD = graphql(
  `
  query flexUserDashboardData($from: String!, $to: String!, $user_id: ID = null) {
    flexUserDashboardData(from: $from, to: $to, user_id: $user_id) {
      user_id
      name
      total_hours
      expected_hours
      absent_days: no_clockin_days
      remote_hours
      normal_leave_hours
      emergency_leave_hours
      unpaid_leave_hours
      sick_leave_hours
      accepted_overtime_hours
      penlaties_count
    }
    profile {
      employee {
        ... on FlexEmployee {
          balance {
            remaining_annual_leaves
            remaining_emergency_leaves
            remaining_sick_leaves
          }
          on_probation
          permission_leaves_break_setting {
            annualLeaveSetting {
              allowed_emergency_leaves
              allow_annual_leaves
            }
            sickLeaveSetting {
              sick_leaves
            }
            breakSetting {
              allow_break
            }
            unpaidLeaveSetting {
              unpaid_leaves
            }
            permissionSetting {
              allow_permissions
            }
          }
        }
      }
    }
  }
  `,
);

export const getDashboardWidgetsQuery = graphql(
  `
  query getDashboardWidgets($office_id: ID = null, $department_id: ID = null) {
    t_attendance(office_id: $office_id, department_id: $department_id) {
      all
      present
      late
      absent
      leave
      not_signed_in_yet
      weekend: weekend_holidays
    }
    usersRequestsCount {
      count
      request_type
      request_type_id
    }
  }
  `,
);

export const getOfficesAndDepatmentsQuery = graphql(
  `
  query getOfficesAndDepatments {
    departments: companyDepartmentsMenu {
      id
      name
      parent_id
    }
    offices: companyOfficesMenu {
      id
      value: name
    }
  }
  `,
);

export const dashboardUsersQuery = graphql(
  `
  query dashboardUsers($input: UserFilterInput, $page: Int) {
    users: users_by_role(first: 20, page: $page, input: $input) {
      data {
        id
        name
        img_path
        work_day_type
        profile_picture {
          path
          id
        }
        working_status
        from_home
        position {
          id
          name
        }
        department {
          id
          name
        }
      }
      paginatorInfo {
        hasMorePages
        total
        currentPage
      }
    }
  }
  `,
);
