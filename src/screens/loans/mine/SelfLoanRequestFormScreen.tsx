import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { EntryScreen } from '@/components/form/EntryScreen';
import { useShowFault } from '@/components/form/marks';
import { TextField } from '@/components/form/TextField';
import { useEntry } from '@/components/form/useEntry';
import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { backTo } from '@/components/navigate';
import { Button } from '@/components/press/Buttons';
import { textKey } from '@/foundation/i18n';
import { PRIVILEGES, passesGate } from '@/foundation/privileges';
import { useAppSelector } from '@/state/hooks';
import { LOAN } from '../loanStatuses';
import { rowNames } from '../plan/installments';
import { LoanRequestInstallmentsInput } from './LoanRequestInstallmentsInput';
import {
  emptyRequest,
  faultsOf,
  generated,
  type LoanRequestForm,
  loanRequests,
  missingToGenerate,
  requestInput,
} from './loanRequest';
import { sendLoanRequest } from './sendLoanRequest';

/** Its rows are drawn once they are generated. */
const planNames = ({ installments, isGenerated }: LoanRequestForm) => ({
  starting_from: ['starting_from'],
  installments: ['installments', 'installments_no'],
  ...(isGenerated && rowNames(installments)),
});

const toPlan = { reqireMain: [PRIVILEGES.INSTALLMENTS_IN_LOAN_REQUEST] };

/** Asks the company for a loan; who has the right proposes how to pay it back. */
export function SelfLoanRequestFormScreen() {
  const { t } = useTranslation();
  const mayPlan = useAppSelector(({ auth }) => passesGate(auth.userProfile, toPlan));
  const form = useEntry(loanRequests, {
    initial: () => emptyRequest,
    names: (entered) => ({
      name: ['name'],
      amount: ['amount'],
      ...(mayPlan && planNames(entered)),
    }),
    check: (entered) => faultsOf(entered, mayPlan),
    send: (entered, attempts) => sendLoanRequest(attempts, requestInput(entered, mayPlan)),
    about: ({ name }) => [textKey('request new loan'), name],
    title: 'something went wrong',
    sent: (_, status = LOAN.pending) => status,
    onSaved: () => backTo('SelfLoanRequests'),
  });
  const { values, errors, change } = form;
  const showFault = useShowFault();
  /** "generate" was pressed before there was all that it needs. */
  const [wantsPlan, setWantsPlan] = useState(false);
  const missing = wantsPlan && !values.isGenerated ? missingToGenerate(values) : undefined;

  function generate() {
    const isComplete = generated(values) !== values;
    setWantsPlan(!isComplete);
    if (isComplete) form.update(generated);
    else showFault();
  }

  return (
    <EntryScreen
      title="Request New Loan"
      form={form}
      end={
        <View style={styles.button}>
          <Button title="submit" loading={form.isSaving} onPress={form.save} />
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
          error={errors.amount ?? missing?.amount}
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
      {mayPlan && (
        <LoanRequestInstallmentsInput
          input={values}
          setInput={form.update}
          validator={{
            ...errors,
            starting_from: errors.starting_from ?? missing?.starting_from,
            installments: errors.installments ?? missing?.installments,
          }}
          generate={generate}
        />
      )}
    </EntryScreen>
  );
}

const styles = StyleSheet.create({ button: { marginHorizontal: 20 } });
