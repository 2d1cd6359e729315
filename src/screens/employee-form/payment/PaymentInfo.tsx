/*
 * Renders the payment card of the employee form: a picker for the payment method and, beneath it,
 * the inputs which that method needs. The parent hands over one EmployeeForm object, which is
 * spread unchanged into the part for the chosen method, so they all read and patch the same
 * payment slice through changeIn. Each handler sends only the key it changes. The banks, cards and
 * wallets on offer come from the country's record, not from the form.
 */
import { StyleSheet } from 'react-native';
import { TextField } from '@/components/form/TextField';
import { Card } from '@/components/looks/Card';
import { LeftToRight } from '@/components/looks/LeftToRight';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { RecordSelect } from '@/components/select/RecordSelect';
import { SelectModal } from '@/components/select/SelectModal';
import { latinDigits } from '@/foundation/amounts';
import { DIAL_CODES } from '@/foundation/dialCodes';
import { textKey } from '@/foundation/i18n';
import type { PaymentMethod } from '../employeeForm';
import type { EmployeeForm } from '../useEmployeeForm';

/**
 * The name is both what is shown and what is stored, since the picker uses it as label and as
 * value. Picking the second entry stores 'bank transfer', the very string compared further down,
 * so a renamed entry needs its comparison renamed too.
 */
const methods: { name: PaymentMethod }[] = [
  { name: textKey('cash') },
  { name: textKey('bank transfer') },
  { name: textKey('prepaid card') },
  { name: textKey('phone wallet') },
];

/** By what the new employee is paid. */
export function PaymentInfo(employee: EmployeeForm) {
  const { form, changeIn } = employee;
  // Null once the picker is cleared. Null and 'cash' match none of the branches below, so the card
  // then holds the picker alone.
  const method = form.payment.payment_method;

  return (
    <>
      <SectionTitle title="Payment Info" />
      <Card>
        <SelectModal
          label="payment method"
          data={methods}
          optionLabel="name"
          optionVal="name"
          skipLocalization={false}
          value={method}
          onChange={(payment_method) => changeIn('payment', { payment_method })}
          onClear={() => changeIn('payment', { payment_method: null })}
        />
        {method === 'bank transfer' && <BankTransfer {...employee} />}
        {method === 'prepaid card' && <PrepaidCard {...employee} />}
        {method === 'phone wallet' && <PhoneWallet {...employee} />}
      </Card>
    </>
  );
}

/**
 * Kept const so that each field stays a literal key of both the payment and its errors. Whatever
 * an entry has besides field and label, such as keyboardType, is passed straight to its TextField.
 */
const account = [
  { field: 'account_number', label: textKey('account number'), keyboardType: 'number-pad' },
  { field: 'account_name', label: textKey('name of account') },
  { field: 'iban', label: textKey('IBAN'), autoCapitalize: 'characters' },
] as const;

/**
 * Until the country is known the list is undefined and only the loading flag tells the select
 * about it. The three text inputs don't depend on the country.
 */
function BankTransfer({ form: { payment }, changeIn, errors, country, countryAsked }: EmployeeForm) {
  return (
    <>
      <RecordSelect
        label="Bank"
        loading={countryAsked.loading}
        data={country?.banks}
        value={payment.bank_id}
        onChange={(bank_id) => changeIn('payment', { bank_id })}
        error={errors.bank_id}
      />
      {account.map(({ field, label, ...input }) => (
        <TextField
          key={field}
          {...input}
          label={label}
          placeholder={label}
          value={payment[field]}
          onChangeText={(text) => changeIn('payment', { [field]: text })}
          error={errors[field]}
        />
      ))}
    </>
  );
}

/**
 * Works like the bank part, with the country's cards as the list, but the card number has a single
 * input of its own.
 */
function PrepaidCard({ form: { payment }, changeIn, errors, country, countryAsked }: EmployeeForm) {
  return (
    <>
      <RecordSelect
        label="card"
        loading={countryAsked.loading}
        data={country?.prepaidCards}
        value={payment.prepaid_card_id}
        onChange={(prepaid_card_id) => changeIn('payment', { prepaid_card_id })}
        error={errors.prepaid_card_id}
      />
      <TextField
        label="card number"
        placeholder="card number"
        value={payment.card_number}
        onChangeText={(card_number) => changeIn('payment', { card_number })}
        error={errors.card_number}
      />
    </>
  );
}

/**
 * The dial code is display only: it stands before the input and is never joined to payment.number.
 * The country's short name is put in lower case for the lookup, so "FR" is looked up as "fr"; a
 * missing country or entry falls back to an empty text. What is typed goes through latinDigits
 * before it is stored.
 */
function PhoneWallet({ form: { payment }, changeIn, errors, country, countryAsked }: EmployeeForm) {
  return (
    <>
      <RecordSelect
        label="wallet"
        loading={countryAsked.loading}
        data={country?.phoneWallets}
        value={payment.phone_wallet_id}
        onChange={(phone_wallet_id) => changeIn('payment', { phone_wallet_id })}
        error={errors.phone_wallet_id}
      />
      <TextField
        label="phone number"
        placeholder="phone number"
        keyboardType="phone-pad"
        start={
          <LeftToRight style={styles.code}>
            {DIAL_CODES[country?.short_name?.toLowerCase() ?? ''] ?? ''}
          </LeftToRight>
        }
        value={payment.number}
        onChangeText={(typed) => changeIn('payment', { number: latinDigits(typed) })}
        error={errors.number}
      />
    </>
  );
}

const styles = StyleSheet.create({
  code: { ...typeface('interMedium', 15, colors.dark), paddingStart: 12 },
});
