import { addMinutes } from '../clock';
import type { Company } from '../company';
import { noticesOf } from './notifications';
import { tellDecision, tellElsewhere } from './occasions';

/** What was asked for and decided lately, and who worked elsewhere: a notification some hours before the other. */
export function addSampleNotifications(company: Company) {
  for (const request of company.requests) {
    const decidedBy = company.person(company.person(request.personId)?.managerId);
    if (decidedBy) tellDecision(company, request, decidedBy);
  }
  const away = company.attendance.findLast(({ personId, in: start }) => personId === '7' && start);
  if (away?.in) {
    away.in.isElsewhere = true;
    tellElsewhere(company, away, 'in');
  }
  noticesOf(company).forEach((notice, place, { length }) => {
    notice.time = addMinutes(notice.time, -7 * 60 * (length - 1 - place));
    notice.isSeen = length - place > 3;
  });
}
