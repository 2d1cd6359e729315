import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/looks/Card';
import { StatusChip } from '@/components/looks/StatusChip';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { inOneAmount, withCents } from '@/foundation/amounts';
import { shownDate } from '@/foundation/shownDate';
import { textStart } from '@/platform/direction';
import { type Layers, statusNameOf, wordsGiven } from './loanStatuses';

/** A loan, or a request for one: the lists ask for different fields. */
interface LoanRecord {
  name: string | null;
  amount: number | null;
  notes: string | null;
  status: Parameters<typeof statusNameOf>[0];
  created_at?: string | null;
  createdBy?: { name: string | null } | null;
  employee?: { user?: { name: string | null } | null } | null;
  layerApproval?: Layers;
}

interface LoanRequestItemProps {
  item: LoanRecord;
  /** Without it the card says who asks. */
  isMyLoan?: boolean;
  actions?: ReactNode;
}

export function LoanRequestItem({ item, isMyLoan = false, actions }: LoanRequestItemProps) {
  const { t } = useTranslation();
  const { name, amount, notes, created_at, createdBy, employee } = item;
  const status = statusNameOf(item.status);
  const words = wordsGiven(item);

  return (
    <Card>
      <View style={styles.line}>
        <UserText style={styles.title}>{(isMyLoan ? name : employee?.user?.name) ?? '--'}</UserText>
        {status && <StatusChip status={status} />}
      </View>
      <View style={styles.line}>
        <UserText style={styles.detail}>{isMyLoan ? created_at && shownDate(created_at) : name}</UserText>
        <UserText style={styles.amount}>{amount === null ? '--' : inOneAmount(withCents(amount))}</UserText>
      </View>
      {words && (
        <UserText style={styles.detail}>
          {`${t('accepted')}: ${inOneAmount(`${words.given} / ${words.awaited}`)}`}
        </UserText>
      )}
      {notes ? <UserText style={styles.detail}>{notes}</UserText> : null}
      {createdBy?.name && (
        <UserText style={styles.detail}>{`${t('created by')}: ${createdBy.name}`}</UserText>
      )}
      {actions}
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start', gap: 10 },
  title: { flex: 1, minWidth: 0, ...typeface('semiBold', 16, colors.dark), textAlign: textStart },
  detail: { flexShrink: 1, minWidth: 0, ...typeface('regular', 14, colors.text), textAlign: textStart },
  amount: { flexShrink: 0, ...typeface('semiBold', 16, colors.dark) },
});
