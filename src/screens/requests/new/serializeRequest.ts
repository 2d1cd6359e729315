import type { LEAVE_MUTATION } from '@/api/documents/request-creation';
import type { VariablesOf } from '@/api/graphql';
import * as types from '@/foundation/requests';
import type { RequestForm } from './requestForm';
import { type Asked, partsOf, placesOf } from './requestParts';

type LeaveVariables = VariablesOf<typeof LEAVE_MUTATION>;

type Serialise = (parts: ReturnType<typeof partsOf>, form: RequestForm) => LeaveVariables;

const customLeave: Serialise = ({ sender, custom, days, fixed }) => ({
  isCustomRequest: true,
  customRequestInput: { ...sender, ...custom, ...days, ...fixed },
});

const flexCustomLeave: Serialise = ({ sender, custom, flexDays }) => ({
  isFlexCustomRequest: true,
  flexCustomRequestInput: { ...sender, ...custom, ...flexDays },
});

const changedShift: Serialise = ({ sender, shift, templateId }, form) => ({
  isChangeShiftRequest: true,
  changeShiftRequestInput: {
    ...sender,
    ...shift,
    ...placesOf(form),
    workTimeId: form.workTimeId,
    assignment_template_id: templateId,
  },
});

const flexChangedShift: Serialise = ({ sender, shift, templateId }, form) => ({
  isFlexChangeShiftRequest: true,
  flexChangeShiftRequestInput: {
    ...sender,
    ...shift,
    ...placesOf(form),
    WorkDayTemplateId: form.workDayTemplateId,
    flex_assignment_template_id: templateId,
  },
});

const withinShifts: Partial<Record<string, Serialise>> = {
  [types.HOME]: ({ sender, remote, fixed }, { ex_day }) =>
    ex_day
      ? {
          isHomeExchangeRequest: true,
          homeExchangeRequestInput: { ...sender, ...remote, ...fixed, instead: ex_day },
        }
      : { isHomeFlexRequest: true, homeFlexRequestInput: { ...sender, ...remote, ...fixed } },
  [types.NORMAL_LEAVES]: ({ sender, days, fixed, emergency }) => ({
    isAnnualFullDayRequest: true,
    annualFullDayRequestInput: { ...sender, ...days, ...fixed, ...emergency },
  }),
  [types.UNPAID_LEAVES]: ({ sender, days, fixed }) => ({
    isUnpaidLeaveRequest: true,
    unpaidLeaveRequestInput: { ...sender, ...days, ...fixed },
  }),
  [types.SICK_LEAVES]: ({ sender, days, fixed }) => ({
    isSickLeaveRequest: true,
    sickLeaveRequestInput: { ...sender, ...days, ...fixed },
  }),
  [types.PERMISSIONS]: ({ sender, days, timed }, { date }) => ({
    isCreatePermission: true,
    createPermissionInput: { ...sender, ...days, ...timed, requestDay: date },
  }),
  [types.UNPAID_PERMISSIONS]: ({ sender, days, timed }, { date }) => ({
    isCreateUnpaidPermission: true,
    createUnpaidPermissionInput: { ...sender, ...days, ...timed, requestDay: date },
  }),
  [types.NORMAL_HALF_DAY]: ({ sender, half, timed, emergency, isForOther }) => ({
    isAnnualHalfDayRequest: true,
    annualHalfDayRequestInput: {
      ...sender,
      ...half,
      ...timed,
      ...emergency,
      // One's own names nobody.
      employeeId: isForOther ? sender.employeeId : null,
    },
  }),
  [types.UNPAID_HALF_DAY]: ({ sender, half, timed }) => ({
    isUnpaidHalfDay: true,
    unpaidHalfDayInput: { ...sender, ...half, ...timed },
  }),
  [types.DAY_OFF]: ({ sender, days, swalValue }) => ({
    isDayOffRequest: true,
    dayOffRequestInput: { ...sender, ...days, swalValue },
  }),
  [types.IGNORE_ASSIGNMENT]: ({ ignored }) => ({
    isIgnoreAssignmentRequest: true,
    ignoreAssignmentInput: ignored,
  }),
  [types.OVERTIME_PERMISSION]: ({ sender, fixed }, { date }) => ({
    isOvertimePermission: true,
    overtimePermissionInput: { ...sender, ...fixed, requestDay: date },
  }),
  [types.CHANGE_SHIFT]: changedShift,
  [types.ADDITIONAL_SHIFT]: changedShift,
  ...Object.fromEntries(types.CUSTOM_LEAVES.map((id) => [id, customLeave])),
};

/** Half days, permissions and overtime have no form of their own on flexible hours. */
const onFlexibleHours: Partial<Record<string, Serialise>> = {
  [types.HOME]: ({ sender, remote, clockable }) => ({
    isFlexWorkRemotely: true,
    flexWorkRemotelyRequestInput: { ...sender, ...remote, clockable },
  }),
  [types.NORMAL_LEAVES]: ({ sender, flexDays, emergency }) => ({
    isFlexAnnualFullDayRequest: true,
    flexAnnualFullDayRequestInput: { ...sender, ...flexDays, ...emergency },
  }),
  [types.UNPAID_LEAVES]: ({ sender, flexDays }) => ({
    isFlexUnpaidLeaveRequest: true,
    flexUnpaidRequestInput: { ...sender, ...flexDays },
  }),
  [types.SICK_LEAVES]: ({ sender, flexDays }) => ({
    isFlexSickLeaveRequest: true,
    flexSickLeaveRequestInput: { ...sender, ...flexDays },
  }),
  [types.DAY_OFF]: ({ sender, days, swalValue }) => ({
    isFlexDayOffRequest: true,
    flexDayOffRequestInput: { ...sender, ...days, swalValue },
  }),
  [types.IGNORE_ASSIGNMENT]: ({ ignored }) => ({
    isIgnoreFlexAssignmentRequest: true,
    ignoreFlexAssignmentInput: ignored,
  }),
  [types.CHANGE_SHIFT]: flexChangedShift,
  [types.ADDITIONAL_SHIFT]: flexChangedShift,
  ...Object.fromEntries(types.CUSTOM_LEAVES.map((id) => [id, flexCustomLeave])),
};

/** Whether a request becomes one of those for flexible hours, which have numbers of their own. */
export const isFiledFlexible = ({ ex_day }: RequestForm, { kind, isFlex }: Pick<Asked, 'kind' | 'isFlex'>) =>
  isFlex &&
  !ex_day &&
  (kind.isCompanyLeave || kind.type === types.OPEN_REQUEST || kind.type in onFlexibleHours);

/** The variables that file a request: the input of its kind, and the flag that lets the service read it. */
export function serializeRequest(form: RequestForm, asked: Asked): LeaveVariables | undefined {
  const { type, isCompanyLeave } = asked.kind;
  const isFlexible = isFiledFlexible(form, asked);
  const ofCompany = isFlexible ? flexCustomLeave : customLeave;
  const serialise = isCompanyLeave ? ofCompany : (isFlexible ? onFlexibleHours : withinShifts)[type];
  return serialise?.(partsOf(form, asked), form);
}
