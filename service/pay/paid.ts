import { OPEN_REQUEST, OVERTIME } from '@/foundation/requests';
import { addDays } from '../clock';
import type { Attendance, Company } from '../company';
import { RefusedMember } from '../errors';
import type { FiledRequest } from '../requests/request';

/** What somebody did on a paid day stays as it was paid. */
export const isPaidDay = ({ paidUntil = '' }: Company, day: string) => day <= paidUntil;

/** Refuses to change a day that is paid. */
export function checkUnpaid(company: Company, { personId, day }: Pick<Attendance, 'personId' | 'day'>) {
  if (!isPaidDay(company, day)) return;
  throw new RefusedMember('PaidPayrollException', 'The payroll of these days is already paid', {
    employee: { user: { id: personId, name: company.person(personId)?.name } },
    Payroll: { id: company.paidUntil?.slice(0, 7), status: { status: 'Paid' } },
  });
}

type Asked = Pick<FiledRequest, 'personId' | 'typeId' | 'from' | 'overtime'>;

/** Refuses to change what a request means for a payroll that is paid; what comes after a day of it may go. */
export function checkUnpaidRequest(company: Company, request: Asked, endDay?: string | null) {
  const { personId, typeId, from, overtime } = request;
  if (typeId === OPEN_REQUEST) return;
  // It is paid with the month that is chosen for it, however long ago it was worked.
  const day = typeId === OVERTIME ? overtime?.payableAt : from;
  if (day) checkUnpaid(company, { personId, day: endDay ? addDays(endDay, 1) : day });
}
