import { useTranslation } from 'react-i18next';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import { attachedTo } from '@/components/attachments/attachments';
import { DatePicker } from '@/components/dates/DatePicker';
import { TextField } from '@/components/form/TextField';
import type { useNewClaim } from './useNewClaim';

/** What was spent, when and for what, with the receipts. */
export function ClaimFields({ form }: { form: ReturnType<typeof useNewClaim> }) {
  const { t } = useTranslation();
  const { values, errors, change } = form;

  return (
    <>
      <DatePicker
        label="incurred at"
        value={values.incurred_at}
        error={errors.incurred_at}
        onChange={(incurred_at) => change({ incurred_at })}
      />
      <TextField
        label="Amount"
        placeholder="Enter amount"
        keyboardType="decimal-pad"
        value={values.amount}
        error={errors.amount}
        onChangeText={(amount) => change({ amount })}
      />
      <TextField
        label="reason"
        placeholder={`${t('State Reason')}...`}
        lines={3}
        value={values.reason}
        error={errors.reason}
        onChangeText={(reason) => change({ reason })}
      />
      <AttachmentsInput question={t('files')} {...attachedTo(form)} />
    </>
  );
}
