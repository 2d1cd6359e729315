/*
 * Asks whether several check-ins are allowed during a shift and, step by step, which forms go with
 * them. The first tick leads to the second, and that one to the two selects; shownOf derives both
 * conditions from the form.
 */
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';
import { fetchCheckInFormsQuery } from '@/api/documents/check-ins';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { useAnswer } from '@/components/answers/useAnswer';
import { sharedStyles } from '@/components/looks/styles';
import { RecordSelect } from '@/components/select/RecordSelect';
import { textKey } from '@/foundation/i18n';
import { shownOf } from '../employeeForm';
import { Tick } from '../Tick';
import type { EmployeeForm } from '../useEmployeeForm';

/**
 * Both selects draw on the same fetched list, and each stores the chosen id under its own field.
 */
const questions = [
  { field: 'check_in_form_id', label: textKey('check-in form') },
  { field: 'check_out_form_id', label: textKey('check-out form') },
] as const;

/** Whether an employee may check in during a shift, and what is asked then. */
export function MultipleCheckIn(employee: EmployeeForm) {
  const { form, change, errors } = employee;
  const { t } = useTranslation();
  // Taken from shownOf rather than from the raw ticks, so the rule for what is visible stays in
  // one place that other sections use too.
  const { hasCheckIns, hasCheckInForms } = shownOf(form);
  // A hook has to run on every render, so the condition goes into its argument, null in place of
  // the variables, and not around the call. FetchAgain and the selects read this one answer.
  const forms = useAnswer(fetchCheckInFormsQuery, hasCheckInForms ? {} : null, { keeps: true });

  return (
    <>
      <Text role="heading" aria-level={2} style={sharedStyles.labelMedium}>
        {t('Check-ins')}
      </Text>
      <Tick {...employee} field="allowMultipleCheckIns" title="Allow multiple check-ins during shifts" />
      {hasCheckIns && (
        <Tick {...employee} field="allow_customize_check_ins" title="Customize Check-in Form" />
      )}
      {hasCheckInForms && (
        <>
          <FetchAgain of={forms} />
          {questions.map(({ field, label }) => (
            <RecordSelect
              key={field}
              label={label}
              placeholder="select form"
              searchable
              loading={forms.loading}
              data={forms.answer?.checkInOutForms}
              value={form[field]}
              onChange={(id) => change({ [field]: id })}
              error={errors[field]}
            />
          ))}
        </>
      )}
    </>
  );
}
