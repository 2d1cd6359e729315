/*
 * Builds the answers that clients get for a filed request, in one form for fixed timings and
 * another for flexible hours. Both spread the same shared part first and then add the fields that
 * only their own form has. For lists, the flexible flag on the request picks the form. People are
 * given as functions, so looking one up waits until that field is called for. Mutations that file
 * or decide a request end here, after their changes, since the answer is read from the request as
 * it stands.
 */
import {
  ADDITIONAL_SHIFT,
  CHANGE_SHIFT,
  EDIT_ATTENDANCE,
  OPEN_REQUEST,
  OVERTIME,
} from '@/foundation/requests';
import { approvalLevels } from '../../approvals';
import { flag } from '../../attendance/resolvers/records';
import { duration, minutesBetween } from '../../clock';
import type { Company } from '../../company';
import { fileAnswer, userAnswer } from '../../people/people';
import type { Answer } from '../../types';
import { canCancel, pendingAcceptors } from '../deciding';
import { kindOf } from '../kinds';
import { type FiledRequest, type RequestComment, templateOf } from '../request';
import { flexTemplateAnswer, templateAnswer, wishedShiftInfo } from './shiftAnswers';

/**
 * The default covers a request with no file ids, so the field is an empty list and not undefined.
 */
const attachmentsOf = (company: Company, ids: string[] = []): Answer<'Attachment'>[] =>
  ids.map((id) => ({ file: fileAnswer(company, id) }));

/**
 * An id that finds nobody gives an empty result instead of failing, so one missing person doesn't
 * spoil the whole answer.
 */
function userOf(company: Company, id: string | undefined) {
  const person = company.person(id);
  return person && userAnswer(company, person);
}

/**
 * The request's id goes under a computed key: flex_request_id for a flexible request, request_id
 * for the others. The other key is then absent altogether.
 */
export function commentAnswer(company: Company, request: FiledRequest, comment: RequestComment) {
  return {
    id: comment.id,
    [request.isFlexible ? 'flex_request_id' : 'request_id']: request.id,
    user_id: comment.personId,
    user: () => userOf(company, comment.personId),
    comment: comment.text,
    attachments: attachmentsOf(company, comment.fileIds),
    created_at: comment.at,
  };
}

const isShiftRequest = ({ typeId }: FiledRequest) => [CHANGE_SHIFT, ADDITIONAL_SHIFT].includes(typeId);

/**
 * The __typename says which shape the data has, so each branch must set its own. A request whose
 * half is 'second' gives { __typename: 'AddInfo', data: 'second' }, and one with no shift, reason
 * or half to tell gives null.
 */
function addInfo(request: FiledRequest): Answer<'RequestAddInfo'> | null {
  if (isShiftRequest(request)) return { __typename: 'ChangeShiftInfo', ...wishedShiftInfo(request) };
  if (request.typeId === OPEN_REQUEST) return { __typename: 'OpenRequestInfo', data: request.reason };
  return request.half ? { __typename: 'AddInfo', data: request.half } : null;
}

/**
 * Unlike the fixed form, this one has no branch for half days, so a half on a flexible request
 * isn't told here.
 */
function flexAddInfo(request: FiledRequest): Answer<'FlexRequestAddInfo'> | null {
  if (isShiftRequest(request)) return { __typename: 'FlexChangeShiftInfo', ...wishedShiftInfo(request) };
  if (request.typeId === OPEN_REQUEST) return { __typename: 'FlexOpenRequestInfo', data: request.reason };
  return null;
}

/**
 * Overtime hours win even when start and end are set as well. Without overtime, 09:00 to 11:30
 * hands 150 minutes to duration. With only one of the two moments, or neither, the leave hours are
 * given, which are undefined for whole days.
 */
function lengthOf({ start, end, overtime, leaveHours }: FiledRequest) {
  if (overtime) return overtime.hours;
  return start && end ? duration(minutesBetween(start, end)) : leaveHours;
}

/** What both forms have in common. */
function sharedAnswer(company: Company, request: FiledRequest) {
  // Payable hours fall back to the hours asked for until a decision sets them apart; without
  // overtime both are undefined. The acceptors go through Number, so their ids must be numeric
  // text.
  return {
    id: request.id,
    type: request.typeId,
    requestType: { id: request.typeId, name: kindOf(company, request.typeId)?.name },
    status: request.status,
    employee: { user: () => userOf(company, request.personId) },
    req_day: request.from,
    interval_in_time: lengthOf(request),
    payable_interval_in_time: request.overtime?.payableHours ?? request.overtime?.hours,
    payable_at: request.overtime?.payableAt,
    from_home: flag(request.isRemote),
    documents: attachmentsOf(company, request.fileIds),
    number_of_comments: request.comments?.length ?? 0,
    pending_acceptors: pendingAcceptors(request).map(Number),
    layer_approvals: approvalLevels(company, request),
    canCancel: canCancel(company, request),
    created_at: request.filedAt,
  };
}

export function requestAnswer(
  company: Company,
  request: FiledRequest,
): Answer<'Request'> & { __typename: 'Request' } {
  // Somebody who isn't found counts as working in shifts, because the negation turns undefined
  // into true. For a person on flexible hours no timing matches, whatever id the request carries.
  const isInShifts = !company.person(request.personId)?.isFlexible;
  const timing = company.timings.find(
    ({ id }) => isInShifts && id === (request.shift?.timingId ?? request.timingId),
  );
  // Undefined when no record has the request's recordId, hence the optional chaining in the
  // correction fields.
  const record = company.attendance.find(({ id }) => id === request.recordId);
  // Spreading false adds nothing, so the sign-in fields exist only on corrections. There
  // sign_in_time is what the request wants, while actual_sign_in_out is what the record holds.
  const isCorrection = request.typeId === EDIT_ATTENDANCE;
  const isPermission = kindOf(company, request.typeId)?.isPermission;
  const template = templateOf(company, request);
  // A permission covers part of a day, so its time_from and time_to are moments; for other kinds
  // they are the first and last day.
  return {
    __typename: 'Request',
    ...sharedAnswer(company, request),
    time_from: isPermission ? request.start : request.from,
    time_to: isPermission ? request.end : request.to,
    from_field: flag(request.isInField),
    workTimingId: timing && { id: timing.id, name: timing.name },
    assignmentTemplate: template && templateAnswer(company, template),
    add_info: addInfo(request),
    subModel:
      request.typeId === OVERTIME
        ? { __typename: 'OverTime', overtime_payable_at: request.overtime?.payableAt }
        : null,
    comments: request.comments?.map((comment) => commentAnswer(company, request, comment)) ?? [],
    ...(isCorrection && {
      day_type: 'normal',
      sign_in_time: request.start,
      sign_out_time: request.end,
      sign_in_status: record?.status,
      sign_in_office_name: company.workplace(record?.in?.workplaceId)?.name,
      sign_out_office_name: company.workplace(record?.out?.workplaceId)?.name,
      actual_sign_in_out: { actualSignIn: record?.in?.at, actualSignOut: record?.out?.at },
    }),
  };
}

/**
 * The timing id is looked up among the day templates here, not among the work timings as in the
 * fixed form. The shift's own id comes before the request's.
 */
export function flexRequestAnswer(
  company: Company,
  request: FiledRequest,
): Answer<'FlexRequest'> & { __typename: 'FlexRequest' } {
  const day = company.templates.find(({ id }) => id === (request.shift?.timingId ?? request.timingId));
  const template = templateOf(company, request);
  return {
    __typename: 'FlexRequest',
    ...sharedAnswer(company, request),
    date_from: request.from,
    date_to: request.to,
    // With no separate filer stored, the employee counts as the creator.
    createdBy: () => userOf(company, request.filedById ?? request.personId),
    workDayTemplate: day && { id: day.id, name: day.name },
    flexAssignmentTemplate: template && flexTemplateAnswer(company, template),
    work_type: request.isInField ? 'field' : 'home',
    clock_in_time: request.typeId === EDIT_ATTENDANCE ? request.start : null,
    clock_out_time: request.typeId === EDIT_ATTENDANCE ? request.end : null,
    add_info: flexAddInfo(request),
    comments: request.comments?.map((comment) => commentAnswer(company, request, comment)) ?? [],
  };
}

/** As lists of both forms give it. */
export const anyRequestAnswer = (company: Company, request: FiledRequest): Answer<'AnyRequest'> =>
  request.isFlexible ? flexRequestAnswer(company, request) : requestAnswer(company, request);
