import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { FileLinks } from '../../../components/attachments/FileLinks';
import { Card } from '../../../components/Card';
import { useAllowCostCenter } from '../../../components/companySettings';
import { Labelled } from '../../../components/Labelled';
import { PersonRow } from '../../../components/PersonRow';
import { StatusChip } from '../../../components/StatusChip';
import { colors } from '../../../components/styles';
import { CutText } from '../../../components/Tooltip';
import { typeface } from '../../../components/typography';
import { UserText } from '../../../components/UserText';
import { withCents } from '../../../foundation/amounts';
import { textKey } from '../../../foundation/i18n';
import { shownDate } from '../../../foundation/shownDate';
import type { BonusRecord } from '../../../navigation/routes';
import { textStart } from '../../../platform/direction';

type OfOthers = 'user' | 'cost_center';

interface BonusCardProps {
  /** The user's own records don't say whose they are. */
  bonusData: Omit<BonusRecord, OfOthers> & Partial<Pick<BonusRecord, OfOthers>>;
  isBonus: boolean;
  isMyAdjustments?: boolean;
  /** What can be done with it: buttons that share a row. */
  actions?: ReactNode;
}

const paymentStatuses: Partial<Record<string, string>> = {
  unpaid: textKey('Unpaid'),
  paid: textKey('Paid'),
  pending: textKey('pending'),
};

const FIXED_AMOUNT = '1';
const units: Partial<Record<string, string>> = { 8: textKey('hours') };

/** One bonus or deduction: for whom, how much and when. */
export function BonusCard({ bonusData, isBonus, isMyAdjustments = false, actions }: BonusCardProps) {
  const { t } = useTranslation();
  const { allowCostCenter } = useAllowCostCenter();
  const { name, user, payroll_at, createdBy, description, cost_center, files } = bonusData;
  const status = bonusData.payment_status?.toLowerCase() ?? '';
  const chip = paymentStatuses[status] && <StatusChip status={status} label={paymentStatuses[status]} />;

  return (
    <Card>
      {isMyAdjustments ? (
        <View style={styles.line}>
          <UserText style={styles.name}>{name ?? '--'}</UserText>
          {chip}
        </View>
      ) : (
        <PersonRow person={user ?? {}} detail={user?.office?.name} end={chip} />
      )}
      <View style={styles.line}>
        <Labelled label="Amount">
          <Amount {...bonusData} color={isBonus ? colors.successText : colors.dangerText} />
        </Labelled>
        {payroll_at && <Labelled label="payable at">{shownDate(payroll_at)}</Labelled>}
        <View style={styles.maker}>
          <CutText text={`${t('created by')}: ${createdBy?.name ?? '--'}`} style={styles.cut} />
        </View>
      </View>
      {description ? (
        <UserText numberOfLines={3} style={styles.description}>
          {description}
        </UserText>
      ) : null}
      {allowCostCenter && cost_center?.name ? (
        <Labelled label="cost center">{cost_center.name}</Labelled>
      ) : null}
      <FileLinks files={files} />
      {actions && <View style={styles.actions}>{actions}</View>}
    </Card>
  );
}

type AmountProps = Pick<BonusRecord, 'amount' | 'value' | 'payment_factor_id' | 'currency'> & {
  color: string;
};

/** In money where that is known, else in what it is counted. */
function Amount({ amount, value, payment_factor_id, currency, color }: AmountProps) {
  const { t } = useTranslation();
  const money = currency?.name ? t(currency.name) : '';

  if (amount && amount > 0) {
    return (
      <View>
        <Text style={[styles.amount, { color }]}>{withCents(amount)}</Text>
        {money !== '' && <Text style={styles.currency}>{money}</Text>}
      </View>
    );
  }
  const factor = String(payment_factor_id);
  const unit = factor === FIXED_AMOUNT ? money : t(units[factor] ?? 'days');
  return <Text style={[styles.amount, { color }]}>{`${withCents(value)} ${unit}`.trim()}</Text>;
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 10 },
  name: { flex: 1, minWidth: 110, ...typeface('medium', 15, colors.dark), textAlign: textStart },
  amount: { ...typeface('medium', 15), textAlign: textStart },
  currency: { ...typeface('regular', 12, colors.text), textAlign: textStart },
  // Cut before it takes a line of its own.
  maker: { flex: 1, minWidth: 110, alignItems: 'flex-end', alignSelf: 'center' },
  cut: { maxWidth: '100%' },
  description: { ...typeface('regular', 13, colors.text), textAlign: textStart },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
