import { StyleSheet, View } from 'react-native';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { DatePicker } from '@/components/dates/DatePicker';
import { TextField } from '@/components/form/TextField';
import { RecordSelect } from '@/components/select/RecordSelect';
import { Receipts } from './Receipts';
import type { useExpenseForm } from './useExpenseForm';

/** What was spent, when and for what, with photos of the receipts. */
export function AddExpenseForm({ expense }: { expense: ReturnType<typeof useExpenseForm> }) {
  const { values, errors, change, choices, categories, subCategories, currencies } = expense;

  return (
    <>
      <FetchAgain of={choices} />
      <RecordSelect
        label="category"
        data={categories}
        loading={choices.loading}
        value={values.category_id}
        error={errors.category_id}
        onChange={(category_id) =>
          category_id !== values.category_id && change({ category_id, sub_category_id: null })
        }
      />
      {subCategories.length > 0 && (
        <RecordSelect
          label="sub category"
          data={subCategories}
          searchable
          value={values.sub_category_id}
          onChange={(sub_category_id) => change({ sub_category_id })}
        />
      )}
      <View style={styles.halves}>
        <View style={styles.half}>
          <TextField
            label="Amount"
            placeholder="Amount"
            keyboardType="decimal-pad"
            maxLength={30}
            value={values.amount}
            error={errors.amount}
            onChangeText={(amount) => change({ amount })}
          />
        </View>
        <View style={styles.half}>
          <RecordSelect
            label="currency"
            data={currencies}
            skipLocalization={false}
            searchable
            loading={choices.loading}
            disabled={currencies.length === 1}
            value={values.currency_id}
            error={errors.currency_id}
            onChange={(currency_id) => change({ currency_id })}
          />
        </View>
      </View>
      <DatePicker
        label="incurred at"
        mode="datetime"
        placeholder="select date"
        format="ddd DD-MM-YYYY hh:mm a"
        valueFormat="YYYY-MM-DD HH:mm:ss"
        value={values.date}
        error={errors.date}
        onChange={(date) => change({ date })}
      />
      <TextField
        label="notes"
        lines={3}
        maxLength={50}
        value={values.details ?? ''}
        onChangeText={(details) => change({ details })}
      />
      <Receipts expense={expense} />
    </>
  );
}

const styles = StyleSheet.create({
  halves: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  half: { flex: 1, minWidth: 110 },
});
