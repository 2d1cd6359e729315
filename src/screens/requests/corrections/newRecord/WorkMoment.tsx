import { DatePicker } from '@/components/dates/DatePicker';
import { textKey } from '@/foundation/i18n';
import { momentOf, momentText, type Side } from '../moments';
import type { NewRecord } from './useNewRecord';

const fields = {
  start: { name: 'sign_in_time', label: textKey('sign in time') },
  end: { name: 'sign_out_time', label: textKey('sign out time') },
} as const;

/** When the employee came or left. The day follows from the time, until somebody picks it, too. */
export function WorkMoment({ record, side }: { record: NewRecord; side: Side }) {
  const { work, dispatch, errors } = record;
  const { name, label } = fields[side];
  const picked = record.form[name];

  function pick(moment: string, isDayPicked: boolean) {
    const { day, time } = momentOf(moment, '');
    dispatch({ type: 'CHANGE', name, value: { day: isDayPicked ? day : picked.day, time } });
  }

  return (
    <DatePicker
      label={label}
      mode="datetime"
      mustBeSet
      placeholder="select date"
      value={momentText(work[side])}
      startsAt={picked.time ? undefined : `${work[side].day} 00:00`}
      {...work.hoursOf(side)}
      onChange={pick}
      error={errors[name]}
    />
  );
}
