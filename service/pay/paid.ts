import { OPEN_REQUEST, OVERTIME } from '@/foundation/requests';
import { addDays } from '../clock';
import type { Attendance, Company } from '../company';
import { RefusedMember } from '../errors';
import type { FiledRequest } from '../requests/request';

/** What somebody did on a paid day stays as it was paid. */
export const isPaidDay = ({ paidUntil = '' }: Company, day: string) => day <= paidUntil;

/** The first day from a certain one on that isn't paid. */
export const unpaidFrom = ({ paidUntil = '' }: Company, day: string) =>
  day <= paidUntil ? addDays(paidUntil, 1) : day;

/** Refuses to change a day that is paid. */
export function checkUnpaid(company: Company, { personId, day }: Pick<Attendance, 'personId' | 'day'>) {
  if (!isPaidDay(company, day)) return;
  throw new RefusedMember('PaidPayrollException', 'The payroll of these days is already paid', {
    employee: { user: { id: personId, name: company.person(personId)?.name } },
    Payroll: { id: company.paidUntil?.slice(0, 7), status: { status: 'Paid' } },
  });
}

type Asked = Pick<FiledRequest, 'personId' | 'typeId' | 'from' | 'overtime'>;

/** The day with whose payroll a request is paid: overtime with the month that is chosen for it, however long ago it was worked. */
function payDayOf({ typeId, from, overtime }: Asked) {
  if (typeId === OPEN_REQUEST) return undefined;
  return typeId === OVERTIME ? overtime?.payableAt : from;
}

export function isPaidRequest(company: Company, request: Asked) {
  const day = payDayOf(request);
  return day !== undefined && isPaidDay(company, day);
}

/** Refuses to change what a request means for a payroll that is paid; what comes after a day of it may go. */
export function checkUnpaidRequest(company: Company, request: Asked, endDay?: string | null) {
  const day = payDayOf(request);
  if (day) checkUnpaid(company, { personId: request.personId, day: endDay ? addDays(endDay, 1) : day });
}
