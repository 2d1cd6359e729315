import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { TextField } from '@/components/form/TextField';
import { useAttempts } from '@/components/form/useAttempts';
import { useForm } from '@/components/form/useForm';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { backTo, tell } from '@/components/navigate';
import { BackButton } from '@/components/press/BackButton';
import { Button } from '@/components/press/Buttons';
import { textKey } from '@/foundation/i18n';
import { PRIVILEGES, passesGate } from '@/foundation/privileges';
import { useAppSelector } from '@/state/hooks';
import { rowNames } from '../plan/installments';
import { LoanRequestInstallmentsInput } from './LoanRequestInstallmentsInput';
import { emptyRequest, faultsOf, requestInput } from './loanRequest';
import { sendLoanRequest } from './sendLoanRequest';

const toPlan = { reqireMain: [PRIVILEGES.INSTALLMENTS_IN_LOAN_REQUEST] };

/** Asks the company for a loan; who has the right proposes how to pay it back. */
export function SelfLoanRequestFormScreen() {
  const { t } = useTranslation();
  const mayPlan = useAppSelector(({ auth }) => passesGate(auth.userProfile, toPlan));
  const attempts = useAttempts('loan request');
  const { values, errors, change, update, save, isSaving } = useForm(emptyRequest, {
    names: ({ installments }) => ({
      name: ['name'],
      amount: ['amount'],
      starting_from: ['starting_from'],
      installments: ['installments', 'installments_no'],
      ...rowNames(installments),
    }),
    check: (form) => faultsOf(form, mayPlan),
    send: (form) => sendLoanRequest(attempts, requestInput(form, mayPlan)),
    about: ({ name }) => [textKey('request new loan'), name],
    refusalTitle: 'something went wrong',
    onSent: () => tell('SelfLoanRequests', { tab: 'loan_requests', status: undefined }),
    onSaved: () => backTo('SelfLoanRequests', { tab: 'loan_requests' }),
  });

  return (
    <Screen
      scrolls
      header={<MainHeader title="Request New Loan" leftButton={<BackButton />} />}
      isSending={isSaving}
      end={
        <View style={styles.button}>
          <Button title="submit" loading={isSaving} onPress={save} />
        </View>
      }
    >
      <SectionTitle title="details" />
      <Card>
        <TextField
          label="name"
          placeholder="Enter loan's name"
          value={values.name}
          error={errors.name}
          onChangeText={(name) => change({ name })}
        />
        <TextField
          label="Amount"
          placeholder="Enter the amount"
          keyboardType="decimal-pad"
          value={values.amount}
          error={errors.amount}
          onChangeText={(amount) => change({ amount })}
        />
        <TextField
          label="notes"
          placeholder={`${t('Enter your notes')}...`}
          lines={3}
          value={values.notes ?? ''}
          onChangeText={(notes) => change({ notes })}
        />
      </Card>
      {mayPlan && <LoanRequestInstallmentsInput input={values} setInput={update} validator={errors} />}
    </Screen>
  );
}

const styles = StyleSheet.create({ button: { marginHorizontal: 20 } });
