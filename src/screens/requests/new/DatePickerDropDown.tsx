import { useRef } from 'react';
import { Calendar } from '@/components/dates/Calendar';
import { DOUBLE_PRESS } from '@/platform/strayPresses';

interface DatePickerDropDownProps {
  /** "YYYY-MM-DD"; alone, or the first day of a range. */
  timeFrom: string;
  timeTo?: string;
  isRange?: boolean;
  /** Answers whether somebody has just chosen the day that stands there: another one can be the last. */
  isDayTapped: () => boolean;
  onChange: (days: { timeFrom: string; timeTo?: string }) => void;
}

/** The day of a request, or its first and last one: a later day after the first tap is the last one, any other tap begins anew. */
export function DatePickerDropDown({
  timeFrom,
  timeTo = timeFrom,
  isRange = false,
  isDayTapped,
  onChange,
}: DatePickerDropDownProps) {
  /** The last day, and when it was tapped. */
  const end = useRef({ day: '', at: 0 });

  function pick(day: string) {
    const isEnd = isRange && timeTo === timeFrom && day > timeFrom && isDayTapped();
    const isDouble = !isEnd && day === end.current.day && Date.now() - end.current.at < DOUBLE_PRESS.time;
    if (isEnd || isDouble) end.current = { day, at: Date.now() };
    // The second tap of a double one would make a first day of the last one.
    if (!isDouble) onChange(isEnd ? { timeFrom, timeTo: day } : { timeFrom: day });
  }

  return <Calendar from={timeFrom} to={isRange ? timeTo : undefined} onPick={pick} />;
}
