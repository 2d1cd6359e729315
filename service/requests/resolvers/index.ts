/*
 * Answers the root fields for requests: lists, single requests, the request of a day, comments and
 * cancellations. A list first settles whose requests count, then requestsOf filters and orders
 * them and answerList cuts out one page. Single requests, comments and cancellations pass through
 * visibleRequest, which decides whether the caller may see the request, before further rights are
 * checked or anything is changed. An isFlexible flag runs through these helpers to tell requests
 * on flexible hours from the others. The requests themselves live in the company object of the
 * context, and a new comment is written straight onto them.
 */
import { withoutGaps } from '@/foundation/withoutGaps';
import type { Company, Person } from '../../company';
import { type Context, caller } from '../../context';
import { exception, missingRight, refusal } from '../../errors';
import { pageOf } from '../../lists';
import { tellComment } from '../../notifications/occasions';
import { departmentsAbove } from '../../people/departments';
import { callerWith, peopleUnder } from '../../rights';
import type { Input, Mutations, Queries } from '../../types';
import { cancel } from '../deciding';
import { kindIds, kindOf } from '../kinds';
import { type FiledRequest, findRequest, utcNow } from '../request';
import { anyRequestAnswer, commentAnswer, flexRequestAnswer, requestAnswer } from './answers';
import { decidingMutations } from './deciding';
import { editingMutations, editingQueries } from './editing';
import { filingMutations } from './filing';
import { requestOptionQueries } from './options';

type Filter = Input<'RequestFilterInput'> | null | undefined;

interface ListArguments {
  first?: number;
  page?: number;
  input?: Filter;
}

/**
 * The numbers by which a filter names a status. A filter of [2] keeps Pending requests and drops
 * Accepted ones, whose code is 1.
 */
const statusCodes = { Rejected: 0, Accepted: 1, Pending: 2 };

/** An empty list of ids, and one that was not sent, leave nothing out. */
function isAmong(
  ids: readonly (string | number | null | undefined)[] | null | undefined,
  id: string | number | undefined,
) {
  // Once something is chosen, an undefined id no longer passes: with one office chosen, a person
  // without an office is left out, though the same person passes when no office is chosen.
  const chosen = withoutGaps(ids);
  return chosen.length === 0 || (id !== undefined && chosen.includes(id));
}

/** Newest first. */
function requestsOf(company: Company, people: Person[], filter: Filter): FiledRequest[] {
  const ids = new Set(people.map(({ id }) => id));
  // A request passes when it overlaps the range, not just when it lies inside it: one from the
  // 10th to the 12th is kept for a range from the 12th to the 15th. Either end may be missing and
  // then sets no limit.
  const { from, to } = filter?.dateRange ?? {};
  // The sort is stable, so reversing first puts the later of two requests with the same filing
  // time ahead. A request without a filing time counts as the empty text and ends up last.
  return company.requests
    .filter(
      (request) =>
        ids.has(request.personId) &&
        isAmong(filter?.status, statusCodes[request.status]) &&
        isAmong(filter?.request_type_id, request.typeId) &&
        (!from || request.to >= from) &&
        (!to || request.from <= to),
    )
    .toReversed()
    .toSorted((one, other) => (other.filedAt ?? '').localeCompare(one.filedAt ?? ''));
}

/** Whose requests somebody may see, oneself left out. */
function reviewedPeople(context: Context, filter: Filter) {
  const { company } = context;
  const asking = callerWith(context, 'VIEW_EMPLOYEE_REQUESTS', 'BUSINESS_PARTNER_PRIVILEGES');
  // Without a name this is the empty text, which every name includes, so the test below then drops
  // nobody.
  const name = filter?.name?.trim().toLowerCase() ?? '';
  // A person matches when at least one of the ids that departmentsAbove gives for their department
  // was chosen.
  const departmentIds = withoutGaps(filter?.department_id);
  return peopleUnder(company, asking, 'VIEW_EMPLOYEE_REQUESTS').filter(
    (person) =>
      person !== asking &&
      (!filter?.emp_id || person.id === filter.emp_id) &&
      (!filter?.directManaged || person.managerId === asking.id) &&
      person.name.toLowerCase().includes(name) &&
      (departmentIds.length === 0 ||
        departmentsAbove(company, person.departmentId).some((id) => departmentIds.includes(id))) &&
      isAmong(filter?.office_id, person.officeId) &&
      isAmong(filter?.position_id, person.positionId),
  );
}

function answerList(company: Company, requests: FiledRequest[], { first, page }: ListArguments) {
  // The page is cut before the answers are built, so anyRequestAnswer runs just for the rows that
  // are sent.
  const { data, paginatorInfo } = pageOf(requests, first, page);
  return { paginatorInfo, data: data.map((request) => anyRequestAnswer(company, request)) };
}

/** A request that is one's own, or of somebody whose requests one may see. */
export function visibleRequest(context: Context, id: string | null | undefined, isFlexible: boolean) {
  const { company } = context;
  const asking = caller(context);
  const request = findRequest(company, id, isFlexible);
  if (!request) throw refusal('This request no longer exists');
  // Who filed a request for somebody else counts as its owner here, and so can still open it
  // without the right to view that person's requests.
  const isOwn = [request.personId, request.filedById].includes(asking.id);
  const owner = company.person(request.personId);
  // When the person is no longer found, owner is undefined and this test fails, which leaves the
  // request to whoever filed it or has its person id.
  const isUnder = owner && peopleUnder(company, asking, 'VIEW_EMPLOYEE_REQUESTS').includes(owner);
  if (!isOwn && !isUnder) throw missingRight();
  return request;
}

function requestOfDay(
  context: Context,
  { emp_id, date, type }: { emp_id?: string; date?: string; type?: string },
  isFlexible: boolean,
) {
  // Takes the last match in the order of the company's list and passes over rejected requests, so
  // an earlier one that still stands can be found. Both end days count, and without a date nothing
  // matches.
  const found = context.company.requests.findLast(
    (request) =>
      Boolean(request.isFlexible) === isFlexible &&
      request.personId === emp_id &&
      request.typeId === type &&
      request.status !== 'Rejected' &&
      date !== undefined &&
      request.from <= date &&
      date <= request.to,
  );
  // Having found a request does not mean the caller may see it: the second lookup by id applies
  // the rights, and throws instead of answering null when they are missing.
  return found && visibleRequest(context, found.id, isFlexible);
}

/**
 * The fields written out here come after the spreads, so they would replace a spread field of the
 * same name.
 */
export const requestQueries: Queries = {
  ...requestOptionQueries,
  ...editingQueries,

  // Just the status, type and date parts of the filter have an effect here, since the caller is
  // the one person whose requests are listed.
  requests(list: ListArguments, context) {
    const { company } = context;
    return answerList(company, requestsOf(company, [caller(context)], list.input), list);
  },

  users_requests_by_role(list: ListArguments, context) {
    const { company } = context;
    const people = reviewedPeople(context, list.input);
    return answerList(company, requestsOf(company, people, list.input), list);
  },

  get_request: ({ id }: { id?: string }, context) =>
    requestAnswer(context.company, visibleRequest(context, id, false)),

  flex_request: ({ id }: { id?: string }, context) =>
    flexRequestAnswer(context.company, visibleRequest(context, id, true)),

  view_request(which: { emp_id?: string; date?: string; type?: string }, context) {
    const request = requestOfDay(context, which, false);
    return request ? requestAnswer(context.company, request) : null;
  },

  view_flex_request(which: { emp_id?: string; date?: string; type?: string }, context) {
    const request = requestOfDay(context, which, true);
    return request ? flexRequestAnswer(context.company, request) : null;
  },

  request_types(_: never, context) {
    const { company } = context;
    caller(context);
    const ids = [...kindIds, ...company.ownLeaves.map(({ id }) => id)];
    return { data: ids.map((id) => ({ id, name: kindOf(company, id)?.name })) };
  },
};

interface CommentInput {
  id?: string | null;
  requestId: string | null | undefined;
  comment?: string | null;
  attachments?: (File | null | undefined)[] | null;
}

async function writeComment(context: Context, isFlexible: boolean, input: CommentInput) {
  const { company } = context;
  const person = caller(context);
  const request = visibleRequest(context, input.requestId, isFlexible);
  // Narrower than in visibleRequest: somebody who filed the request for another person can see it,
  // but needs the rights for commenting on others' requests.
  const isOwn = request.personId === person.id;
  if (isOwn) callerWith(context, 'COMMENT_ON_MY_REQUESTS');
  else callerWith(context, 'COMMENT_ON_REQUESTS', 'BUSINESS_PARTNER_PRIVILEGES');
  const files = withoutGaps(input.attachments);
  // A file alone is enough. Text made of spaces alone counts as empty, but text that passes is
  // kept untrimmed.
  if (!input.comment?.trim() && files.length === 0) throw refusal('The comment is empty');
  const comment = {
    id: company.nextId(),
    personId: person.id,
    text: input.comment ?? '',
    fileIds: await Promise.all(files.map((file) => company.keepUpload(file))),
    at: utcNow(company),
  };
  // The existing comments are read after the uploads have finished, so a comment added to this
  // request in the meantime is kept. Reading them before the await would lose it.
  request.comments = [...(request.comments ?? []), comment];
  tellComment(company, request, comment);
  return commentAnswer(company, request, comment);
}

/** Own requests may be withdrawn; those of others by who may decide on them. */
function cancelledRequest(
  context: Context,
  isFlexible: boolean,
  id: string | null | undefined,
  endDay?: string | null,
) {
  const { company } = context;
  const asking = caller(context);
  const request = visibleRequest(context, id, isFlexible);
  const owner = company.person(request.personId);
  const rights = ['MANAGE_EMPLOYEE_REQUESTS', 'APPLY_FOR_EDIT_ATTENDANCE_REQUESTS_ON_BEHALF'] as const;
  // Either right is enough for somebody else's request, but it must cover the owner, so a request
  // whose person is not found can be cancelled just by its own people.
  const isAllowed =
    [request.personId, request.filedById].includes(asking.id) ||
    rights.some((right) => owner && peopleUnder(company, asking, right).includes(owner));
  if (!isAllowed) throw exception('You may not cancel this request');
  cancel(company, request, endDay);
  return request;
}

export const requestMutations: Mutations = {
  ...filingMutations,
  ...decidingMutations,
  ...editingMutations,

  // The two comment inputs name the request's id differently; both are brought to requestId so
  // that writeComment can serve them alike.
  upsert_comment: ({ input }: { input: Input<'RequestCommentInput'> }, context) =>
    writeComment(context, false, { ...input, requestId: input.request_id }),

  upsert_flex_request_comment: ({ input }: { input: Input<'FlexRequestCommentInput'> }, context) =>
    writeComment(context, true, { ...input, requestId: input.flex_request_id }),

  cancel_request: ({ id, end_date }: { id?: string; end_date?: string }, context) =>
    requestAnswer(context.company, cancelledRequest(context, false, id, end_date)),

  cancel_flex_request: ({ input }: { input: Input<'CancelFlexRequestInput'> }, context) =>
    flexRequestAnswer(context.company, cancelledRequest(context, true, input.id, input.end_date)),
};
