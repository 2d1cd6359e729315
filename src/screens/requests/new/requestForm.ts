import { DEFAULT_OFFICE } from '@/foundation/constants';
import { today } from '@/foundation/time';
import { alikeAt, type KeptPlaces, type SignPlaces } from '@/screens/places';
import { type RequestKind, takesHours } from './requestKinds';

interface Timing {
  id: string;
  name: string;
}

/** The shift of a day that a request applies to. */
export interface Requestable {
  requestableId: string;
  requestableType: string;
  /** From here on only for half days and permissions, where one of several timings may be meant. */
  name?: string;
  work_timing_id?: string;
  alternativeWorktimings?: Timing[];
  /** The timing that the employee has on that day already. */
  employeeHasShift?: string;
}

export interface AlternativeTiming extends KeptPlaces {
  work_timing?: { id?: string | null; name?: string | null } | null;
}

/** The request that is being filled in; what its type doesn't ask for is absent. */
export interface RequestForm extends SignPlaces {
  requestType: string | null;
  emp_id?: string | null;
  /** "YYYY-MM-DD": the day of a request for one day. */
  date?: string;
  /** First and last day of a range. For permissions from when to when, as "YYYY-MM-DD HH:mm"; they follow `date`. */
  timeFrom?: string;
  timeTo?: string;
  requestable?: Requestable;
  work_timing_id?: string;
  addInfo?: string;
  deductedFromEmergency?: boolean;
  from_home_field: string;
  /** The home day given up in exchange. */
  ex_day?: string;
  assignment_id?: string;
  include_weekends_and_holidays_in_custom_requests?: boolean;
  payment_flag?: string;
  /** "HH:mm:ss" */
  leave_hours?: string;
  workTimeId?: string;
  workDayTemplateId?: string;
  use_assignment_template: boolean;
  assignment_template_id?: string;
  alternativeWorkTimings?: readonly AlternativeTiming[];
}

const atTheOffice = alikeAt(DEFAULT_OFFICE);

export const newRequestForm = (date = today()): RequestForm => ({
  requestType: null,
  date,
  from_home_field: 'home',
  use_assignment_template: false,
  ...atTheOffice,
});

/** The first day, wherever the type keeps it. */
export const startDayOf = ({ date, timeFrom }: RequestForm) => date ?? timeFrom ?? '';

/** On flexible hours a leave of one day says how many hours of it are taken. */
export const isForHours = ({ timeFrom, timeTo }: RequestForm, kind: RequestKind, isFlex: boolean) =>
  isFlex && takesHours(kind) && timeFrom === timeTo;

/**
 * Each type begins with an empty form: nothing of the former one is sent with it. The days stay; of several that were picked
 * before any type, one that is for a single day takes the latest pick.
 */
export function withType(form: RequestForm, { type, isRange }: RequestKind, emp_id?: string | null) {
  const first = startDayOf(form);
  // Permissions have their hours where others have their days.
  const last = form.date ?? form.timeTo;
  const days = isRange
    ? { date: undefined, timeFrom: first, timeTo: last }
    : { date: form.requestType ? first : last };
  return { ...newRequestForm(), ...days, requestType: type, emp_id };
}

const withoutTemplate = { assignment_template_id: undefined, alternativeWorkTimings: undefined };

/** Each employee and each day has its own shifts, assignments, templates and leave that may be taken without notice. */
const withoutChoices = {
  ...withoutTemplate,
  requestable: undefined,
  work_timing_id: undefined,
  assignment_id: undefined,
  deductedFromEmergency: undefined,
  workTimeId: undefined,
  workDayTemplateId: undefined,
  use_assignment_template: false,
};

/** Type and days stay. */
export const withEmployee = (form: RequestForm, emp_id: string): RequestForm => ({
  ...form,
  ...withoutChoices,
  emp_id,
});

/** Another first day, which keeps the type, or with `timeTo` another last one. */
export function withDays(
  form: RequestForm,
  { timeFrom, timeTo }: { timeFrom: string; timeTo?: string },
): RequestForm {
  if (timeTo) return { ...form, date: undefined, timeFrom, timeTo };
  const days = form.date ? { date: timeFrom } : { timeFrom, timeTo: timeFrom };
  return timeFrom === startDayOf(form) ? { ...form, ...days } : { ...form, ...withoutChoices, ...days };
}

/** Settings of a shift that the company keeps under a name. */
export interface ShiftTemplate extends SignPlaces {
  id: string;
  name: string;
  /** A work timing, or a day template on flexible hours. */
  timingId?: string;
  alternativeWorkTimings?: readonly AlternativeTiming[];
}

/** Takes over a template's settings, or without one the usual places. */
export function templateSettings(template: ShiftTemplate | null, isFlex: boolean): Partial<RequestForm> {
  if (!template) return { ...atTheOffice, ...withoutTemplate };
  const { id, name, timingId, ...settings } = template;
  return {
    ...settings,
    assignment_template_id: id,
    workTimeId: isFlex ? undefined : timingId,
    workDayTemplateId: isFlex ? timingId : undefined,
  };
}
