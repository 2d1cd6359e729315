/*
 * Shows the month, the state and the amount of one payroll record, with a button that unfolds its
 * payslip. The start of the period and the external management are derived from the record;
 * together with the user's privilege they decide whether the payslip can open. The payslip is
 * mounted only while open, so the list does not load one for each card.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Card } from '@/components/looks/Card';
import { Glyph } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { IconButton } from '@/components/press/IconButton';
import { inOneAmount, withCents } from '@/foundation/amounts';
import { filledIn } from '@/foundation/filledIn';
import { checkPrivileges, PRIVILEGES } from '@/foundation/privileges';
import { shownDate } from '@/foundation/shownDate';
import { textStart } from '@/platform/direction';
import { Payslip } from './Payslip';
import { isManagedExternlly, type PayrollRecord, periodStart } from './payroll';

/** What one payroll or a part of it came to; its payslip opens below. */
export function PaySlipCard({ payrollData }: { payrollData: PayrollRecord }) {
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  // Undefined if the record has an empty list of details. The button and the payslip are then both
  // left out, as the payslip cannot be asked for without a start.
  const from = periodStart(payrollData);
  // Replaces the amount by a text and keeps the payslip shut. The button itself remains.
  const isExternal = isManagedExternlly(payrollData);

  function handleShowPayslip() {
    // Looked up at the press rather than at render, so the privileges of that moment count.
    const isAllowed = checkPrivileges({ privileges: [PRIVILEGES.VIEW_PAYSLIP] });
    // Opens only if the card is closed, not managed externally and the user is allowed; in all
    // other cases the result is false. Closing therefore works even if the privilege has gone in
    // the meantime.
    setOpen(!isOpen && !isExternal && isAllowed);
  }

  return (
    <Card>
      <View style={styles.line}>
        <Text style={styles.title}>
          {filledIn(t('{{month}} payroll'), { month: shownDate(payrollData.paid_at, 'MMMM') })}{' '}
          <Text style={styles.paid}>{t('Paid')}</Text>
        </Text>
        {from && !payrollData.is_commission && (
          <IconButton
            icon={
              <View style={styles.control}>
                <Glyph name={isOpen ? 'up' : 'down'} size={16} />
              </View>
            }
            label="payslip"
            isExpanded={isOpen}
            onPress={handleShowPayslip}
          />
        )}
      </View>
      <Text style={styles.amount}>
        {isExternal ? t('Managed Externally') : inOneAmount(withCents(payrollData.payable_amount))}
      </Text>
      {isOpen && from && <Payslip from={from} paidAt={payrollData.paid_at} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  title: {
    flex: 1,
    ...typeface('medium', 15, colors.dark),
    textAlign: textStart,
    textTransform: 'capitalize',
  },
  control: { padding: 6, borderRadius: 14, backgroundColor: colors.track },
  paid: { color: colors.successText },
  amount: { ...typeface('semiBold', 18, colors.dark), textAlign: textStart },
});
