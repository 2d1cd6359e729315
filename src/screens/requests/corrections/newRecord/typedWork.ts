import { timeReadFrom } from '@/components/dates/typedTime';
import { today } from '@/foundation/time';
import type { SignInRecordParams } from '@/navigation/routes';
import {
  isTimeToCome,
  momentOf,
  openingOf,
  type Picked,
  type SignInWindow,
  type TimingMenu,
  windowOf,
  workMeant,
} from '../moments';
import type { SignInRecordFormState, SignTime } from './signInReducer';

/** When sign-ins are expected: by the chosen timing, else by the shift for whose sake the record was begun. */
export function expectedWindow(
  form: SignInRecordFormState,
  timings: TimingMenu,
  { employeeId, selectedDay, opening, closing }: SignInRecordParams,
): SignInWindow {
  if (form.work_timing_id) return windowOf(form.work_timing_id, timings);
  const isOfShift = form.treat_as_normal && form.employee_id === employeeId && form.date === selectedDay;
  return isOfShift ? { opening, closing } : {};
}

/** What the pickers of both times are told. A day follows from the time beside it, until another one is picked. */
export function pickersFor(
  { date, sign_in_time, sign_out_time }: SignInRecordFormState,
  window: SignInWindow,
) {
  const work = { day: date ?? today(), ...window };
  const entered: Record<'start' | 'end', Picked> = {
    start: sign_in_time ? momentOf(sign_in_time, work.day) : {},
    end: sign_out_time ? momentOf(sign_out_time, work.day) : {},
  };
  const { pickers } = workMeant(work, entered);

  function pickerOf(side: 'start' | 'end') {
    const { typedFrom, startsAt } = pickers[side];
    const dayOf = (time: string) => workMeant(work, { ...entered, [side]: { time } })[side].day;
    const usualDay = dayOf(startsAt);
    const { day = usualDay } = entered[side];
    return { typedFrom, startsAt: `${day} ${startsAt}`, dayOf: day === usualDay ? dayOf : undefined };
  }

  return { sign_in_time: pickerOf('start'), sign_out_time: pickerOf('end') };
}

/**
 * Times that were entered while sign-ins were expected in another window, or nobody knew when: as they are meant of the work that begins
 * in this one. AM and PM stay where somebody has chosen them, and so does a day. All stays where only the times as they are make sense:
 * people also work at other hours than their shift.
 */
export function readAnew(form: SignInRecordFormState, former: SignInWindow, window: SignInWindow) {
  const { sign_in_time: start } = form;
  const enteredFor = pickersFor(form, former);
  const date = form.date ?? today();
  const work = { day: enteredFor.sign_in_time.dayOf ? date : momentOf(start, date).day, ...window };
  if (!openingOf(work) || isTimeToCome(work, start)) return form;

  function read(record: SignInRecordFormState, name: SignTime): SignInRecordFormState {
    const { day, time } = momentOf(record[name], '');
    if (!time) return record;
    const { typedFrom, dayOf } = pickersFor({ ...record, [name]: null }, window)[name];
    const meant = timeReadFrom(typedFrom, time);
    if (meant !== time && form.chosenHalves.includes(name)) return record;
    const isDayPicked = !enteredFor[name].dayOf;
    return { ...record, [name]: `${isDayPicked ? day : (dayOf?.(meant) ?? day)} ${meant}` };
  }

  // An end follows from its beginning.
  const begun = read(form, 'sign_in_time');
  const anew = read(begun, 'sign_out_time');
  if (!start) return anew;
  const isInOrder = !anew.sign_out_time || anew.sign_out_time > (anew.sign_in_time ?? '');
  return isInOrder && isTimeToCome(work, anew.sign_in_time) ? anew : form;
}
