import { daysBetween } from '../../clock';
import type { Company, Person } from '../../company';
import { kindOf } from '../../requests/kinds';
import type { Answer, Input } from '../../types';
import { daysWithoutWork, reasonOfRest, requestsForRest, shiftsOn, workingStatus } from '../day';

/** What lists of employees tell, in the words of the attendance history; the other days have nothing to tell yet. */
const signInWords: Partial<Record<string, string>> = { Present: 'Ontime', Late: 'Late', Absent: 'Absent' };

function dayAnswer(company: Company, person: Person, day: string): Answer<'CalendarDay'> {
  const rest = reasonOfRest(company, person, day);
  const leave = requestsForRest(company, person, day).find(
    ({ typeId, status }) => status !== 'Rejected' && kindOf(company, typeId)?.isLeave,
  );
  const worked = person.isFlexible ? company.templates : company.timings;
  const names = shiftsOn(company, person, day).flatMap(({ timingIds }) =>
    worked.filter(({ id }) => id === timingIds[0]).map(({ name }) => name),
  );
  return {
    id: `${person.id}-${day}`,
    start: day,
    resource: `emp-${person.id}`,
    user_id: person.id,
    user_name: person.name,
    weekend: rest !== undefined && daysWithoutWork.includes(rest),
    sign_in_data: signInWords[workingStatus(company, person, day)],
    request_data: leave && `Leave---${leave.status === 'Accepted' ? 1 : 2}`,
    work_timing_names: names.join(','),
  };
}

/** The days of somebody's month. */
export const calendarDays = (company: Company, person: Person, { start, end }: Input<'calendarInput'>) =>
  daysBetween(start ?? '', end ?? '').map((day) => dayAnswer(company, person, day));
