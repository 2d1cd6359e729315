import { addDays, at, dayOf } from '../clock';
import type { Attendance, Company, Person, Workplace } from '../company';
import { RefusedMember } from '../errors';
import { bringUpOvertime } from '../requests/overtime';
import type { Input } from '../types';
import { closeRecord, mayBeRemote, openRecord, recordsOf, shiftsOn } from './day';
import { shiftOf } from './shifts';
import { markOf, positionOf } from './stamp';

const refusal = (reason: string) => new RefusedMember('StatusResponse', reason);
const refusals = { elsewhere: refusal, rule: refusal };

export const templateOf = (company: Company, id: string | null | undefined) =>
  company.templates.find((template) => template.id === id);

/** A clock-in of another day that was left open is closed first, at a time that the user is asked for. */
function closingTimeOf(company: Company, record: Attendance, time: string | null | undefined) {
  if (!time) {
    throw new RefusedMember(
      'ForceClockOutFromCurrentLocationWithDetails',
      `You did not clock out on ${record.day}`,
      {
        has_face_recognition: templateOf(company, record.timingId)?.needsFace ?? false,
        has_clock_out_time: false,
      },
    );
  }
  const start = record.in?.at ?? record.day;
  const sameDay = at(dayOf(start), time);
  const closingTime = sameDay > start ? sameDay : at(addDays(dayOf(start), 1), time);
  if (closingTime > company.now()) throw refusal('The clock-out time lies in the future');
  return closingTime;
}

/** Records a clock-in, or answers the workplaces to choose from. */
export function clockIn(
  company: Company,
  person: Person,
  input: Input<'ClockInInput'>,
): Attendance | Workplace[] {
  const day = input.date?.slice(0, 10) || company.today();
  const shift = shiftsOn(company, person, day).find(({ id }) => id === input.applicable_type_config_id);
  const template = templateOf(company, input.actual_work_day_template_id);
  if (!person.isFlexible || !shift || !template) throw refusal('You have no such work day on this date');
  if (day !== company.today()) throw refusal('You can only clock in today');
  const isRemote = input.from_home === 1;
  if (isRemote && !mayBeRemote(company, person, shift, day))
    throw refusal('This day can not be worked remotely');
  const open = openRecord(company, person);
  if (open?.day === day) throw refusal('You are already clocked in');
  const closingTime = open && closingTimeOf(company, open, input.manual_clock_out_time);

  const stamp = {
    position: positionOf(input),
    isMocked: input.mocked_location_in === 1,
    skipsPosition: input.skip_location_validation === 1,
    isRemote,
    workplaceId: input.clock_in_space_id,
    placeId: input.clock_in_sub_location_id,
    face: input.face,
    needsFace: isRemote ? template.needsFaceAtHome : template.needsFace,
  };
  const mark = markOf(company, shift, stamp, refusals);
  if (Array.isArray(mark)) return mark;
  if (open && closingTime) closeRecord(open, { at: closingTime });
  return company.begin(person, {
    day,
    shiftId: shift.id,
    timingId: template.id,
    in: mark,
    status: 'Ontime',
    isRemote,
  });
}

/** Records a clock-out, or answers the workplaces to choose from. */
export function clockOut(
  company: Company,
  person: Person,
  input: Input<'ClockOutInput'>,
): Attendance | Workplace[] {
  const record = recordsOf(company, person).find(({ id }) => id === input.clock_in_id);
  if (!record) throw refusal('You are not clocked in');
  if (record.out) throw refusal('You have already clocked out');
  const stamp = {
    position: positionOf(input),
    isMocked: input.mocked_location_out === 1,
    skipsPosition: input.skip_location_validation === 1,
    isRemote: record.isRemote,
    workplaceId: input.clock_out_space_id,
    placeId: input.clock_out_sub_location_id,
    face: input.face,
    needsFace: !record.isRemote && templateOf(company, record.timingId)?.needsFace,
  };
  const mark = markOf(company, shiftOf(person, record), stamp, refusals);
  if (Array.isArray(mark)) return mark;
  closeRecord(record, mark);
  bringUpOvertime(company, person, record);
  return record;
}
