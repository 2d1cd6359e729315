/*
 * Shows the amount of one record, coloured by whether it is a bonus or a deduction. An amount that
 * can be used is written with cents, above its currency; otherwise countedText words the record.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import type { BonusRecord } from '@/api/records';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { isAmount, withCents } from '@/foundation/amounts';
import { textStart } from '@/platform/direction';
import { countedText } from './countedText';

interface AdjustmentAmountProps {
  record: Pick<BonusRecord, 'amount' | 'value' | 'payment_factor_id' | 'currency'>;
  isBonus: boolean;
}

/** What a bonus gives or a deduction takes: in money where that is known, else in what it is counted. */
export function AdjustmentAmount({ record, isBonus }: AdjustmentAmountProps) {
  const { t } = useTranslation();
  const { amount, currency } = record;
  // Empty without a currency name, which leaves out the second line below.
  const money = currency?.name ? t(currency.name) : '';
  const style = [styles.amount, { color: isBonus ? colors.successText : colors.dangerText }];

  // null, 0, a negative amount and whatever isAmount refuses take this way. The check for a
  // missing amount comes first, so the comparison and isAmount get a number; 50 goes on to
  // withCents if isAmount accepts it.
  if (!amount || amount < 0 || !isAmount(amount))
    return <Text style={style}>{countedText(record, money, t)}</Text>;
  return (
    <View>
      <Text style={style}>{withCents(amount)}</Text>
      {money !== '' && <Text style={styles.currency}>{money}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  amount: { ...typeface('medium', 15), textAlign: textStart },
  currency: { ...typeface('regular', 12, colors.text), textAlign: textStart },
});
