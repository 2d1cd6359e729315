import { everyDay } from '../../clock';
import type { Company, Person } from '../../company';
import { kindOf } from '../../requests/kinds';
import type { Answer, Input } from '../../types';
import { daysWithoutWork, reasonOfRest, requestsForRest, shiftsShownOn, workingStatus } from '../day';

/** What lists of employees tell, in the words of the attendance history; the other days have nothing to tell yet. */
const signInWords: Partial<Record<string, string>> = { Present: 'Ontime', Late: 'Late', Absent: 'Absent' };

/** A leave, granted or written down, and one that is asked for; work counts more than either. */
function leaveOn(company: Company, person: Person, day: string, status: string) {
  if (status === 'Leave') return 'Leave---1';
  const isAskedFor = requestsForRest(company, person, day).some(
    (request) => request.status === 'Pending' && kindOf(company, request.typeId)?.isLeave,
  );
  return isAskedFor && status !== 'Present' && status !== 'Late' ? 'Leave---2' : undefined;
}

function dayAnswer(company: Company, person: Person, day: string): Answer<'CalendarDay'> {
  const rest = reasonOfRest(company, person, day);
  const status = workingStatus(company, person, day);
  const worked = person.isFlexible ? company.templates : company.timings;
  const names = shiftsShownOn(company, person, day).flatMap(({ timingIds }) =>
    worked.filter(({ id }) => id === timingIds[0]).map(({ name }) => name),
  );
  return {
    id: `${person.id}-${day}`,
    start: day,
    resource: `emp-${person.id}`,
    user_id: person.id,
    user_name: person.name,
    weekend: rest !== undefined && daysWithoutWork.includes(rest),
    sign_in_data: signInWords[status],
    request_data: leaveOn(company, person, day, status),
    work_timing_names: names.join(','),
  };
}

/** The days of somebody's month. */
export const calendarDays = (company: Company, person: Person, { start, end }: Input<'calendarInput'>) =>
  everyDay(start ?? '', end ?? '').map((day) => dayAnswer(company, person, day));
