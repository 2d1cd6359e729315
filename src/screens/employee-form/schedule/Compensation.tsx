/*
 * Edits the compensation for extra work in one slice of the form, either days off or holidays, as
 * the part prop says. A check box opens the choice of type, and the type decides whether a plain
 * number or a bonus with a factor is asked for. Both inputs share compensation_quantity, so
 * switching the type has to settle that number as well.
 */
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';
import { BonusAmount, numberFor } from '@/components/form/BonusFields';
import { FieldError } from '@/components/form/FieldError';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { Labelled } from '@/components/form/Labelled';
import { sharedStyles } from '@/components/looks/styles';
import { RadioTabs } from '@/components/press/RadioTabs';
import { textKey } from '@/foundation/i18n';
import { NumberField } from '../NumberField';
import type { EmployeeForm } from '../useEmployeeForm';
import { faultsWithin } from '../validation';

/**
 * Keyed by the form's workdayType: days for fixed hours, hours for flexible ones. Only the wording
 * differs; the stored values 'bonus' and 'leaves' are the same in both, and the conditions below
 * compare against them.
 */
const wordings = {
  fixed: {
    types: [
      { value: 'bonus', label: textKey('award bonus days') },
      { value: 'leaves', label: textKey('award additional days') },
    ],
    leaves: textKey('leave days / work day'),
    unit: textKey('days'),
  },
  flexible: {
    types: [
      { value: 'bonus', label: textKey('award bonus hours') },
      { value: 'leaves', label: textKey('award additional hours') },
    ],
    leaves: textKey('leave hours / work hour'),
    unit: textKey('hours'),
  },
};

/**
 * Made once outside the component, so BonusAmount gets the same object on each render.
 */
const placeholders = { type: textKey('factor'), quantity: textKey('value') };

/**
 * The inputs come from the whole form, plus the name of the slice to work on.
 */
interface CompensationProps extends EmployeeForm {
  part: 'dayOffWork' | 'holidayWork';
}

/** What an employee gets for the extra time. */
export function Compensation({ part, form, changeIn, ...employee }: CompensationProps) {
  const { t } = useTranslation();
  // The same part is used for reading, for errors and for changeIn, so an edit under 'holidayWork'
  // leaves 'dayOffWork' alone.
  const work = form[part];
  const errors = faultsWithin(part, employee.errors);
  const texts = wordings[form.workdayType];
  // BonusAmount calls the number quantity, the form compensation_quantity, so its changes are
  // renamed on the way back, with the present number as default. With quantity "2", a change of
  // only the factor to "7" is stored as that factor and compensation_quantity "2". When the type
  // changes, numberFor gets the new type, the old one and the number, and its result goes into the
  // same patch as the type.
  const { compensation_quantity: quantity, payment_factor_id } = work;

  return (
    <>
      <Text role="heading" aria-level={2} style={sharedStyles.labelMedium}>
        {t('compensation')}
      </Text>
      <FormCheckBox
        title="compensate employee for the extra time worked"
        value={work.apply_compensation}
        onPress={() => changeIn(part, { apply_compensation: !work.apply_compensation })}
      />
      {work.apply_compensation && (
        <Labelled label="compensation type">
          <RadioTabs
            label="compensation type"
            options={texts.types}
            value={work.compensation_type}
            onChange={(compensation_type) =>
              changeIn(part, {
                compensation_type,
                compensation_quantity: numberFor(compensation_type, work.compensation_type, quantity),
              })
            }
          />
          <FieldError>{errors.compensation_type}</FieldError>
        </Labelled>
      )}
      {work.apply_compensation && work.compensation_type === 'leaves' && (
        <NumberField
          label={texts.leaves}
          placeholder={texts.unit}
          value={quantity}
          onChangeText={(compensation_quantity) => changeIn(part, { compensation_quantity })}
          error={errors.compensation_quantity}
        />
      )}
      {work.apply_compensation && work.compensation_type === 'bonus' && (
        <BonusAmount
          label="value"
          placeholders={placeholders}
          bonus={{ payment_factor_id, quantity }}
          change={({ quantity: compensation_quantity = quantity, ...changes }) =>
            changeIn(part, { ...changes, compensation_quantity })
          }
          errors={{ payment_factor_id: errors.payment_factor_id, quantity: errors.compensation_quantity }}
        />
      )}
    </>
  );
}
