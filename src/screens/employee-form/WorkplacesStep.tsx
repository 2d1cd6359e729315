import { Fragment } from 'react';
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';
import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { sharedStyles } from '@/components/looks/styles';
import { SelectModal } from '@/components/select/SelectModal';
import { Days } from '@/foundation/constants';
import { textKey } from '@/foundation/i18n';
import { type Direction, locationDirections, locationsKey } from './employeeForm';
import { customLocations } from './options';
import type { EmployeeForm } from './useEmployeeForm';

const titles = { sign_in: textKey('Sign-in'), sign_out: textKey('Sign-out') };

/** Workplaces of the employee's own for each weekday, where the attendance profile allows them. */
export function WorkplacesStep(employee: EmployeeForm) {
  const { t } = useTranslation();
  const allowed = customLocations(employee.form, employee.options);

  return (
    <>
      <SectionTitle title="custom offices/work places" />
      <Card>
        {locationDirections
          .filter((type) => allowed.hasWorkdays && allowed[type])
          .map((type) => (
            <Fragment key={type}>
              <Text role="heading" aria-level={3} style={sharedStyles.labelMedium}>
                {t(titles[type])}
              </Text>
              <CustomLocationsSection {...employee} type={type} />
            </Fragment>
          ))}
      </Card>
    </>
  );
}

const CustomLocationsSection = ({ type, form, changeIn, options }: EmployeeForm & { type: Direction }) =>
  Days.map((day) => {
    const key = locationsKey(day, type);
    return (
      <SelectModal
        key={key}
        label={day}
        placeholder="select location"
        searchable
        isMultiple
        data={options?.company_offices_workplaces}
        optionLabel="label"
        optionVal="value"
        value={form.inOutLocations[key]}
        onChange={(ids) => changeIn('inOutLocations', { [key]: ids })}
      />
    );
  });
