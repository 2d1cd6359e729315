/*
 * Turns the many request forms into filed requests. Each mutation maps its input to common
 * details, and then goes through fixed or flexible into file, which settles for whom the request
 * is, files it, keeps the attachments and tells about it. The two differ in the flexible flag and
 * in the form of the answer. Most mutations wrap that answer in a payload whose __typename names
 * the kind. The reading of a wished shift is shared with the decisions, where a manager may change
 * it.
 */
import * as types from '@/foundation/requests';
import { withoutGaps } from '@/foundation/withoutGaps';
import { momentOf } from '../../clock';
import type { Person } from '../../company';
import { type Context, caller } from '../../context';
import { tellDecision } from '../../notifications/occasions';
import { callerWith, subjectOf } from '../../rights';
import type { Input, Mutations } from '../../types';
import { fileRequest, type Wish } from '../filing';
import type { ShiftPlaces, WishedShift } from '../request';
import { flexRequestAnswer, requestAnswer } from './answers';

/** What every form carries. */
interface Form {
  /**
   * The mutations mostly pass their whole input as the form, so whatever an input lacks is simply
   * undefined.
   */
  employeeId?: string | null;
  files?: Input<'AnnualFullDayRequestInput'>['files'];
  /**
   * Either of these can name the shift that the request is about. In file the requestable's id
   * wins over the clockable's, and only the requestable brings a timing.
   */
  requestable?: Input<'RequestableInput'> | null;
  clockable?: Input<'ClockableInput'> | null;
}

/**
 * Inputs may leave the days out or null, which a Wish doesn't take; file fills them in.
 */
type Details = Omit<Wish, 'from' | 'to'> & { from?: string | null; to?: string | null };

/** For oneself, or on behalf of an employee. */
function requester(context: Context, employeeId: string | null | undefined): Person {
  // subjectOf is given the right to submit on behalf of others. Only when it returns the caller is
  // APPLY_FOR_REQUESTS asked for, so filing for an employee doesn't need that one as well.
  const person = subjectOf(context, employeeId, 'SUBMIT_REQUEST_ON_BEHALF_OF_EMPLOYEES');
  return person === caller(context) ? callerWith(context, 'APPLY_FOR_REQUESTS') : person;
}

/**
 * A missing last day falls back to the first, so a request from 3 May with no end runs from 3 May
 * to 3 May. With no days at all both are empty text, handed on to fileRequest. The shift ids come
 * after the spread and so override any in the details.
 */
function file(context: Context, form: Form, { from, to, ...details }: Details) {
  const { company } = context;
  const request = fileRequest(company, requester(context, form.employeeId), caller(context), {
    ...details,
    from: from ?? '',
    to: to ?? from ?? '',
    shiftId: form.requestable?.requestableId ?? form.clockable?.clockableId,
    shiftTimingId: form.requestable?.workTimingId,
  });
  // Kept last, so that a refused request leaves none behind.
  request.fileIds = company.keepAttachments(form.files);
  tellDecision(company, request, caller(context));
  return request;
}

/**
 * Leaves isFlexible unset, which anyRequestAnswer later reads as the fixed form.
 */
const fixed = (context: Context, form: Form, details: Details) =>
  requestAnswer(context.company, file(context, form, details));

/**
 * The flag comes after the spread, so the details can't undo it. It must agree with the answer
 * used here, as later lookups and lists go by it.
 */
const flexible = (context: Context, form: Form, details: Details) =>
  flexRequestAnswer(context.company, file(context, form, { ...details, isFlexible: true }));

interface Days {
  timeFrom?: string | null;
  timeTo?: string | null;
}

/**
 * Only renames the two days; nulls pass through and are dealt with in file.
 */
const days = ({ timeFrom, timeTo }: Days) => ({ from: timeFrom, to: timeTo });

interface FlexibleDays {
  dateFrom?: string | null;
  dateTo?: string | null;
  /**
   * '02:00:00' is kept, while '00:00:00', empty text and null all become undefined.
   */
  leaveHours?: string | null;
}

/** Whole days come with no hours at all. */
const flexibleDays = ({ dateFrom, dateTo, leaveHours }: FlexibleDays) => ({
  from: dateFrom,
  to: dateTo,
  leaveHours: leaveHours && leaveHours !== '00:00:00' ? leaveHours : undefined,
});

interface CustomForm {
  requestTypeId?: string | null;
  paymentFlag?: string | null;
  includeDayoffAndHoliday?: boolean | null;
}

/**
 * A missing type becomes empty text and is left for fileRequest to deal with. Leave is paid unless
 * the flag is exactly 'unpaid', and days off are counted only when asked for.
 */
const customDetails = ({ requestTypeId, paymentFlag, includeDayoffAndHoliday }: CustomForm) => ({
  typeId: requestTypeId ?? '',
  isPaid: paymentFlag !== 'unpaid',
  countsDaysOff: includeDayoffAndHoliday ?? false,
});

/**
 * Gives no last day, so file makes it a request for a single day. Only a from_field of 1 means
 * work in the field; without it the request is for home.
 */
const remoteDetails = (input: { requestDay?: string | null; from_field?: number | null }): Details => ({
  typeId: types.HOME,
  from: input.requestDay,
  isRemote: true,
  isInField: input.from_field === 1,
});

/**
 * One day with two moments in it, in contrast to the forms where timeFrom and timeTo are days. The
 * type is passed in, so that paid and unpaid permissions share this.
 */
function permissionDetails(typeId: string, input: Input<'PermissionRequestInput'>): Details {
  return { typeId, from: input.requestDay, start: momentOf(input.timeFrom), end: momentOf(input.timeTo) };
}

/**
 * Anything but 'second' counts as the first half, a missing value included.
 */
const halfDayDetails = (typeId: string, input: Input<'UnpaidHalfDayInput'>): Details => ({
  typeId,
  from: input.requestDay,
  half: input.addInfo === 'second' ? 'second' : 'first',
});

/**
 * With no setting given, the default office location is taken. The ids may be null or hold nulls,
 * hence withoutGaps.
 */
const placesOf = (
  setting: string | null | undefined,
  ids: (string | null | undefined)[] | null | undefined,
): ShiftPlaces => ({ setting: setting ?? 'default_office_location', workplaceIds: withoutGaps(ids) });

/**
 * Leaves out the fields whose name or presence differs between the forms, so that those for filing
 * and for deciding both fit; their values are passed separately. In wishedShift an undefined
 * signOut stands for the same places as signing in, so readers must not take it for no place at
 * all.
 */
type ShiftForm = Omit<Input<'ChangeShiftRequestInput'>, 'assignment_template_id' | 'workTimeId' | 'date'>;

/** `timingId`: a work timing, or a day template on flexible hours. */
export const wishedShift = (
  input: ShiftForm,
  timingId: string | null | undefined,
  assignmentTemplateId?: string | null,
): WishedShift => ({
  timingId: timingId ?? '',
  assignmentTemplateId: assignmentTemplateId ?? undefined,
  signIn: placesOf(input.workplace_setting, input.additional_work_places),
  signOut: input.workplace_setting_identical
    ? undefined
    : placesOf(input.workplace_setting_signout, input.additional_work_places_signout),
});

/**
 * Without a true is_change_shift, null included, the shift is an additional one. The confirmation
 * counts as not given unless it was sent.
 */
const shiftDetails = (input: ShiftForm & { date?: string | null }, shift: WishedShift): Details => ({
  typeId: input.is_change_shift ? types.CHANGE_SHIFT : types.ADDITIONAL_SHIFT,
  from: input.date,
  isConfirmed: input.swalValue ?? false,
  shift,
});

/**
 * Gives the form and the details as a pair, to be spread as the last two arguments of fixed or
 * flexible. The form is built by hand because this input writes employee_id where Form has
 * employeeId.
 */
const ignoring = (input: Input<'IgnoreExceptionInput'>): [Form, Details] => [
  { employeeId: input.employee_id, files: input.files },
  { typeId: types.IGNORE_ASSIGNMENT, from: input.date, assignmentId: input.assignment_id ?? '' },
];

export const filingMutations: Mutations = {
  annualFullDayRequest({ input }: { input: Input<'AnnualFullDayRequestInput'> }, context) {
    // One flag picks both the request type and the payload's __typename, so the two can't
    // disagree. Left out, the leave is an annual one.
    const isEmergency = input.deductedFromEmergency ?? false;
    const typeId = isEmergency ? types.EMERGENCY_LEAVES : types.NORMAL_LEAVES;
    const request = fixed(context, input, { typeId, ...days(input) });
    return { __typename: isEmergency ? 'EmergencyLeave' : 'AnnualLeave', request };
  },

  // The empty form names no employee and carries no files, so this kind is filed without either.
  // The request is answered bare, with no payload around it.
  emergency_request: ({ input }: { input: Input<'EmergencyRequestInput'> }, context) =>
    fixed(
      context,
      {},
      {
        typeId: types.EMERGENCY_LEAVES,
        from: input.emergency_from,
        to: input.emergency_to,
      },
    ),

  // As annualFullDayRequest, but flexibleDays can also bring leave hours, for a leave shorter than
  // a day.
  flexAnnualFullDayRequest({ input }: { input: Input<'FlexAnnualFullDayRequestInput'> }, context) {
    const isEmergency = input.deductedFromEmergency ?? false;
    const typeId = isEmergency ? types.EMERGENCY_LEAVES : types.NORMAL_LEAVES;
    const flex_request = flexible(context, input, { typeId, ...flexibleDays(input) });
    return { __typename: isEmergency ? 'FlexEmergencyLeave' : 'FlexAnnualLeave', flex_request };
  },

  unpaidLeaveRequest: ({ input }: { input: Input<'UnpaidRequestInput'> }, context) => ({
    __typename: 'UnpaidLeave',
    request: fixed(context, input, { typeId: types.UNPAID_LEAVES, ...days(input) }),
  }),

  FlexUnpaidLeaveRequest: ({ input }: { input: Input<'FlexUnpaidRequestInput'> }, context) => ({
    __typename: 'FlexUnpaidLeave',
    flex_request: flexible(context, input, { typeId: types.UNPAID_LEAVES, ...flexibleDays(input) }),
  }),

  sickLeaveRequest: ({ input }: { input: Input<'SickLeaveRequestInput'> }, context) => ({
    __typename: 'SickLeave',
    request: fixed(context, input, { typeId: types.SICK_LEAVES, ...days(input) }),
  }),

  flexSickLeaveRequest: ({ input }: { input: Input<'FlexSickLeaveRequestInput'> }, context) => ({
    __typename: 'FlexSickLeave',
    flex_request: flexible(context, input, { typeId: types.SICK_LEAVES, ...flexibleDays(input) }),
  }),

  // The type comes from the input here, where the other leave forms fix it in code.
  customRequest: ({ input }: { input: Input<'CustomRequestInput'> }, context) => ({
    __typename: 'CustomRequest',
    request: fixed(context, input, { ...customDetails(input), ...days(input) }),
  }),

  FlexCustomRequest: ({ input }: { input: Input<'FlexCustomRequestInput'> }, context) => ({
    __typename: 'FlexCustomRequest',
    flex_request: flexible(context, input, { ...customDetails(input), ...flexibleDays(input) }),
  }),

  createPermission: ({ input }: { input: Input<'PermissionRequestInput'> }, context) => ({
    __typename: 'Permission',
    request: fixed(context, input, permissionDetails(types.PERMISSIONS, input)),
  }),

  // Shares the details with createPermission; only the type and the __typename differ.
  createUnpaidPermission: ({ input }: { input: Input<'PermissionRequestInput'> }, context) => ({
    __typename: 'UnpaidPermission',
    request: fixed(context, input, permissionDetails(types.UNPAID_PERMISSIONS, input)),
  }),

  annualHalfDayRequest({ input }: { input: Input<'AnnualHalfDayRequestInput'> }, context) {
    // Chooses between the half-day types, which are separate from those for full days. The half
    // itself is read from addInfo.
    const isEmergency = input.deductedFromEmergency ?? false;
    const typeId = isEmergency ? types.EMERGENCY_HALF_DAY : types.NORMAL_HALF_DAY;
    const request = fixed(context, input, halfDayDetails(typeId, input));
    return { __typename: isEmergency ? 'EmergencyHalfDay' : 'AnnualHalfDay', request };
  },

  unpaidHalfDay: ({ input }: { input: Input<'UnpaidHalfDayInput'> }, context) => ({
    __typename: 'UnpaidHalfDay',
    request: fixed(context, input, halfDayDetails(types.UNPAID_HALF_DAY, input)),
  }),

  homeFlexRequest: ({ input }: { input: Input<'HomeFlexRequestInput'> }, context) => ({
    __typename: 'HomeFlexible',
    request: fixed(context, input, remoteDetails(input)),
  }),

  // Files exactly what homeFlexRequest does; only the __typename of the payload tells them apart.
  homeExchangeRequest: ({ input }: { input: Input<'HomeExchangeRequestInput'> }, context) => ({
    __typename: 'HomeExchange',
    request: fixed(context, input, remoteDetails(input)),
  }),

  FlexWorkRemotelyRequest: ({ input }: { input: Input<'FlexWorkRemotelyRequestInput'> }, context) => ({
    __typename: 'FlexWorkRemotely',
    flex_request: flexible(context, input, remoteDetails(input)),
  }),

  // The confirmation is passed on as isConfirmed, false when left out, so a client has to send it
  // on purpose.
  day_off_request: ({ input }: { input: Input<'DayOffRequestInput'> }, context) => ({
    __typename: 'DayOff',
    request: fixed(context, input, {
      typeId: types.DAY_OFF,
      isConfirmed: input.swalValue ?? false,
      ...days(input),
    }),
  }),

  // Uses days and not flexibleDays, as this input has timeFrom and timeTo like the fixed form and
  // brings no leave hours.
  flex_day_off_request: ({ input }: { input: Input<'FlexDayOffRequestInput'> }, context) => ({
    __typename: 'FlexDayOffRequest',
    flex_request: flexible(context, input, {
      typeId: types.DAY_OFF,
      isConfirmed: input.swalValue ?? false,
      ...days(input),
    }),
  }),

  // The input is used twice, once for the places and once for the day and kind, while the timing
  // and template ids are picked out by hand.
  change_shift_request: ({ input }: { input: Input<'ChangeShiftRequestInput'> }, context) => ({
    __typename: 'ChangeShift',
    request: fixed(
      context,
      input,
      shiftDetails(input, wishedShift(input, input.workTimeId, input.assignment_template_id)),
    ),
  }),

  // The day template's id takes the place of the timing id within the same WishedShift, which is
  // why flexRequestAnswer looks it up among the templates.
  flex_change_shift_request: ({ input }: { input: Input<'FlexChangeShiftRequestInput'> }, context) => ({
    __typename: 'FlexChangeShift',
    flex_request: flexible(
      context,
      input,
      shiftDetails(input, wishedShift(input, input.WorkDayTemplateId, input.flex_assignment_template_id)),
    ),
  }),

  // The pair from ignoring fills the form and details arguments. Like emergency_request, this
  // answers the request itself and no payload.
  ignoreException: ({ input }: { input: Input<'IgnoreExceptionInput'> }, context) =>
    fixed(context, ...ignoring(input)),

  ignoreFlexException: ({ input }: { input: Input<'IgnoreExceptionInput'> }, context) =>
    flexible(context, ...ignoring(input)),

  // Carries only the day; no hours or moments are set.
  overtimePermissionRequest: ({ input }: { input: Input<'OvertimePermissionRequestInput'> }, context) => ({
    __typename: 'OvertimePermission',
    request: fixed(context, input, { typeId: types.OVERTIME_PERMISSION, from: input.requestDay }),
  }),

  // The text of addInfo is stored as the reason, and addInfo in the answers gives it back as data
  // for this type. Left out, it becomes empty text.
  createOpenRequest: ({ input }: { input: Input<'CreateOpenRequestInput'> }, context) => ({
    __typename: 'OpenRequest',
    request: fixed(context, input, {
      typeId: types.OPEN_REQUEST,
      reason: input.addInfo ?? '',
      ...days(input),
    }),
  }),

  // The same details as in the fixed form, but flexible, so the answer gives the reason as
  // FlexOpenRequestInfo.
  flex_open_request: ({ input }: { input: Input<'FlexOpenRequestInput'> }, context) => ({
    __typename: 'FlexOpenRequest',
    flex_request: flexible(context, input, {
      typeId: types.OPEN_REQUEST,
      reason: input.addInfo ?? '',
      ...days(input),
    }),
  }),
};
