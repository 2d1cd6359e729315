import { today } from '@/foundation/time';
import type { SignInRecordParams } from '@/navigation/routes';
import { momentOf, type Picked, type SignInWindow, type TimingMenu, windowOf, workMeant } from '../moments';
import type { SignInRecordFormState } from './signInReducer';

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
