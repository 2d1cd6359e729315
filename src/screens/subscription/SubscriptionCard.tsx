/*
 * Draws one subscription as a card: six facts in two columns, then its payments. Values are turned
 * into text by subscriptionTexts and dateOf, labels are translated where they are drawn, and
 * missing facts appear as dashes. Up to three payments stand in the card itself, more go into a
 * scrolling window of limited height.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { ScrollView } from '@/components/frame/scrolling';
import { Card } from '@/components/looks/Card';
import { StatusChip } from '@/components/looks/StatusChip';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { shownDate } from '@/foundation/shownDate';
import { withoutGaps } from '@/foundation/withoutGaps';
import { BillingPeriodIcon, CalendarIcon, CalendarToIcon, MoneyIcon, PackageIcon, StarIcon } from './icons';
import type { CompanySubscription, SubscriptionPayment } from './subscriptionDocuments';
import { paymentAmount, paymentStatus, rateText, tierText } from './subscriptionTexts';

/**
 * Gives dates such as "05 Mar, 2024".
 */
const dateOf = (date: string | null) => shownDate(date, 'DD MMM, YYYY');

/** A period of the subscription with the payments that are due for it. */
export function SubscriptionCard(subscription: CompanySubscription) {
  const { t } = useTranslation();
  const { from, to, packageName, period, currentTier } = subscription;
  // Empty entries are dropped first, because Payment reads fields of each one and the choice
  // between plain and scrolling goes by the count.
  const payments = withoutGaps(subscription.payments);

  return (
    <Card>
      <View style={styles.facts}>
        <Item icon={<CalendarIcon />} label="from" value={dateOf(from)} />
        <Item icon={<CalendarToIcon />} label="to" value={dateOf(to)} />
        <Item icon={<PackageIcon />} label="package" value={packageName} />
        <Item icon={<BillingPeriodIcon />} label="Billing period" value={period && t(period)} />
        <Item icon={<MoneyIcon />} label="Rate Per Period" value={rateText(subscription, t)} />
        <Item icon={<StarIcon />} label="Current Tier" value={tierText(currentTier, t)} />
      </View>
      <Text role="heading" aria-level={2} style={styles.title}>
        {t('Payments')}
      </Text>
      <Payments payments={payments} />
    </Card>
  );
}

interface ItemProps {
  icon: ReactNode;
  /** Translation key. */
  label: string;
  /**
   * Shown as it is, so it must already be translated. Null and an empty text both appear as "--".
   */
  value: string | null;
}

function Item({ icon, label, value }: ItemProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.item}>
      <View style={styles.name}>
        {icon}
        <Text style={[sharedStyles.label, styles.shrinks]}>{t(label)}</Text>
      </View>
      <UserText style={sharedStyles.value}>{value || '--'}</UserText>
    </View>
  );
}

/** So many stand in the card as they are: what scrolls by itself gets in the way of the list around it. */
const FEW_PAYMENTS = 3;

/**
 * Three payments are drawn in a plain view, a fourth moves them all into the scrolling window.
 */
function Payments({ payments }: { payments: SubscriptionPayment[] }) {
  const rows = payments.map((payment) => <Payment key={payment.id} {...payment} />);
  if (payments.length <= FEW_PAYMENTS) return <View style={styles.payments}>{rows}</View>;
  // nestedScrollEnabled lets the window scroll inside the outer list on Android, and tabIndex
  // makes it reachable by keyboard, without which the lower payments couldn't be scrolled to
  // there.
  return (
    <ScrollView
      nestedScrollEnabled
      tabIndex={0}
      style={styles.window}
      contentContainerStyle={styles.payments}
    >
      {rows}
    </ScrollView>
  );
}

/**
 * The status chip takes all its props from paymentStatus, so a field added to that result reaches
 * StatusChip as well.
 */
const Payment = (payment: SubscriptionPayment) => (
  <View style={styles.payment}>
    <Line label="due date">
      <Text style={sharedStyles.value}>{dateOf(payment.due_date)}</Text>
    </Line>
    <Line label="invoice amount">
      <Text style={sharedStyles.value}>{paymentAmount(payment)}</Text>
    </Line>
    <Line label="status">
      <StatusChip {...paymentStatus(payment.status)} />
    </Line>
  </View>
);

/**
 * The label may shrink and wrap, which leaves a long translation beside the value instead of
 * pushing it out of the row.
 */
function Line({ label, children }: { label: string; children: ReactNode }) {
  const { t } = useTranslation();
  return (
    <View style={styles.line}>
      <Text style={[sharedStyles.label, styles.shrinks]}>{t(label)}</Text>
      {children}
    </View>
  );
}

/**
 * Two items of 50% fill a row exactly. The space between them is therefore padding inside the
 * item: a column gap would make the pair wider than the row and wrap every item onto its own line.
 */
const styles = StyleSheet.create({
  facts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 14 },
  item: { width: '50%', gap: 3, paddingEnd: 8 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrinks: { flexShrink: 1 },
  title: { ...typeface('semiBold', 15, colors.dark), textAlign: 'center', textTransform: 'capitalize' },
  // The third shows by half: there is more to scroll to.
  window: { maxHeight: 280 },
  payments: { gap: 8 },
  payment: { gap: 6, padding: 12, borderRadius: 8, backgroundColor: colors.screen },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
});
