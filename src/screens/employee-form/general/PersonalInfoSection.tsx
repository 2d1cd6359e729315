import { StyleSheet, View } from 'react-native';
import { DatePicker } from '@/components/dates/DatePicker';
import { TextField } from '@/components/form/TextField';
import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { ClearButton } from '@/components/press/ClearButton';
import { RadioTabs } from '@/components/press/RadioTabs';
import { SelectModal } from '@/components/select/SelectModal';
import { genderOptions, maritalStatusOptions, probationPeriodTypeOptions } from '@/foundation/constants';
import { useAppSelector } from '@/state/hooks';
import { NumberField } from '../NumberField';
import { Tick } from '../Tick';
import type { EmployeeForm } from '../useEmployeeForm';
import { AddMultiLanguageNameSection } from './AddMultiLanguageNameSection';
import { FaceImage } from './FaceImage';
import { Login } from './Login';

/** Who the new employee is, since when they work, and how they sign in. */
export function PersonalInfoSection(employee: EmployeeForm) {
  const { form, change, errors } = employee;
  const hasFingerprints = useAppSelector(({ auth }) => auth.userProfile.company?.allow_biometric_device);

  return (
    <>
      <SectionTitle title="personal info" />
      <Card>
        <FaceImage {...employee} />
        <TextField
          label="name"
          placeholder="Enter Name"
          value={form.name}
          onChangeText={(name) => change({ name })}
          error={errors.name}
        />
        <AddMultiLanguageNameSection {...employee} />
        <DatePicker
          label="date of birth"
          placeholder="select date"
          format="DD-MM-YYYY"
          mustBeSet
          value={form.date_of_birth}
          onChange={(date_of_birth) => change({ date_of_birth })}
          onClear={() => change({ date_of_birth: undefined })}
          error={errors.date_of_birth}
        />
        <View style={styles.line}>
          <View style={styles.tabs}>
            <RadioTabs
              label="gender"
              options={genderOptions}
              value={form.gender}
              onChange={(gender) => change({ gender })}
            />
          </View>
          {form.gender && <ClearButton what="gender" onPress={() => change({ gender: null })} />}
        </View>
        <SelectModal
          label="marital status"
          placeholder="select type"
          searchable
          data={maritalStatusOptions}
          optionLabel="label"
          optionVal="value"
          skipLocalization={false}
          value={maritalStatusOptions.find(({ value }) => value === form.marital_status)?.value}
          onChange={(marital_status) => change({ marital_status })}
          onClear={() => change({ marital_status: null })}
        />
        <DatePicker
          label="Start date"
          placeholder="select date"
          value={form.starts_at}
          onChange={(starts_at) => change({ starts_at })}
          error={errors.starts_at}
        />
        <DatePicker
          label="joining date"
          placeholder="select date"
          value={form.joining_date}
          onChange={(joining_date) => change({ joining_date })}
          onClear={() => change({ joining_date: undefined })}
        />
        <Tick {...employee} field="has_credentials" title="Employee can login to their account" />
        {hasFingerprints && <Tick {...employee} field="work_by_fingerprint" title="work by fingerprint" />}
        {form.has_credentials && <Login {...employee} />}
        <TextField
          label="employee code"
          placeholder="enter code"
          value={form.emp_code}
          onChangeText={(emp_code) => change({ emp_code })}
        />
        <Tick {...employee} field="probation_period" title="Probation Period" />
        {form.probation_period && (
          <>
            <NumberField
              placeholder="Enter Period"
              value={form.probation_period_value}
              onChangeText={(probation_period_value) => change({ probation_period_value })}
              error={errors.probation_period_value}
            />
            <SelectModal
              placeholder="select type"
              searchable
              data={probationPeriodTypeOptions}
              optionLabel="label"
              optionVal="type"
              skipLocalization={false}
              value={form.probation_period_type}
              onChange={(type) => type && change({ probation_period_type: type })}
            />
          </>
        )}
        <Tick
          {...employee}
          field="display_roster"
          title="Allow this employee to sign-in using the office roster account"
        />
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  tabs: { flex: 1, minWidth: 0 },
});
