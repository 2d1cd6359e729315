import type { DecidedInTurn } from '../approvals';
import type { Attendance, Company, Shift } from '../company';

export interface RequestComment {
  id: string;
  personId: string;
  text: string;
  fileIds: string[];
  /** UTC, unlike all other times. */
  at: string;
}

/** Where one may sign in to a changed shift, or out of it. */
export interface ShiftPlaces {
  setting: string;
  workplaceIds: string[];
}

/** The shift that a change or an additional shift asks for. */
export interface WishedShift {
  /** A work timing, or a day template on flexible hours. */
  timingId: string;
  /** Timings that may be worked instead. */
  otherTimingIds?: string[];
  /** The template that it was taken from. */
  assignmentTemplateId?: string;
  signIn: ShiftPlaces;
  /** None: as for signing in. */
  signOut?: ShiftPlaces;
}

/** Settings of a shift under a name, which a shift request can take over. */
export interface ShiftTemplate extends Omit<WishedShift, 'assignmentTemplateId'> {
  id: string;
  name: string;
  isFlexible?: boolean;
}

/** What somebody asks for, and how far it got. */
export interface FiledRequest extends DecidedInTurn {
  id: string;
  /** Filed in the form for flexible hours; both forms count their ids from 1. */
  isFlexible?: boolean;
  personId: string;
  /** One of the request types. */
  typeId: string;
  /** First and last day. */
  from: string;
  to: string;
  status: 'Pending' | 'Accepted' | 'Rejected';
  /** The timing to which it is tied. */
  timingId?: string;
  /** Times of a permission, or those that a correction asks for. */
  start?: string;
  end?: string;
  /** Half days: the half that is worked. */
  half?: 'first' | 'second';
  /** Of one day on flexible hours: how long, as "HH:mm:ss". */
  leaveHours?: string;
  /** Custom leaves. */
  isPaid?: boolean;
  countsDaysOff?: boolean;
  /** Open requests. */
  reason?: string;
  isInField?: boolean;
  isRemote?: boolean;
  /** The assignment to be left out of. */
  assignmentId?: string;
  shift?: WishedShift;
  /** What its acceptance changed in the employee's shifts. */
  addedShiftId?: string;
  removedShift?: Shift;
  /** The attendance record that a correction is about. */
  recordId?: string;
  /** That record before the correction was accepted. */
  recordBefore?: Attendance;
  /** Overtime: how long it was, and what is paid of it and when. */
  overtime?: { hours: string; payableHours?: string; payableAt?: string };
  comments?: RequestComment[];
  fileIds?: string[];
  filedById?: string;
  /** UTC, unlike all other times. */
  filedAt?: string;
}

export function findRequest(company: Company, id: string | null | undefined, isFlexible: boolean) {
  return company.requests.find(
    (request) => request.id === String(id) && Boolean(request.isFlexible) === isFlexible,
  );
}

/** The template of the wished shift; both forms have their own. */
export const templateOf = (
  company: Company,
  { shift, isFlexible }: Pick<FiledRequest, 'shift' | 'isFlexible'>,
) =>
  company.shiftTemplates.find(
    (template) =>
      template.id === shift?.assignmentTemplateId && Boolean(template.isFlexible) === Boolean(isFlexible),
  );

/** Keeps a request under the next number of its form; a number is never given twice. */
export function addRequest(
  company: Company,
  details: Omit<FiledRequest, 'id'> & { id?: string },
): FiledRequest {
  const form = details.isFlexible ? 'flexible' : 'fixed';
  const ids = company.requests
    .filter(({ isFlexible }) => Boolean(isFlexible) === Boolean(details.isFlexible))
    .map(({ id }) => Number(id));
  company.lastRequestIds[form] = Math.max(company.lastRequestIds[form], ...ids) + 1;
  const request = {
    id: String(company.lastRequestIds[form]),
    filedAt: utcNow(company),
    ...details,
  };
  company.requests.push(request);
  return request;
}

export const utcNow = (company: Company) => company.clock().toISOString().slice(0, 19).replace('T', ' ');
