import { DEFAULT_OFFICE } from '@/foundation/constants';
import { today } from '@/foundation/time';
import { alikeAt, type KeptPlaces, type SignPlaces } from '@/screens/places';
import type { RequestKind } from './requestKinds';

interface Named {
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
  alternativeWorktimings?: Named[];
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
  /** First and last day of a range. For permissions the hours on `date`, as "YYYY-MM-DD HH:mm". */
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

/** Another first day asks for the type anew, since each day has its own; another last day doesn't. */
export function withDays(form: RequestForm, { timeFrom, timeTo }: { timeFrom: string; timeTo?: string }) {
  if (timeFrom !== startDayOf(form)) return { ...newRequestForm(timeFrom), emp_id: form.emp_id };
  return timeTo ? { ...form, timeTo } : form;
}

/** Each type begins with an empty form: nothing of the former one is sent with it. */
export function withType(form: RequestForm, { type, isRange }: RequestKind, emp_id?: string | null) {
  const day = startDayOf(form);
  const days = isRange ? { date: undefined, timeFrom: day, timeTo: day } : { date: day };
  return { ...newRequestForm(), ...days, requestType: type, emp_id };
}

const withoutTemplate = { assignment_template_id: undefined, alternativeWorkTimings: undefined };

/** Type and days stay; shifts, assignments, templates and what leave may be taken without notice were the former employee's. */
export const withEmployee = (form: RequestForm, emp_id: string): RequestForm => ({
  ...form,
  ...withoutTemplate,
  emp_id,
  requestable: undefined,
  work_timing_id: undefined,
  assignment_id: undefined,
  deductedFromEmergency: undefined,
  workTimeId: undefined,
  workDayTemplateId: undefined,
  use_assignment_template: false,
});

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
