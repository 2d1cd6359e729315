/*
 * Asks how much it is and for which day. By policy only the day is drawn; otherwise a choice of
 * factor encloses the value and the day. Both date pickers share one set of props, so payroll_at
 * is edited and faulted alike in either layout.
 */
import { StyleSheet, View } from 'react-native';
import { DatePicker } from '@/components/dates/DatePicker';
import { Choices } from '@/components/form/Choices';
import { FieldError } from '@/components/form/FieldError';
import { TextField } from '@/components/form/TextField';
import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { DAYS, factorsOf } from './bonusForm';
import { formTexts } from './formTexts';
import type { BonusForm } from './useBonusForm';

/** How much it is and with which payroll it comes. A policy knows its amount. */
export function HowMuch({ isBonus, values, errors, change, choose }: BonusForm) {
  const payrollDate = {
    placeholder: 'select date',
    value: values.payroll_at,
    onChange: (payroll_at: string) => change({ payroll_at }),
    error: errors.payroll_at,
  };

  // serializeVariables sends no factor or value for a policy, so neither is asked here. A type
  // chosen earlier may remain in the form, and validate then requires the day.
  if (values.bonus_deduction_type === 'POLICY') {
    return (
      <>
        <SectionTitle title={formTexts[isBonus ? 'bonus' : 'deduction'].section} />
        <Card>
          <DatePicker label="payroll at" {...payrollDate} />
        </Card>
      </>
    );
  }
  // The value stays text as typed, so '1,500' reaches validate unchanged and is refused there.
  // Choosing another factor clears it, because 3 days is not 3 of a currency.
  return (
    <Card>
      <Choices
        name="type"
        options={factorsOf(values.bonusType).map(({ id, name }) => ({ value: id, label: name }))}
        value={values.type ?? undefined}
        onChange={(type) => choose({ type })}
      >
        <View style={styles.terms}>
          <TextField
            label="Value"
            placeholder={values.type === DAYS ? 'Enter Number Of Days' : 'Enter Amount'}
            keyboardType="decimal-pad"
            value={values.value}
            onChangeText={(value) => change({ value })}
            error={errors.value}
          />
          <DatePicker label="payable at" {...payrollDate} />
        </View>
      </Choices>
      <FieldError>{errors.type}</FieldError>
    </Card>
  );
}

const styles = StyleSheet.create({ terms: { gap: 12, paddingVertical: 6 } });
