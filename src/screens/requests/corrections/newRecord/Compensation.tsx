import { View } from 'react-native';
import { DatePicker } from '../../../../components/dates/DatePicker';
import { FieldError } from '../../../../components/FieldError';
import { FormCheckBox } from '../../../../components/FormCheckBox';
import { Glyph } from '../../../../components/Glyph';
import { Labelled } from '../../../../components/Labelled';
import { SelectModal } from '../../../../components/select/SelectModal';
import { colors } from '../../../../components/styles';
import { TextField } from '../../../../components/TextField';
import { BonusTypes } from '../../../../foundation/constants';
import type { NewRecord } from './useNewRecord';

/** What the employee gets for an exceptional shift: a bonus, or days of leave. */
export function Compensation({ record }: { record: NewRecord }) {
  const { form, dispatch, errors, isSaving } = record;

  const quantity = {
    keyboardType: 'decimal-pad',
    editable: !isSaving,
    value: form.quantity,
    onChangeText: (value: string) => dispatch({ type: 'CHANGE', name: 'quantity', value }),
    error: errors.quantity,
  } as const;

  return (
    <>
      <FormCheckBox
        title="compensate employee"
        value={form.compensateEmployee}
        disabled={isSaving}
        onPress={() => dispatch({ type: 'CHANGE_COMPENSATE_EMPLOYEE' })}
      />
      {form.compensateEmployee && (
        <Labelled label="compensation">
          <View role="radiogroup">
            <FormCheckBox
              isRadio
              title="award bonus days"
              value={form.type === 'bonus'}
              disabled={isSaving}
              onPress={() => dispatch({ type: 'CHANGE', name: 'type', value: 'bonus' })}
            />
            <FormCheckBox
              isRadio
              title="award additional annual leaves"
              value={form.type === 'leaves'}
              disabled={isSaving}
              onPress={() => dispatch({ type: 'CHANGE', name: 'type', value: 'leaves' })}
            />
          </View>
          <FieldError>{errors.type}</FieldError>
        </Labelled>
      )}
      {form.type === 'bonus' && (
        <>
          <SelectModal
            label="type"
            placeholder="type"
            data={BonusTypes}
            optionLabel="name"
            optionVal="id"
            skipLocalization={false}
            disabled={isSaving}
            value={form.payment_factor_id}
            onChange={(id) => id && dispatch({ type: 'CHANGE', name: 'payment_factor_id', value: id })}
          />
          <TextField {...quantity} label="value" placeholder="value" />
          <DatePicker
            label="payable at"
            placeholder="select Date"
            value={form.payable_at}
            iconRight={<Glyph name="calendar" size={18} color={colors.muted} />}
            onChange={(value) => dispatch({ type: 'CHANGE', name: 'payable_at', value })}
            error={errors.payable_at}
          />
        </>
      )}
      {form.type === 'leaves' && (
        <TextField {...quantity} label="Leave Days / Work Day" placeholder="quantity" />
      )}
    </>
  );
}
