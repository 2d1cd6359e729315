/*
 * Picks a leave profile and its version, then asks for the starting balances that go with them.
 * leaveProfile works out from the form and the loaded options what to offer and which leaves
 * apply, so the number inputs follow the selection on the next render. Built-in leaves are stored
 * as fields of the form itself, custom ones in the custom_balance slice.
 */
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';
import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { sharedStyles } from '@/components/looks/styles';
import { RecordSelect } from '@/components/select/RecordSelect';
import { textKey } from '@/foundation/i18n';
import { NumberField } from '../NumberField';
import { leaveProfile } from '../options';
import type { EmployeeForm } from '../useEmployeeForm';

/** Which leaves the new employee has, and how much of them at first. */
export function LeaveAndBalanceSection({ form, change, changeIn, errors, ...employee }: EmployeeForm) {
  const { t } = useTranslation();
  // Custom leaves are listed by id but stored by name: one called "Study" is kept as
  // custom_balance.Study, and its error is looked up under "custom_balance.Study". A name without
  // an entry yet shows an empty input.
  const leaves = leaveProfile(form, employee.options);
  const select = { searchable: true, loading: employee.isLoading };
  // Serves as unit for every balance and as placeholder for the built-in ones.
  const unit = form.workdayType === 'flexible' ? 'hours' : 'days';
  // Each flag comes from the profile, while the field is the key used for the value, the change
  // and the error alike.
  const balances = [
    { field: 'annual_leaves', label: textKey('annual leaves'), isShown: leaves.hasAnnual },
    { field: 'emergency_leaves', label: textKey('emergency credit'), isShown: leaves.hasEmergency },
    { field: 'sick_leaves', label: textKey('sick leaves'), isShown: leaves.hasSick },
  ] as const;
  const shown = balances.filter(({ isShown }) => isShown);
  // The heading needs both the profile's hasBalances and at least one input under it: annual and
  // sick leaves with one custom leave give 2 + 1 = 3, so it may show. The inputs themselves don't
  // look at hasBalances.
  const hasHeading = leaves.hasBalances && shown.length + leaves.custom.length > 0;

  return (
    <>
      <SectionTitle title="Leave And Balance info" />
      <Card>
        <RecordSelect
          {...select}
          label="leave and break profile"
          data={leaves.offered}
          value={form.mainPermissionLeavesBreakSettingId}
          onChange={(id) => change({ mainPermissionLeavesBreakSettingId: id })}
          error={errors.mainPermissionLeavesBreakSettingId}
        />
        <RecordSelect
          {...select}
          label="leave and break profile version"
          data={leaves.versions}
          value={form.permissionLeavesBreakSettingId}
          onChange={(id) => change({ permissionLeavesBreakSettingId: id })}
          error={errors.permissionLeavesBreakSettingId}
        />
        {hasHeading && <Text style={sharedStyles.labelMedium}>{t('beginning leave balance')}</Text>}
        {shown.map(({ field, label }) => (
          <NumberField
            key={field}
            label={label}
            placeholder={unit}
            unit={unit}
            value={form[field]}
            onChangeText={(text) => change({ [field]: text })}
            error={errors[field]}
          />
        ))}
        {leaves.custom.map(({ id, name }) => (
          <NumberField
            key={id}
            label={name}
            placeholder="enter balance"
            unit={unit}
            value={form.custom_balance[name] ?? ''}
            onChangeText={(text) => changeIn('custom_balance', { [name]: text })}
            error={errors[`custom_balance.${name}`]}
          />
        ))}
      </Card>
    </>
  );
}
