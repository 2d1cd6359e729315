/*
 * Reads and writes day assignments, the work timings they draw on, and work schedules that go from
 * draft to published. Assignments have a normal and a flex form with separate fields and
 * mutations: normal ones refer to whole-day and half-day timings, flex ones to a work day
 * template. For schedules, the shift edits, the change check and publishing all take a
 * schedule_id, and FETCH_WORK_SCHEDULE reloads a schedule with its shifts by the same kind of id.
 * Several documents fetch option menus in the same request as the data they belong to.
 */
import { graphql } from '../graphql';
import { dayOffHolidayExceptionConfigFragment } from './fragments';

/**
 * Groups assignments by day, and one day's list can mix Assignment and FlexAssignment. Both
 * branches select __typename, so an entry can be told apart before reading normalWorkTiming or
 * flexWorkDayTemplate, of which it has just one. $from and $to are required; $type may be left
 * out, but a list passed in it can't contain null.
 */
export const GET_ASSIGNMENTS = graphql(
  `
  query getAssignments($from: String!, $to: String!, $type: [String!]) {
    Assignments(input: { from: $from, to: $to, type: $type }) {
      day
      date
      assignments {
        ... on Assignment {
          __typename
          id
          name
          from
          to
          workplace_setting
          normalWorkTiming {
            name
          }
          locations: offices {
            name
          }
          createdBy {
            name
          }
          is_holiday
        }
        ... on FlexAssignment {
          __typename
          id
          name
          from
          to
          workplace_setting
          flexWorkDayTemplate {
            name
          }
          locations: offices {
            name
          }
          createdBy {
            name
          }
          is_holiday
        }
      }
    }
  }
  `,
);

/**
 * Has the variables and day structure of GET_ASSIGNMENTS, but reads AssignmentsForEmployee and
 * returns it under myAssignments. No employee id is passed, so the server settles whose
 * assignments come back.
 */
export const fetchMyAssignmentsQuery = graphql(
  `
  query fetchMyAssignmentsQuery($from: String!, $to: String!, $type: [String!]) {
    myAssignments: AssignmentsForEmployee(
      input: { from: $from, to: $to, type: $type }
    ) {
      day
      date
      assignments {
        ... on Assignment {
          __typename
          id
          name
          workplace_setting
          normalWorkTiming {
            name
          }
          locations: offices {
            name
          }
          createdBy {
            name
          }
          is_holiday
          from
          to
        }
        ... on FlexAssignment {
          __typename
          id
          name
          workplace_setting
          flexWorkDayTemplate {
            name
          }
          locations: offices {
            name
          }
          createdBy {
            name
          }
          is_holiday
          from
          to
        }
      }
    }
  }
  `,
);

/**
 * Applicants are of mixed types: an Employee keeps id and name one level down in user, while an
 * Office or Department has them directly, so switch on __typename before reading. The whole-day
 * timing and the two half-day timings are three separate objects, and the absence settings are
 * nested in assignmentAbsenceAction.
 */
export const GET_ASSIGNMENT = graphql(
  `
  query getAssignment($id: ID!) {
    assignment(id: $id) {
      id
      from
      to
      apply_on
      assignmentApplicants {
        applicable {
          __typename
          ... on Employee {
            user {
              id
              name
            }
          }
          ... on Office {
            id
            name
          }
          ... on Department {
            id
            name
          }
        }
      }
      retain_default_work_timing
      treat_as_normal
      normalWorkTiming {
        id
        name
      }
      firstHalfWorkTiming {
        id
        name
      }
      secondHalfWorkTiming {
        id
        name
      }
      workplace_setting
      workplace_setting_signout
      workplace_setting_identical
      allow_permission
      allow_overtime
      allow_home
      employeeExcludes {
        user {
          id
          name
        }
      }
      assignmentCompensationConfigurations {
        id
        type
        quantity
        payment_factor_id
        month_year_payroll
        request {
          time_from
        }
      }
      assignmentAbsenceAction {
        penalise
        compensate
      }
      is_holiday
      cost_center {
        name
      }
    }
  }
  `,
);

/**
 * Flex version of GET_ASSIGNMENT, but not interchangeable with it. One template replaces the three
 * timings, penalise and compensate sit at the top level, and the sign-out setting is
 * workplace_setting_sign_out instead of workplace_setting_signout. Compensation requests give
 * date_from, not time_from. A form shared by both kinds has to map these differences.
 */
export const GET_FLEX_ASSIGNMENT = graphql(
  `
  query getAssignment($id: ID!) {
    flex_assignment(id: $id) {
      id
      from
      to
      apply_on
      flexAssignmentApplicants {
        applicable {
          __typename
          ... on FlexEmployee {
            user {
              id
              name
            }
          }
          ... on Office {
            id
            name
          }
          ... on Department {
            id
            name
          }
        }
      }
      retain_work_day_template
      treat_as_normal
      flexWorkDayTemplate {
        id
        name
      }
      workplace_setting
      workplace_setting_sign_out
      workplace_setting_identical
      allow_overtime
      allow_home
      employeeExcludes {
        user {
          id
          name
        }
      }
      flexAssignmentCompensationConfigurations {
        id
        type
        quantity
        payment_factor_id
        month_year_payroll
        request {
          date_from
        }
      }
      penalise
      compensate
      is_holiday
      cost_center {
        name
      }
    }
  }
  `,
);

/**
 * Users carry their department and office ids, so people can be matched to a chosen department or
 * office on the client. $allowCostCenter has no default and must be supplied; when it is false,
 * cost_centers is absent from the result, not an empty list.
 */
export const GET_ASSIGNMENT_FORM_OPTIONS_DATA = graphql(
  `
  query getAssignmentsFormOptionsData($allowCostCenter: Boolean!) {
    assignmentUsersList {
      id
      name
      work_day_type
      department {
        id
      }
      office {
        id
      }
    }
    assignmentDepartmentsList {
      id
      name
      parent_id
    }
    assignmentOfficesList {
      id
      name
      is_workplace
    }
    cost_centers: cost_centers_menu(first: 9999) @include(if: $allowCostCenter) {
      data {
        id
        name
      }
    }
  }
  `,
);

/**
 * Calls work_timings_menu twice under aliases, because type normal and type half can't share one
 * response key. Both calls pass the same date through archive, so the whole-day and half-day
 * choices stay in step; change one and the other has to follow.
 */
export const GET_WT_LISTS_FOR_ASSIGNMENT_SCREEN = graphql(
  `
  query getWTListsForAssignmentScreen($workTimingDate: Date) {
    normalWorkTimingsMenu: work_timings_menu(
      type: "normal"
      new_versions_only: true
      archive: $workTimingDate
    ) {
      id
      name
      work_hours
      sign_in_start_time
      sign_in_end_time
      sign_in_req
      weight
    }
    halfWorkTimingsMenu: work_timings_menu(
      type: "half"
      new_versions_only: true
      archive: $workTimingDate
    ) {
      id
      name
      work_hours
      sign_in_start_time
      sign_in_end_time
      sign_in_req
      weight
    }
  }
  `,
);

/**
 * Fetches the template menu alone. GET_WORK_DAY_TEMPLATES returns that menu under the same key and
 * adds workplaces and an employee's assignment templates.
 */
export const getWorkDayTemplates = graphql(
  `
  query flexWorkDayTemplateQuery {
    FlexWorkDayTemplate: flex_Work_Day_Template_Menu {
      id
      name
    }
  }
  `,
);

/**
 * One mutation serves both creating and updating. A refused save can come back as a
 * GeneralException with a message in place of the Assignment, so check __typename before using the
 * id.
 */
export const UPSERT_ASSIGNMENT = graphql(
  `
  mutation upsertAssignment($input: UpdateOrCreateAssignmentInput) {
    updateOrCreateAssignment(input: $input) {
      ... on Assignment {
        id
        name
        from
        to
        __typename
      }
      ... on GeneralException {
        message
        __typename
      }
    }
  }
  `,
);

/**
 * Laid out like UPSERT_ASSIGNMENT, with its own input type and result key. The success member is
 * FlexAssignment, so a handler that compares __typename with Assignment would miss it.
 */
export const upsertFlexAssignmentMutation = graphql(
  `
  mutation upsertFlexAssignment($input: UpdateOrCreateFlexAssignmentInput) {
    updateOrCreateFlexAssignment(input: $input) {
      ... on FlexAssignment {
        id
        name
        from
        to
        __typename
      }
      ... on GeneralException {
        message
        __typename
      }
    }
  }
  `,
);

/**
 * A second name for the same document object, not a copy, so a change to the selection above
 * reaches users of either name.
 */
export const UPSERT_FLEX_ASSIGNMNET = upsertFlexAssignmentMutation;

/**
 * $workTimingDate affects only the timings and $user_id only the assignment templates. Timings are
 * reshaped into value and label pairs, while workplaces and templates keep id and name. In a
 * template the additional workplaces are aliased from workPlacesIn and workPlacesOut and have no
 * subfields, whereas in alternativeWorkTimings fields of those names are objects with an id, so
 * the two need different reading code.
 */
export const workTimingsQuery = graphql(
  `
  query workTimings($workTimingDate: Date, $user_id: ID) {
    normal_work_timings_menu: work_timings_menu(
      new_versions_only: true
      type: "normal"
      archive: $workTimingDate
    ) {
      value: id
      label: name
    }
    workPlaces: companyOfficesMenu {
      id
      name
    }
    getAvailableAssignementsTemplates(employeeId: $user_id) {
      id
      name
      normalWorkTiming {
        id
        name
      }
      firstHalfWorkTiming {
        id
        name
      }
      secondHalfWorkTiming {
        id
        name
      }
      workplace_setting
      workplace_setting_signout
      workplace_setting_identical
      additional_work_places: workPlacesIn
      additional_work_places_signout: workPlacesOut
      space_id
      alternativeWorkTimings {
        work_timing {
          id
          name
        }
        workplace_setting
        workplace_setting_identical
        workplace_setting_sign_out
        office_id
        workPlacesIn {
          id
        }
        workPlacesOut {
          id
        }
      }
    }
  }
  `,
);

/**
 * Flex counterpart of workTimingsQuery. $employeeId narrows only the assignment templates, which
 * are also limited by onlyActive: true; the template menu and workplaces don't depend on it. These
 * templates have a single flexWorkDayTemplate and select no alternative timings.
 */
export const GET_WORK_DAY_TEMPLATES = graphql(
  `
  query flexWorkDayTemplateQuery($employeeId: ID) {
    FlexWorkDayTemplate: flex_Work_Day_Template_Menu {
      id
      name
    }
    workPlaces: companyOfficesMenu {
      id
      name
    }
    getAvailableFlexAssignementsTemplates(
      employeeId: $employeeId
      onlyActive: true
    ) {
      id
      name
      flexWorkDayTemplate {
        id
        name
      }
      workplace_setting
      workplace_setting_signout
      workplace_setting_identical
      additional_work_places: workPlacesIn
      additional_work_places_signout: workPlacesOut
      space_id
    }
  }
  `,
);

/** What may be worked on a day: whole days and halves. */
export const getWorkTimings = graphql(`
  query getWorkTimings($workTimingDate: Date) {
    normal_work_timings_menu: work_timings_menu(
      new_versions_only: true
      type: "normal"
      archive: $workTimingDate
    ) {
      id
      name
      weight
      updated_at
      created_at
      sign_in_start_time
      sign_in_end_time
      work_hours
    }
    half_work_timings_menu: work_timings_menu(
      new_versions_only: true
      type: "half"
      archive: $workTimingDate
    ) {
      id
      name
      updated_at
      created_at
      sign_in_start_time
      sign_in_end_time
      work_hours
    }
  }
`);

/**
 * The menu is paginated, so its rows sit under data and 9999 is the upper limit on how many one
 * call asks for.
 */
export const GET_COST_CENTERS_OPTIONS = graphql(
  `
  query getCostCentersOptions {
    cost_centers: cost_centers_menu(first: 9999) {
      data {
        id
        name
      }
    }
  }
  `,
);

/**
 * With $isOffice true, all fields but cost_centers are skipped and the response has that one key;
 * with false it has all six. Treat the skipped ones as absent, not as empty lists. Each team
 * carries its workGroup id, so teams can be narrowed to a chosen group on the client.
 */
export const workScheduleOptions = graphql(
  `
  query attendanceTypeConfigOptions($isOffice: Boolean!) {
    workGroups: work_groups_menu @skip(if: $isOffice) {
      id
      name
    }
    workTeams(first: 999, menu: true, input: {}) @skip(if: $isOffice) {
      data {
        id
        name
        workGroup {
          id
        }
      }
    }
    offices: companyOfficesMenu @skip(if: $isOffice) {
      id
      name
    }
    normal_work_timings: work_timings_menu(
      new_versions_only: true
      type: "normal"
    ) @skip(if: $isOffice) {
      id
      name
    }
    half_work_timings: work_timings_menu(new_versions_only: true, type: "half")
      @skip(if: $isOffice) {
      id
      name
    }
    cost_centers: cost_centers_menu(first: 9999) {
      data {
        id
        name
      }
    }
  }
  `,
);

/**
 * Drafts come as bare ids, up to 999, which is enough to count them or see whether there are any.
 * GET_FIXED_SCHEDULE_DRAFTS supplies their details page by page.
 */
export const SCHEDULE_QUERY = graphql(
  `
  query scheduleQuery {
    employees: employees_i_manage(input: { status: ["Active"] }) {
      id
      name
      work_day_type
      emp_code
    }
    draftSchedules(first: 999) {
      data {
        id
      }
    }
  }
  `,
);

/**
 * Leaving $page_flag out sends "calendar", but an explicit null isn't replaced by that default.
 * Result rows are flat: names, counts and shift data are leaf fields on the row, with no nested
 * objects to follow.
 */
export const GET_CALENDAR_DATA = graphql(
  `
  query calendarQuery($input: calendarInput, $page_flag: String = "calendar") {
    calendar(input: $input, page_flag: $page_flag) {
      results {
        id
        name
        schedule_type
        resource
        user_id
        user_name
        user_position
        sign_in_req
        weekend
        schedule_detail_employee_id
        start
        user_count
        work_timing_names
        location_name
        shift_users
        shift_teams
        sign_in_data
        request_data
        alternative_normal_work_timing_names
        cost_center_name
      }
    }
  }
  `,
);

/**
 * Returns work groups, their teams and the teams' employees as a tree. Employees outside a team
 * come in a separate list on each group, so covering a whole group means reading both lists.
 * $start_date is required and selects the groups, while $authId goes to the two nested fields.
 */
export const FETCH_SCHEDULE_WORK_GROUPS = graphql(
  `
  query fetchScheduleWorkGroups($start_date: Date!, $authId: ID) {
    work_groups_menu: work_groups_menu_for_plan_schedule(
      start_date: $start_date
    ) {
      id
      name
      WorkTeams: workTeamsForSchedule(user_id: $authId) {
        id
        name
        work_group_id
        employees {
          user {
            id
            name
            emp_code
          }
        }
      }
      employeesNotInTeams: employeesNotInTeamsForSchedule(user_id: $authId) {
        user {
          id
          name
          user_type
          emp_code
        }
      }
    }
  }
  `,
);

/**
 * Returns the saved schedule with its draft fields, so the caller can go on from the server's
 * state. The id in the result identifies the schedule for later shift edits and publishing. The
 * locations of the work group are its spaces under another name.
 */
export const EXPORT_UPSERT_SCHECULE = graphql(
  `
  mutation upsertWorkSchedule($input: ScheduleInput) {
    upsert_schedule(input: $input) {
      id
      work_group_id
      start
      end
      week_start_day
      schedule_days
      is_draft
      break_into
      draft_date
      draft_employees
      workGroup {
        id
        name
        locations: spaces {
          id
          name
        }
      }
      employees {
        id
        name
        user_type
      }
      teams {
        id
        name
      }
    }
  }
  `,
);

/**
 * Loads an editing screen's worth of data in one request. $id feeds both schedule and
 * schedule_shifts, so the two describe the same schedule and must keep sharing that variable.
 * Shifts arrive flat; their work_timing_id and location_id, an alias of space_id, can be looked up
 * in the workTimings and locations lists under workGroup. $authId affects only limitedWorkTimings,
 * and so which timings are there to look up.
 */
export const FETCH_WORK_SCHEDULE = graphql(
  `
  query fetchWorkSchedule($id: ID!, $authId: ID) {
    schedule(id: $id) {
      id
      employees {
        id
        name
        user_type
        emp_code
      }
      teams {
        id
        name
        work_group_id
      }
      workGroup {
        id
        name
        locations: spaces {
          id
          name
        }
        workTimings: limitedWorkTimings(user_id: $authId) {
          id
          name
        }
      }
      repeat
      draft_date
      draft_employees
      break_into
      schedule_days
      blockedDates {
        resource
        start
        end
        allDay
      }
      scheduledEmployeesAndTeams {
        user_id
        work_team_id
      }
      start
    }
    cost_centers: cost_centers_menu(first: 9999) {
      data {
        id
        name
      }
    }
    schedule_shifts(id: $id) {
      id
      start
      end
      day_off
      schedule_detail_id
      work_timing_id
      location_id: space_id
      user
      team
      resource
      calendar_date
      title
      user_count
      work_timing_name
      location_name
      shift_users
      shift_teams
    }
  }
  `,
);

/**
 * A day can refer to a WorkTiming or to first-half and second-half timings, and each
 * alternativeTiming repeats those three, with ids beside the objects. The sign-out setting is
 * workplace_setting_signout on the entry but workplace_setting_sign_out inside alternativeTiming.
 * The exceptionConfig spread needs its fragment in the second argument. $id is declared String,
 * not ID.
 */
export const FETCH_SCHEDULE_SHIFT_DETAILS = graphql(
  `
  query fetchShiftEmployee($id: String!) {
    ScheduleDetail(id: $id) {
      id
      weight
      day_off
      day_order
      start
      end
      draft_date
      workPlacesIn {
        id
        name
      }
      workPlacesOut {
        id
        name
      }
      workplace_setting
      workplace_setting_signout
      workplace_setting_identical
      employees {
        user {
          id
          name
          user_type
        }
      }
      WorkTiming {
        id
        name
      }
      FirstHalfWorkTiming {
        id
        name
      }
      SecondHalfWorkTiming {
        id
        name
      }
      allow_half_day
      shift_work_teams {
        id
        name
        work_group_id
        user_type
        schedule_detail_employee_id
      }
      location: space {
        id
        name
      }
      alternativeTiming {
        work_timing {
          id
          name
        }
        work_timing_id
        work_timing_first_half {
          id
          name
        }
        first_half_work_timing_id
        work_timing_second_half {
          id
          name
        }
        second_half_work_timing_id
        weight
        cost_center {
          id
        }
        workplace_setting
        workplace_setting_identical
        workplace_setting_sign_out
        office_id
        workPlacesIn {
          id
          name
        }
        workPlacesOut {
          id
          name
        }
      }
      cost_center {
        id
      }
      dayOffExceptionConfig {
        ...exceptionConfig
      }
    }
  }
  `,
  [dayOffHolidayExceptionConfigFragment],
);

/**
 * Callers pass two variables side by side, and the document wraps them into one input object. The
 * returned keys match those of the schedule_shifts rows in FETCH_WORK_SCHEDULE, location_id
 * included, so the result can be merged into a loaded list. calendar_date, user_count and the
 * timing and location names aren't among them.
 */
export const UPSERT_SHIFT_BY_EMPLOYEE = graphql(
  `
  mutation upsertShiftByEmployee(
    $schedule_id: ID
    $shift_employee: ShiftEmployee
  ) {
    upsert_shift_by_employee(
      input: { schedule_id: $schedule_id, shift_employee: $shift_employee }
    ) {
      start
      end
      day_off
      schedule_detail_id
      title
      work_timing_id
      id
      user
      team
      resource
      location_id: space_id
    }
  }
  `,
);

/**
 * Takes a list of container ids, so several shifts can go in one call. The returned id and
 * schedule_detail_id can be matched against rows already loaded.
 */
export const deleteShiftMutation = graphql(
  `
  mutation deleteShift($schedule_id: ID, $container_ids: [ID]) {
    delete_shift(
      input: { schedule_id: $schedule_id, container_ids: $container_ids }
    ) {
      id
      schedule_detail_id
    }
  }
  `,
);

/**
 * Asks which employees and teams the server reports for a schedule's changed shifts.
 * PUBLISH_WORK_SCHEDULE doesn't run this check, so a caller that wants the answer before
 * publishing has to query it first.
 */
export const CHANGE_SHIFT_CHECK = graphql(
  `
  query changedShiftCheckQuery($schedule_id: ID) {
    changedShiftCheck(schedule_id: $schedule_id) {
      employees {
        id
        name
      }
      teams {
        id
        name
      }
    }
  }
  `,
);

/**
 * Selects the fields of the schedule upsert except user types and locations, and adds blockedDates
 * and repeat. When updating a held schedule from this result, keep the parts it doesn't return.
 * $applyOn may be left out.
 */
export const PUBLISH_WORK_SCHEDULE = graphql(
  `
  mutation publishWorkSchedule($schedule_id: ID, $applyOn: applyOnInput) {
    publish_schedule(schedule_id: $schedule_id, apply_on: $applyOn) {
      id
      work_group_id
      start
      end
      week_start_day
      schedule_days
      is_draft
      break_into
      draft_date
      draft_employees
      workGroup {
        id
        name
      }
      employees {
        id
        name
      }
      teams {
        id
        name
      }
      blockedDates {
        resource
        start
        end
        allDay
      }
      repeat
    }
  }
  `,
);

/**
 * Pages through drafts eight at a time, so page 2 starts at the ninth. Passing false for
 * $includeWorkGroups while turning pages saves fetching the group menu again, but workGroups is
 * then absent, so the caller must keep its earlier list. Without $workGroupId no group filter is
 * sent.
 */
export const GET_FIXED_SCHEDULE_DRAFTS = graphql(
  `
  query draftSchedulesQuery(
    $page: Int
    $workGroupId: ID
    $includeWorkGroups: Boolean!
  ) {
    workGroups: work_groups_menu @include(if: $includeWorkGroups) {
      id
      name
    }
    draftSchedules(first: 8, page: $page, workGroupId: $workGroupId) {
      data {
        id
        work_group_id
        updated_at
        schedule_days
        start
        repeat
        workGroup {
          name
        }
      }
      paginatorInfo {
        lastItem
        total
        perPage
        currentPage
        hasMorePages
        firstItem
        lastPage
      }
    }
  }
  `,
);

/**
 * A FlexRequest has its id at the top level, while a FlexEditAttendance holds it inside
 * flex_request. The document doesn't select __typename, so the outcome shows in which fields are
 * present: message belongs to the two exceptions.
 */
export const acceptFlexChangeShiftRequestMutation = graphql(
  `
  mutation accept_flex_change_shift_request(
    $input: AcceptFlexRequestChangeShiftInput
    $files: [Face]
  ) {
    accept_change_shift_request: accept_flex_change_shift_request(
      input: $input
      files: $files
    ) {
      ... on FlexRequest {
        id
        type
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
      ... on FlexEditAttendance {
        flex_request {
          id
          type
        }
      }
    }
  }
  `,
);
