import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FileLinks } from '@/components/attachments/FileLinks';
import { Labelled } from '@/components/form/Labelled';
import { Card } from '@/components/looks/Card';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { PersonRow } from '@/components/people/PersonRow';
import { withCents } from '@/foundation/amounts';
import { shownDate } from '@/foundation/shownDate';
import { textStart } from '@/platform/direction';
import { type Claim, isPending } from '@/state/user/claims';

/** Whether anything can still be done with a claim. */
export const isOpen = (claim: Claim) => isPending(claim) || claim.canEdit === true;

/** One claim in any list of them: who spent how much, when and for what. */
export function SelfClaimRequestItem2({ data, actions }: { data: Claim; actions?: ReactNode }) {
  const { user, amount, currency, incurred_at, reason, files } = data;

  return (
    <Card>
      <PersonRow person={user ?? {}} detail={user?.position?.name} />
      <View style={styles.facts}>
        <Labelled label="Amount" style={styles.fact}>
          <UserText style={styles.amount}>{amount ? withCents(amount) : '0'}</UserText>
          {currency?.symbol && <UserText style={styles.currency}>{currency.symbol}</UserText>}
        </Labelled>
        <Labelled label="incurred at" style={styles.fact}>
          {shownDate(incurred_at)}
        </Labelled>
      </View>
      {reason ? <UserText style={styles.reason}>{reason}</UserText> : null}
      <FileLinks files={files} />
      {actions}
    </Card>
  );
}

const styles = StyleSheet.create({
  facts: { flexDirection: 'row', gap: 12 },
  fact: { flex: 1 },
  amount: { ...typeface('semiBold', 16, colors.dark), textAlign: textStart },
  currency: { ...typeface('regular', 12, colors.text), textAlign: textStart },
  reason: { ...typeface('regular', 14, colors.text), textAlign: textStart },
});
