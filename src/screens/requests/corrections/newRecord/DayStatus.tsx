import { MarkedChoices } from '@/components/form/MarkedChoices';
import { RecordSelect } from '@/components/select/RecordSelect';
import { textKey } from '@/foundation/i18n';
import { leavePayments } from '../../choices';
import { halvesFor, isCustomLeave, isHalf } from '../leaveKinds';
import type { SignInAction } from './signInReducer';
import type { NewRecord } from './useNewRecord';

const statuses = [
  { value: 'attended', label: textKey('attended') },
  { value: 'Leave', label: textKey('on leave') },
  { value: 'Absent', label: textKey('Absent') },
] as const;

const dayTypes = [
  { value: 'normal', label: textKey('normal') },
  { value: '1st_half', label: textKey('1st half day') },
  { value: '2nd_half', label: textKey('2nd half day') },
] as const;

const statusAction = (value: (typeof statuses)[number]['value']): SignInAction =>
  value === 'Leave' ? { type: 'CHANGE_STATUS_LEAVE' } : { type: 'CHANGE', name: 'status', value };

/** What became of a normal work day. */
export function DayStatus({ record }: { record: NewRecord }) {
  const { form, dispatch, leaveTypes, errors, isSaving: disabled } = record;

  return (
    <>
      <MarkedChoices
        label="status"
        options={statuses}
        value={form.status}
        onChange={(status) => dispatch(statusAction(status))}
        disabled={disabled}
      />
      {form.status === 'Leave' ? (
        <>
          <RecordSelect
            label="leave type"
            placeholder="select type"
            data={leaveTypes}
            skipLocalization={false}
            loading={record.employee.loading}
            disabled={disabled}
            value={form.leave_type}
            onChange={(value) => dispatch({ type: 'CHANGE', name: 'leave_type', value })}
            error={errors.day_sub_type}
          />
          {isCustomLeave(form.leave_type) && (
            <MarkedChoices
              label="custom leave payment type"
              options={leavePayments}
              value={form.custom_leave_payment_type}
              onChange={(value) => dispatch({ type: 'CHANGE', name: 'custom_leave_payment_type', value })}
              disabled={disabled}
              error={errors.custom_leave_payment_type}
            />
          )}
        </>
      ) : (
        <MarkedChoices
          label="day type"
          options={dayTypes}
          value={form.day_type}
          onChange={(payload) => dispatch({ type: 'CHANGE_DAY_TYPE', payload })}
          disabled={disabled}
          error={errors.day_type}
        />
      )}
      {isHalf(form.day_type) && (
        <MarkedChoices
          label="half day Payment Type"
          options={halvesFor(leaveTypes)}
          value={form.day_sub_type}
          onChange={(value) => dispatch({ type: 'CHANGE', name: 'day_sub_type', value })}
          disabled={disabled}
          error={errors.day_sub_type}
        />
      )}
    </>
  );
}
