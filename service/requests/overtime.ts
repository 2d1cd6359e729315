import { OVERTIME, OVERTIME_PERMISSION } from '@/foundation/requests';
import { endOfWork, minutesOf, recordsOf } from '../attendance/day';
import { duration, minutesBetween } from '../clock';
import type { Attendance, Company, Person } from '../company';
import { tellAwaited } from '../notifications/occasions';
import { approvalsFor } from './approvals';
import { addRequest } from './request';

/** How much longer than planned somebody has worked in a shift, or on a flexible day. Who comes before its time works no longer. */
function minutesOver(company: Company, person: Person, record: Attendance) {
  const { day, shiftId, timingId, out } = record;
  if (person.isFlexible) {
    const work = recordsOf(company, person, day).filter((one) => one.in && one.shiftId === shiftId);
    const template = company.templates.find(({ id }) => id === timingId);
    return template ? minutesOf(company, work) - template.hours * 60 : 0;
  }
  return out ? minutesBetween(endOfWork(company, person, record), out.at) : 0;
}

/** Once somebody signs out who was permitted to work longer, their manager is asked to pay for it. */
export function bringUpOvertime(company: Company, person: Person, record: Attendance) {
  const ofDay = company.requests.filter(
    ({ personId, from }) => personId === person.id && from === record.day,
  );
  const isPermitted = ofDay.some(
    ({ typeId, status, timingId = record.timingId }) =>
      typeId === OVERTIME_PERMISSION && status === 'Accepted' && timingId === record.timingId,
  );
  const minutes = Math.floor(minutesOver(company, person, record));
  if (!isPermitted || minutes <= 0) return;
  const overtime = { hours: duration(minutes) };
  const known = ofDay.find(({ typeId, timingId }) => typeId === OVERTIME && timingId === record.timingId);
  if (known) {
    // They have come back, or the first sign-out was a mistake.
    if (known.status === 'Pending') known.overtime = overtime;
    return;
  }
  const request = addRequest(company, {
    isFlexible: person.isFlexible,
    personId: person.id,
    filedById: person.id,
    typeId: OVERTIME,
    from: record.day,
    to: record.day,
    timingId: record.timingId,
    status: 'Pending',
    overtime,
    approvals: approvalsFor(company, person),
  });
  tellAwaited(company, request);
}
