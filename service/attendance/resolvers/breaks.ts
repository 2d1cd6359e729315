/*
 * Starts, ends and describes the breaks of a running shift. They live in the list on the open
 * attendance record: breakIn adds an entry without an end, breakOut fills in that end, and
 * break_info reads the same list to tell what is left. Without an open record there is nothing to
 * start, end or describe.
 */
import { at, duration, timeOf } from '../../clock';
import type { Break, Company, Person } from '../../company';
import { type Context, caller } from '../../context';
import { exception } from '../../errors';
import { faceOwner } from '../../faces/owner';
import { userAnswer } from '../../people/people';
import { attendingPerson, has } from '../../rights';
import type { Answer, Input, Mutations, Queries } from '../../types';
import { breakTimeLeft, openBreakOf, openRecord } from '../day';

/** The running shift and the rules for its breaks; nothing for those who may take none. */
function breaksOf(company: Company, person: Person) {
  const record = openRecord(company, person);
  const rules = person.profile.breaks;
  // Record and rules are returned together so that callers have both or neither. People with
  // flexible hours get nothing even if their profile has rules.
  return record && rules && !person.isFlexible ? { record, rules } : undefined;
}

/** For oneself a right is needed; who may act for others needs no other. */
function breakSubject(context: Context, input: Input<'BreakInOutInput'> | undefined) {
  // Who stands at a kiosk is known by the face alone.
  if (caller(context).userType === 'Office' && !input?.user_id) return faceOwner(context, input?.face);
  // A kiosk that does send a user_id comes this way too, and its face is then not looked at here.
  const person = attendingPerson(context, input?.user_id);
  if (person === caller(context) && !has(person, 'TAKE_BREAKS')) throw exception('You may not take breaks');
  return person;
}

function breakAnswer(company: Company, person: Person, { id, from, to }: Break): Answer<'BreakInOutUnion'> {
  // The date is that of the start, so a break from 23:50 to 00:10 belongs to the first day.
  return {
    __typename: 'BreakInOut',
    id,
    user: userAnswer(company, person),
    date: from.slice(0, 10),
    break_in_time: from,
    break_out_time: to,
  };
}

export const breakQueries: Queries = {
  break_info(_: never, context) {
    const { company } = context;
    const person = caller(context);
    const breaks = has(person, 'TAKE_BREAKS') && breaksOf(company, person);
    if (!breaks) return null;
    const { record, rules } = breaks;
    const left = breakTimeLeft(company, record, rules);
    // Intervals are placed on the record's day, not on today's date. A running break already
    // counts as used: with 3 sessions and 2 entries, one of them open, 1 remains. The lower bound
    // keeps the count at 0 if more entries exist than the rules allow.
    return {
      status: 'success',
      on_break: openBreakOf(record) !== undefined,
      can_end_break: !rules.startsByItself,
      has_limit: true,
      break_type: rules.intervals ? 'fixed' : 'flexible',
      start_break: rules.startsByItself ? 'auto' : 'manual',
      break_interval: rules.intervals?.map(({ start, end }) => ({
        start: at(record.day, start),
        end: at(record.day, end),
      })),
      current_remaining_break_session_duration: duration(left.ofSession),
      remaining_break_duration: duration(left.ofDay),
      max_break_session_duration: duration(rules.sessionMinutes),
      remaining_break_sessions: Math.max(0, rules.sessions - record.breaks.length),
    };
  },
};

export const breakMutations: Mutations = {
  breakIn({ input }: { input?: Input<'BreakInOutInput'> }, context) {
    const { company } = context;
    const person = breakSubject(context, input);
    const breaks = breaksOf(company, person);
    if (!breaks) throw exception('You are not signed in, or may not take breaks');
    const { record, rules } = breaks;
    if (openBreakOf(record)) throw exception('You are already on a break');
    // The moment is read once, so the time that is checked is also the time that is stored.
    const now = company.now();
    const time = timeOf(now).slice(0, 5);
    // Times are compared as texts of hours and minutes, which needs leading zeros on both sides.
    // The start belongs to the interval and the end does not: for 12:00 to 12:30, a break can
    // begin at 12:29 but not at 12:30.
    if (rules.intervals && !rules.intervals.some(({ start, end }) => start <= time && time < end)) {
      throw exception('This is not the time for a break');
    }
    // The number of sessions and the minutes of the day are separate limits, and reaching either
    // one refuses the break.
    if (record.breaks.length >= rules.sessions || breakTimeLeft(company, record, rules).ofDay === 0) {
      throw exception('You have no breaks left today');
    }
    const pause = { id: company.nextId(), from: now };
    record.breaks.push(pause);
    return breakAnswer(company, person, pause);
  },

  breakOut({ input }: { input?: Input<'BreakInOutInput'> }, context) {
    const { company } = context;
    const person = breakSubject(context, input);
    // The rules are not consulted here, so a break that is already running can be ended even if
    // the profile has changed since it began.
    const pause = openBreakOf(openRecord(company, person));
    if (!pause) throw exception('You are not on a break');
    pause.to = company.now();
    return breakAnswer(company, person, pause);
  },
};
