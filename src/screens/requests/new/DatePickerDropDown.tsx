import { Calendar } from '@/components/dates/Calendar';

interface DatePickerDropDownProps {
  /** "YYYY-MM-DD"; alone, or the first day of a range. */
  timeFrom: string;
  timeTo?: string;
  isRange?: boolean;
  /** Off while nobody has chosen the day that stands there. */
  isPicked: boolean;
  onChange: (days: { timeFrom: string; timeTo?: string }) => void;
}

/** The day of a request, or its first and last one: a later day after the first tap is the last one, any other tap begins anew. */
export function DatePickerDropDown({
  timeFrom,
  timeTo = timeFrom,
  isRange = false,
  isPicked,
  onChange,
}: DatePickerDropDownProps) {
  const lacksEnd = isRange && isPicked && timeTo === timeFrom;

  const pick = (day: string) =>
    onChange(lacksEnd && day > timeFrom ? { timeFrom, timeTo: day } : { timeFrom: day });

  return <Calendar from={timeFrom} to={isRange ? timeTo : undefined} onPick={pick} />;
}
