import type { GET_ASSIGNMENT, GET_FLEX_ASSIGNMENT } from '@/api/documents/schedules';
import type { ResultOf } from '@/api/graphql';
import { withoutGaps } from '@/foundation/withoutGaps';

type FixedAssignment = NonNullable<ResultOf<typeof GET_ASSIGNMENT>['assignment']>;
export type FlexAssignment = NonNullable<ResultOf<typeof GET_FLEX_ASSIGNMENT>['flex_assignment']>;

type Applicant = NonNullable<
  | NonNullable<NonNullable<FixedAssignment['assignmentApplicants']>[number]>['applicable']
  | NonNullable<NonNullable<FlexAssignment['flexAssignmentApplicants']>[number]>['applicable']
>;

const named = (applicant: Applicant) => ('user' in applicant ? applicant.user : applicant);

/** To whom it applies: employees, departments or offices. */
export const getAssignmentApplicants = (
  applicants: readonly ({ applicable: Applicant | null } | null)[] | null,
) => withoutGaps(withoutGaps(applicants).map(({ applicable }) => applicable && named(applicable)));

const shared = (assignment: FixedAssignment | FlexAssignment) => ({
  from: assignment.from,
  to: assignment.to,
  excluded: withoutGaps(withoutGaps(assignment.employeeExcludes).map(({ user }) => user)),
  isHoliday: assignment.is_holiday,
  isNormal: assignment.treat_as_normal,
  costCenter: assignment.cost_center?.name,
  signIn: assignment.workplace_setting,
  isSameSignOut: Boolean(assignment.workplace_setting_identical),
  allowsOvertime: assignment.allow_overtime,
  allowsHome: assignment.allow_home,
});

/** An assignment as it is read, whatever the working hours of its employees. */
export const ofFixed = (assignment: FixedAssignment) => ({
  ...shared(assignment),
  isFlex: false,
  applicants: getAssignmentApplicants(assignment.assignmentApplicants),
  timing: assignment.normalWorkTiming,
  firstHalf: assignment.firstHalfWorkTiming?.name,
  secondHalf: assignment.secondHalfWorkTiming?.name,
  keepsShifts: Boolean(assignment.retain_default_work_timing),
  signOut: assignment.workplace_setting_signout,
  allowsPermissions: assignment.allow_permission,
  compensation: withoutGaps(assignment.assignmentCompensationConfigurations).map((entry) => ({
    ...entry,
    workDay: entry.request?.time_from,
  }))[0],
  penalises: assignment.assignmentAbsenceAction?.penalise,
  compensates: assignment.assignmentAbsenceAction?.compensate,
});

export const ofFlex = (assignment: FlexAssignment): AssignmentDetails => ({
  ...shared(assignment),
  isFlex: true,
  applicants: getAssignmentApplicants(assignment.flexAssignmentApplicants),
  timing: assignment.flexWorkDayTemplate,
  firstHalf: undefined,
  secondHalf: undefined,
  keepsShifts: Boolean(assignment.retain_work_day_template),
  signOut: assignment.workplace_setting_sign_out,
  allowsPermissions: false,
  compensation: withoutGaps(assignment.flexAssignmentCompensationConfigurations).map((entry) => ({
    ...entry,
    workDay: entry.request?.date_from,
  }))[0],
  penalises: assignment.penalise,
  compensates: assignment.compensate,
});

export type AssignmentDetails = Omit<ReturnType<typeof ofFixed>, 'isFlex' | 'compensation'> & {
  isFlex: boolean;
  compensation:
    | {
        type: string | null;
        quantity: number | null;
        payment_factor_id: string | null;
        month_year_payroll: string | null;
        workDay: string | null | undefined;
      }
    | undefined;
};
