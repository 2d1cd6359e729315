import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { DatePicker } from '@/components/dates/DatePicker';
import { Choices } from '@/components/form/Choices';
import { FieldError } from '@/components/form/FieldError';
import { Labelled } from '@/components/form/Labelled';
import { Card } from '@/components/looks/Card';
import { RecordSelect } from '@/components/select/RecordSelect';
import { textKey } from '@/foundation/i18n';
import { timeText } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { SignInRecordFormState } from './signInReducer';
import type { NewRecord } from './useNewRecord';

const kinds = [
  { value: 'CHANGE_STATUS_DAYOFF', label: textKey('set as day off') },
  { value: 'NORMAL_WORK_DAY', label: textKey('normal work day') },
  { value: 'EXCEPTIONAL_WORK_DAY', label: textKey('exceptional shift') },
] as const;

function kindOf({ status, treat_as_normal }: SignInRecordFormState) {
  if (status === 'DayOff') return 'CHANGE_STATUS_DAYOFF';
  return treat_as_normal ? 'NORMAL_WORK_DAY' : 'EXCEPTIONAL_WORK_DAY';
}

/** Whose day it was, which one, and of what kind. */
export function KindOfDayCard({ record }: { record: NewRecord }) {
  const { t } = useTranslation();
  const { form, dispatch, options, errors, isSaving } = record;
  const recorded = withoutGaps(record.recorded).map(({ status, sign_in_time, sign_out_time }) =>
    sign_in_time
      ? `${timeText(sign_in_time)} ~ ${timeText(sign_out_time) || '--:--'}`
      : t(status?.toLowerCase() ?? ''),
  );

  return (
    <Card>
      <RecordSelect
        label="employee"
        placeholder="select employee"
        data={options.answer?.usersMenu}
        searchable
        loading={options.loading}
        disabled={isSaving}
        value={form.employee_id}
        onChange={(value) => dispatch({ type: 'CHANGE', name: 'employee_id', value })}
        error={errors.employee_id}
      />
      <View>
        <Choices
          name="day type"
          options={kinds}
          value={kindOf(form)}
          onChange={(type) => dispatch({ type })}
          isDisabled={() => isSaving}
        />
        <FieldError>{errors.status}</FieldError>
      </View>
      <DatePicker
        label="date"
        placeholder="select date"
        value={form.date}
        onChange={(day) => dispatch({ type: 'PICK_DAY', day })}
        error={errors.date}
      />
      {recorded.length > 0 && <Labelled label="recorded so far">{recorded.join('\n')}</Labelled>}
    </Card>
  );
}
