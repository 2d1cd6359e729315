import { Calendar } from '@/components/dates/Calendar';

interface DatePickerDropDownProps {
  /** "YYYY-MM-DD"; alone, or the first day of a range. */
  timeFrom: string;
  timeTo?: string;
  isRange?: boolean;
  onChange: (days: { timeFrom: string; timeTo?: string }) => void;
}

/** The day of a request, or its first and last one: there a later day moves the end, and an earlier one begins anew. */
export const DatePickerDropDown = ({
  timeFrom,
  timeTo,
  isRange = false,
  onChange,
}: DatePickerDropDownProps) => (
  <Calendar
    from={timeFrom}
    to={isRange ? timeTo : undefined}
    onPick={(day) => onChange(isRange && day >= timeFrom ? { timeFrom, timeTo: day } : { timeFrom: day })}
  />
);
