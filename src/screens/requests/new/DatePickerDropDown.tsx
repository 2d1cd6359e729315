import { useState } from 'react';
import { Calendar } from '@/components/dates/Calendar';

interface DatePickerDropDownProps {
  /** "YYYY-MM-DD"; alone, or the first day of a range. */
  timeFrom: string;
  timeTo?: string;
  isRange?: boolean;
  onChange: (days: { timeFrom: string; timeTo?: string }) => void;
}

/** The day of a request, or its first and last one: a later day after the first tap is the last one, any other tap begins anew. */
export function DatePickerDropDown({
  timeFrom,
  timeTo = timeFrom,
  isRange = false,
  onChange,
}: DatePickerDropDownProps) {
  // Nobody has chosen the day that stands there at the beginning.
  const [isPicked, setPicked] = useState(false);
  const lacksEnd = isRange && isPicked && timeTo === timeFrom;

  function pick(day: string) {
    setPicked(true);
    onChange(lacksEnd && day > timeFrom ? { timeFrom, timeTo: day } : { timeFrom: day });
  }

  return <Calendar from={timeFrom} to={isRange ? timeTo : undefined} onPick={pick} />;
}
