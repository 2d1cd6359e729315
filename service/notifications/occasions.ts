import { signInOutAnswer } from '../attendance/resolvers/records';
import type { Attendance, Company, Person } from '../company';
import { pendingAcceptors } from '../requests/deciding';
import { kindOf } from '../requests/kinds';
import type { FiledRequest, RequestComment } from '../requests/request';
import { commentAnswer, requestAnswer } from '../requests/resolvers/answers';
import { notify } from './notifications';

/** Tells a manager of a request that awaits their word. */
export function tellAwaited(company: Company, request: FiledRequest) {
  const about = company.person(request.personId);
  if (!about) return;
  for (const id of pendingAcceptors(request)) {
    const to = company.person(id);
    if (!to) continue;
    notify(company, {
      to,
      about,
      title: 'New request',
      body: `${about.name} sent a request: ${kindOf(company, request.typeId)?.name}`,
      notifiable: request.isFlexible ? undefined : () => requestAnswer(company, request),
    });
  }
}

/** Tells whoever asked what others say about it. */
export function tellComment(company: Company, request: FiledRequest, comment: RequestComment) {
  const to = company.person(request.personId);
  const writer = company.person(comment.personId);
  if (!to || !writer || to === writer) return;
  notify(company, {
    to,
    title: 'New comment',
    body: `${writer.name} commented on your request: ${kindOf(company, request.typeId)?.name}`,
    notifiable: request.isFlexible
      ? undefined
      : () => ({ __typename: 'RequestComments', ...commentAnswer(company, request, comment) }),
  });
}

/** Tells whoever asked what was decided, or the next manager whose word is awaited. */
export function tellDecision(company: Company, request: FiledRequest, decidedBy: Person) {
  if (request.status === 'Pending') return tellAwaited(company, request);
  const to = company.person(request.personId);
  if (!to) return;
  const decision = request.status.toLowerCase();
  notify(company, {
    to,
    title: `Request ${decision}`,
    body: `${decidedBy.name} ${decision} your request: ${kindOf(company, request.typeId)?.name}`,
    notifiable: request.isFlexible ? undefined : () => requestAnswer(company, request),
  });
}

/** Whether somebody manages or follows another. */
export const looksAfter = (person: Person, other: Person) =>
  other.managerId === person.id || person.followedIds.includes(other.id);

/** What the applications call the two ends of work: they read the time of it from the record where it says so. */
const words = {
  shift: { in: ['Sign In', 'signed in'], out: ['Sign Out', 'signed out'] },
  flexible: { in: ['Clock In', 'clocked in'], out: ['Clock Out', 'clocked out'] },
} as const;

/** Tells those who look after somebody that they began or ended their work away from the workplace. */
export function tellElsewhere(company: Company, record: Attendance, end: 'in' | 'out') {
  const about = company.person(record.personId);
  if (!about || !record[end]?.isElsewhere) return;
  const [title, did] = words[about.isFlexible ? 'flexible' : 'shift'][end];
  for (const to of company.people.filter((person) => looksAfter(person, about))) {
    notify(company, {
      to,
      about,
      title,
      body: about.isFlexible ? `${about.name} ${did} outside the workplace` : `${about.name} ${did}`,
      notifiable: about.isFlexible ? undefined : () => signInOutAnswer(company, record),
    });
  }
}
