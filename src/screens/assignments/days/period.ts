import dayjs from 'dayjs';
import { dayText } from '../../../foundation/time';

/** The first and the last day of the current month. */
export const thisMonth = () => ({
  from: dayText(dayjs().startOf('month')),
  to: dayText(dayjs().endOf('month')),
});
