import { duration } from '../../clock';
import type { Attendance, Company, DayTemplate, Person, Shift, Workplace } from '../../company';
import { type Context, caller } from '../../context';
import { tellElsewhere } from '../../notifications/occasions';
import { employmentAnswer } from '../../people/people';
import { attendingPerson, rightsOverDays, subjectOf } from '../../rights';
import type { Answer, Input, Mutations, Queries } from '../../types';
import { mayBeRemote, minutesOf, presentDay, reasonOfRest, recordsOf, shiftsShownOn } from '../day';
import { clockIn, clockOut, templateOf } from '../flexibleHours';
import { shiftOf } from '../shifts';
import { officesHere, positionOf } from '../stamp';
import { choiceAnswer, clockInAnswer, placeChoices } from './records';

function templateRow(company: Company, person: Person, shift: Shift, template: DayTemplate, day: string) {
  const records = recordsOf(company, person, day).filter(
    (record) => record.in && record.shiftId === shift.id,
  );
  const total = minutesOf(company, records);
  const mayClockIn = day === company.today();
  return {
    user_id: person.id,
    date: day,
    actual_work_day_template_id: template.id,
    work_day_template_name: template.name,
    applicable_type_config_id: shift.id,
    applicable_type_configuration: shift.configuration,
    status: 'Work Day',
    show_in_out: mayClockIn ? 'clockIn' : 'hide',
    clock_in_count: records.length,
    clockIns: records.map((record) => clockInAnswer(company, record)),
    leaveRequests: [],
    actual_total_time: duration(total),
    total_overtime: duration(total - template.hours * 60),
  } satisfies Answer<'WorkingClockInDetails'>;
}

/** One row for each work-day template of a day, after one that tells of a day of rest: phones know it by no other word. */
export function templateRows(
  company: Company,
  person: Person,
  day: string,
): Partial<ReturnType<typeof templateRow>>[] {
  const rows = shiftsShownOn(company, person, day).flatMap((shift) =>
    company.templates
      .filter(({ id }) => shift.timingIds.includes(id))
      .map((template) => templateRow(company, person, shift, template, day)),
  );
  const isFree = reasonOfRest(company, person, day) && !rows.some(({ clock_in_count }) => clock_in_count);
  return isFree ? [{ user_id: person.id, date: day, status: 'Day Off', show_in_out: 'hide' }, ...rows] : rows;
}

export const flexQueries: Queries = {
  getAvailableWorkDayTemplates(
    { user_id, date }: { user_id?: number | null; date?: string | null },
    context,
  ) {
    const person = attendingPerson(context, user_id);
    return templateRows(context.company, person, date || presentDay(context.company, person));
  },

  get_clock_in_info(
    input: {
      user_id?: string | null;
      work_template_id?: string | null;
      applicable_type_config_id?: string | null;
      date?: string | null;
      lat?: number | null;
      lng?: number | null;
    },
    context,
  ) {
    const { company } = context;
    const person = attendingPerson(context, input.user_id);
    const shift = person.shifts.find(({ id }) => id === input.applicable_type_config_id);
    const template = templateOf(company, input.work_template_id);
    if (!shift || !template) return null;
    return {
      from_home: mayBeRemote(company, person, shift, input.date?.slice(0, 10) || company.today()),
      face_rekognition: template.needsFace ?? false,
      home_face_rekognition: template.needsFaceAtHome ?? false,
      allowedSpacesWithSubLocations: placeChoices(officesHere(company, shift, positionOf(input))),
    };
  },

  get_clock_out_info(
    input: { user_id?: string | null; clock_in_id?: string | null; lat?: number | null; lng?: number | null },
    context,
  ) {
    const { company } = context;
    const person = attendingPerson(context, input.user_id);
    const record = recordsOf(company, person).find(({ id }) => id === input.clock_in_id);
    const offices = record?.isRemote ? [] : officesHere(company, shiftOf(person, record), positionOf(input));
    return {
      from_home: record?.isRemote ?? false,
      face_rekognition: templateOf(company, record?.timingId)?.needsFace ?? false,
      allowedSpacesWithSubLocations: placeChoices(offices),
    };
  },

  employee: ({ id }: { id?: string | null }, context) =>
    employmentAnswer(
      context.company,
      subjectOf(context, id, 'VIEW_EMPLOYEES', 'SUBMIT_REQUEST_ON_BEHALF_OF_EMPLOYEES', ...rightsOverDays),
    ),
};

function clockAnswer(company: Company, outcome: Attendance | Workplace[], end: 'in' | 'out') {
  if (Array.isArray(outcome)) return choiceAnswer(outcome);
  tellElsewhere(company, outcome, end);
  return clockInAnswer(company, outcome);
}

/** A shared device stands at its office and needn't say where that is. */
const fromDevice = <Stamped extends { lat?: number | null; skip_location_validation?: unknown }>(
  context: Context,
  input: Stamped,
): Stamped =>
  caller(context).userType === 'Office' && typeof input.lat !== 'number'
    ? { ...input, skip_location_validation: 1 }
    : input;

export const flexMutations: Mutations = {
  clockIn({ input }: { input: Input<'ClockInInput'> }, context) {
    const person = attendingPerson(context, input.user_id);
    return clockAnswer(context.company, clockIn(context.company, person, fromDevice(context, input)), 'in');
  },

  clockOut({ input }: { input: Input<'ClockOutInput'> }, context) {
    const person = attendingPerson(context, input.user_id);
    return clockAnswer(context.company, clockOut(context.company, person, fromDevice(context, input)), 'out');
  },
};
