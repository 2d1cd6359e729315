import * as types from '@/foundation/requests';
import type { Company } from '../company';
import { kindOf } from './kinds';
import type { FiledRequest } from './request';

type Wish = Omit<FiledRequest, 'id' | 'status'>;

/** Kinds that say nothing about the day's work, so that any other may stand beside them. */
const besideOthers: readonly string[] = [
  types.OVERTIME,
  types.EDIT_ATTENDANCE,
  types.EXPENSE_CLAIM,
  types.REQUEST_LOAN,
  types.OPEN_REQUEST,
];

/** Kinds that differ only in how they are paid. */
function family(company: Company, typeId: string) {
  const kind = kindOf(company, typeId);
  if (kind?.isPermission) return 'permission';
  return kind?.isAbsence && typeId !== types.DAY_OFF ? 'leave' : typeId;
}

function timesMeet(one: Wish, other: Wish) {
  if (!one.start || !one.end || !other.start || !other.end) return true;
  return one.start < other.end && other.start < one.end;
}

/** What else somebody asked for, or was granted, on the days of a request. */
export function overlapsOf(company: Company, wish: Wish & { id?: string }) {
  const others = company.requests.filter(
    (request) =>
      request !== wish &&
      request.personId === wish.personId &&
      request.status !== 'Rejected' &&
      request.from <= wish.to &&
      wish.from <= request.to,
  );
  const own = family(company, wish.typeId);
  const same = others.filter(
    (request) => family(company, request.typeId) === own && timesMeet(request, wish),
  );
  const isAbsence = kindOf(company, wish.typeId)?.isAbsence;
  const different = others.filter(
    (request) =>
      family(company, request.typeId) !== own &&
      ![request.typeId, wish.typeId].some((typeId) => besideOthers.includes(typeId)) &&
      (isAbsence || kindOf(company, request.typeId)?.isAbsence),
  );
  return { same, different };
}
