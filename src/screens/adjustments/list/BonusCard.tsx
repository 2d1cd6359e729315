/*
 * Draws one bonus or deduction as a card, both among the employees' records and among the user's
 * own. With isMyAdjustments the person's row is left out and the status chip moves beside the
 * name, so the chip stands in one place in either layout. The payroll day, description, cost
 * center and actions are left out when they are empty. Which actions there are, and when, is up to
 * the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BonusRecord } from '@/api/records';
import { FileLinks } from '@/components/attachments/FileLinks';
import { CutText } from '@/components/float/Tooltip';
import { Labelled } from '@/components/form/Labelled';
import { useAllowCostCenter } from '@/components/hooks/companySettings';
import { Card } from '@/components/looks/Card';
import { StatusChip } from '@/components/looks/StatusChip';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { PersonRow } from '@/components/people/PersonRow';
import { textKey } from '@/foundation/i18n';
import { shownDate } from '@/foundation/shownDate';
import { textStart } from '@/platform/direction';
import { AdjustmentAmount } from './AdjustmentAmount';

/**
 * Fields a record may come without; the card reads both through optional chaining or a fallback.
 */
type OfOthers = 'user' | 'cost_center';

interface BonusCardProps {
  /** The user's own records don't say whose they are. */
  bonusData: Omit<BonusRecord, OfOthers> & Partial<Pick<BonusRecord, OfOthers>>;
  isBonus: boolean;
  isMyAdjustments?: boolean;
  /** What can be done with it: buttons that share a row. */
  actions?: ReactNode;
}

/**
 * Keyed by the status in lower case. Partial makes a lookup possibly undefined, so the compiler
 * insists on a check for statuses that aren't listed.
 */
const paymentStatuses: Partial<Record<string, string>> = {
  unpaid: textKey('Unpaid'),
  paid: textKey('Paid'),
  pending: textKey('pending'),
};

/** One bonus or deduction: for whom, how much and when. */
export function BonusCard({ bonusData, isBonus, isMyAdjustments = false, actions }: BonusCardProps) {
  // The cost center needs both this permission and a name on the record before it is shown.
  const { allowCostCenter } = useAllowCostCenter();
  const { name, user, payroll_at, createdBy, description, cost_center, files } = bonusData;
  // 'Unpaid' becomes 'unpaid', which is both the key of the label and the status that StatusChip
  // gets.
  const status = bonusData.payment_status?.toLowerCase() ?? '';
  // Without a label there is no chip: the value is then undefined, which React renders as nothing.
  const chip = paymentStatuses[status] && <StatusChip status={status} label={paymentStatuses[status]} />;

  return (
    <Card>
      {!isMyAdjustments && <PersonRow person={user ?? {}} detail={user?.office?.name} end={chip} />}
      <View style={styles.line}>
        <UserText style={styles.name}>{name ?? '--'}</UserText>
        {isMyAdjustments && chip}
      </View>
      <View style={styles.line}>
        <Labelled label="Amount" style={styles.half}>
          <AdjustmentAmount record={bonusData} isBonus={isBonus} />
        </Labelled>
        {payroll_at && (
          <Labelled label="payable at" style={styles.half}>
            {shownDate(payroll_at)}
          </Labelled>
        )}
      </View>
      <CutText label="created by" text={createdBy?.name ?? '--'} style={styles.maker} />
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

/**
 * Two halves of 110 and the gap of 10 need a line of 230; on a narrower one the second wraps below
 * the first.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 10 },
  name: { flex: 1, minWidth: 110, ...typeface('medium', 15, colors.dark), textAlign: textStart },
  // The columns of all cards stand below each other.
  half: { flex: 1, minWidth: 110 },
  maker: { alignSelf: 'flex-start' },
  description: { ...typeface('regular', 13, colors.text), textAlign: textStart },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
