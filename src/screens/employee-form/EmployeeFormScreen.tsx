import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { EntryScreen } from '@/components/form/EntryScreen';
import { colors } from '@/components/looks/styles';
import { FormNavigation } from './FormNavigation';
import { FormSteps } from './FormSteps';
import { CountryFieldsSection } from './general/CountryFieldsSection';
import { CustomFieldsSection } from './general/CustomFieldsSection';
import { OfficeInfoSection } from './general/OfficeInfoSection';
import { PersonalInfoSection } from './general/PersonalInfoSection';
import { PaymentInfo } from './payment/PaymentInfo';
import { SalaryConfigForm } from './payment/SalaryConfigForm';
import { ServerErrors } from './ServerErrors';
import { LeaveAndBalanceSection } from './schedule/LeaveAndBalanceSection';
import { LinkedShifts } from './schedule/LinkedShifts';
import { RequestLimitConfig } from './schedule/RequestLimitConfig';
import { WorkRemotelySection } from './schedule/WorkRemotelySection';
import { WorkScheduleSection } from './schedule/WorkScheduleSection';
import { type EmployeeForm, useEmployeeForm } from './useEmployeeForm';
import { WorkplacesStep } from './WorkplacesStep';

const contents = {
  general_info: (employee: EmployeeForm) => (
    <>
      <PersonalInfoSection {...employee} />
      <OfficeInfoSection {...employee} />
      <CustomFieldsSection {...employee} />
      <CountryFieldsSection {...employee} />
    </>
  ),
  work_schedule: (employee: EmployeeForm) => (
    <>
      <WorkScheduleSection {...employee} />
      <LeaveAndBalanceSection {...employee} />
      <WorkRemotelySection {...employee} />
      <RequestLimitConfig {...employee} />
      {employee.form.workdayType === 'flexible' && <LinkedShifts {...employee} />}
    </>
  ),
  payment: (employee: EmployeeForm) => (
    <>
      <SalaryConfigForm {...employee} />
      <PaymentInfo {...employee} />
    </>
  ),
  workplaces: WorkplacesStep,
};

/** HR enters a new employee step by step. */
export function EmployeeFormScreen() {
  const employee = useEmployeeForm();
  const Content = contents[employee.step];

  return (
    // Each step begins at its top.
    <EntryScreen
      key={employee.step}
      contentStyle={styles.content}
      title="new employee"
      form={employee}
      end={
        <>
          <ServerErrors errors={employee.refused} />
          {employee.question}
          <FormNavigation {...employee} />
        </>
      }
    >
      <FormSteps steps={employee.steps} value={employee.step} onClick={employee.open} />
      {employee.missing?.error !== undefined && (
        <View style={styles.missing}>
          <FetchAgain of={employee.missing} />
        </View>
      )}
      {/* Only the first step has something to fill in without them. */}
      {employee.options || employee.step === 'general_info' ? (
        <Content {...employee} />
      ) : (
        employee.isLoading && <ActivityIndicator size="large" color={colors.busy} style={styles.busy} />
      )}
    </EntryScreen>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 10 },
  missing: { marginHorizontal: 20, marginBottom: 10 },
  busy: { marginVertical: 40 },
});
