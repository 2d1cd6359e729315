/*
 * Supplies what a request form offers: the types a person may ask for, the shifts and assignments
 * a request can refer to, and the timings and templates to choose from. The queries about an
 * employee first pass the id through applicant, which settles the subject under the rights for
 * filing on behalf or over days. Shifts of a day are split by isAssigned into defaults and
 * exceptions, then shaped by helpers that share timingsOf. Fixed hours look their ids up among the
 * timings, flexible hours among the day templates. Nothing here changes the company.
 */
import { isAssigned, recordsOf, shiftsOn } from '../../attendance/day';
import { workTimingAnswer } from '../../attendance/resolvers/records';
import type { Company, Person, Shift } from '../../company';
import type { Context } from '../../context';
import { nameIn } from '../../lists';
import { rightsOverDays, subjectOf } from '../../rights';
import type { Answer, Input, Queries } from '../../types';
import { allowedTypes, assignmentsOn } from '../filing';
import { kindOf } from '../kinds';
import { flexTemplateAnswer, templateAnswer } from './shiftAnswers';

/** For whom a request is being filled in, or a day written down. */
const applicant = (context: Context, id: string | null | undefined) =>
  subjectOf(context, id, 'SUBMIT_REQUEST_ON_BEHALF_OF_EMPLOYEES', ...rightsOverDays);

/** A shift's main timing and the others that may be worked instead. */
function timingsOf(company: Company, { timingIds }: Shift) {
  // The order of timingIds carries meaning: with ['1', '4'], timing 1 is the main one and timing 4
  // the sole alternative. An id that matches no timing gives undefined but keeps its place, so an
  // alternative never moves up to become the main timing.
  const [main, ...others] = timingIds.map((id) => {
    const timing = company.timings.find((known) => known.id === id);
    return timing && workTimingAnswer(timing);
  });
  return { main, alternatives: others.map((work_timing) => ({ work_timing })) };
}

interface OnDay {
  date: string;
}

/** The shifts of a day to which a request can be tied. */
export function applicableTimings(company: Company, person: Person, { date }: OnDay) {
  const shifts = shiftsOn(company, person, date);
  return {
    default: shifts.filter((shift) => !isAssigned(shift)).map((shift) => scheduledAnswer(company, shift)),
    exceptions: shifts.filter(isAssigned).map((shift) => assignedAnswer(company, person, shift)),
  };
}

function scheduledAnswer(company: Company, shift: Shift): Answer<'DefaultWorkTiming'> {
  const { main, alternatives } = timingsOf(company, shift);
  // A shift from an attendance profile has a flatter answer with its main timing alone; its
  // alternatives are not passed on. The __typename tells the two shapes apart.
  if (shift.configuration === 'AttendanceProfileWorkTiming') {
    return { __typename: 'AttendanceProfileWorkTiming', id: shift.id, work_timing: main };
  }
  return {
    __typename: 'ScheduleDetailEmployee',
    id: shift.id,
    ScheduleDetail: {
      WorkTiming: main,
      alternativeTiming: alternatives,
      alternativeTimingHavingHalf: alternatives,
    },
  };
}

function assignedAnswer(company: Company, person: Person, shift: Shift): Answer<'Exception'> {
  const { main, alternatives } = timingsOf(company, shift);
  return {
    id: shift.id,
    normalWorkTiming: main,
    // A function, so the attendance records are read when it is called, for the date given to it
    // and not the day of the surrounding list. It gives the timing id of the record for this
    // shift, or undefined when there is none.
    employeeHasShift: ({ date }: OnDay) =>
      recordsOf(company, person, date).find(({ shiftId }) => shiftId === shift.id)?.timingId,
    assignment: {
      normalWorkTiming: main,
      alternativeWorkTimings: alternatives,
      alternativeTimingHavingHalf: alternatives,
    },
  };
}

/** The same on flexible hours. */
export function applicableTemplates(company: Company, person: Person, { date }: OnDay) {
  // Just the first timing id is used, and it is looked up among the day templates, because on
  // flexible hours a shift points to a template instead of a timing.
  const shifts = shiftsOn(company, person, date);
  return {
    default: shifts
      .filter((shift) => !isAssigned(shift))
      .map(({ id, timingIds }) => ({
        id,
        FlexScheduleDetail: { id, WorkDayTemplate: nameIn(company.templates, timingIds[0]) },
      })),
    exceptions: shifts
      .filter(isAssigned)
      .map(({ id, timingIds }) => ({ id, flexWorkDayTemplate: nameIn(company.templates, timingIds[0]) })),
  };
}

interface Asked {
  employeeID?: string | null;
  date?: string | null;
}

function offeredTypes({ employeeID, date }: Asked, context: Context): Answer<'RequestType'>[] {
  const { company } = context;
  const person = applicant(context, employeeID);
  return allowedTypes(company, person, date ?? company.today()).map((id) => {
    // Found just for leaves the company defined itself. For other types it is undefined, and so is
    // payment_type, which leaves them marked neither paid nor unpaid.
    const ownLeave = company.ownLeaves.find((leave) => leave.id === id);
    return {
      id,
      name: kindOf(company, id)?.name,
      payment_type: ownLeave && (ownLeave.isPaid ? 'paid' : 'unpaid'),
    };
  });
}

function relevantAssignments({ input }: { input: Input<'RelevantAssignmentFilterInput'> }, context: Context) {
  const { company } = context;
  const person = applicant(context, input.employee_id);
  // Without a start day, the assignments of today are offered.
  const assignments = assignmentsOn(person, input.from ?? company.today());
  return {
    data: assignments.map(({ id, timingIds: [timingId] }) => ({
      id,
      name: (nameIn(company.timings, timingId) ?? nameIn(company.templates, timingId))?.name,
    })),
  };
}

/**
 * The fixed and flexible fields share one function in both pairs, so a change to either function
 * shows in both fields.
 */
export const requestOptionQueries: Queries = {
  getAllowedRequests: offeredTypes,
  getAllowedFlexRequests: offeredTypes,
  relevantAssignments,
  relevantFlexAssignments: relevantAssignments,

  // Without a type all timings are listed. 'half' keeps the half-day ones, and any other text
  // keeps the rest, where a timing without isHalf counts as a full one.
  work_timings_menu: ({ type }: { type?: string | null }, { company }) =>
    company.timings
      .filter(({ isHalf }) => !type || (type === 'half') === Boolean(isHalf))
      .map(workTimingAnswer),

  flex_Work_Day_Template_Menu: (_: never, { company }) =>
    company.templates.map(({ id, name }) => ({ id, name })),

  getAvailableAssignementsTemplates({ employeeId }: { employeeId?: string | null }, context) {
    // The employee matters for applicant alone; the templates listed are the company's and do not
    // vary with the person.
    applicant(context, employeeId);
    const { company } = context;
    return company.shiftTemplates
      .filter(({ isFlexible }) => !isFlexible)
      .map((template) => templateAnswer(company, template));
  },

  getAvailableFlexAssignementsTemplates({ employeeId }: { employeeId?: string | null }, context) {
    applicant(context, employeeId);
    const { company } = context;
    return company.shiftTemplates
      .filter(({ isFlexible }) => isFlexible)
      .map((template) => flexTemplateAnswer(company, template));
  },
};
