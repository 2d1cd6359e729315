/*
 * Lists the user's paid monthly payrolls, latest payment first, each as a card. The details of a
 * payroll are read from its record, turned into records of the same shape and drawn with the same
 * card, so whole and part look alike. Thin lines tie the parts to the card above them.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { payrollQuery } from '@/api/documents/pay';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { rowKeys } from '@/components/lists/rowKeys';
import { colors } from '@/components/looks/styles';
import { BackButton } from '@/components/press/BackButton';
import { useAppSelector } from '@/state/hooks';
import { PaySlipCard } from './PaySlipCard';
import { detailsOf, normalizeChildPayroll, type PayrollRecord } from './payroll';

/** The user's last three payrolls; one that was paid in parts shows each of them below it. */
export function PayRollScreen() {
  const { t } = useTranslation();
  const userId = useAppSelector(({ auth }) => auth.userProfile.id);
  const payrolls = usePagedList(
    payrollQuery,
    (answer) => answer.payrollReport,
    {
      user_id: userId,
      type: 'MONTHLY',
      status: 'Paid',
      isExpected: 0,
      isExternal: 1,
      first: 3,
      orderBy: [{ column: 'paid_at', order: 'DESC' }],
    },
    { keeps: true },
  );

  return (
    <Screen header={<MainHeader title="Payroll" leftButton={<BackButton />} />}>
      <PagedList
        list={payrolls}
        empty={t('There are no records to display')}
        contentStyle={styles.list}
        renderItem={({ item }) => <Payroll payroll={item} />}
      />
    </Screen>
  );
}

function Payroll({ payroll }: { payroll: PayrollRecord }) {
  const details = detailsOf(payroll);
  // A single detail would repeat the card of the whole payroll, so parts appear from two upwards.
  const parts = details.length > 1 ? details : [];
  // Runs parallel to `parts`; both are read by the same place below.
  const keys = rowKeys(parts);

  return (
    <>
      <PaySlipCard payrollData={payroll} />
      {parts.map((detail, place) => (
        <View key={keys[place]} style={styles.part}>
          <View style={[styles.stem, place === parts.length - 1 && styles.foot]} />
          <View style={styles.tick} />
          <PaySlipCard payrollData={normalizeChildPayroll(payroll, detail)} />
        </View>
      ))}
    </>
  );
}

/**
 * The stem starts this far above its part, to bridge the space to the card before it.
 */
const cardGap = 15;
/**
 * Distance from the top of a part to its tick. The last stem starts at -15 and is 15 + 28 = 43
 * high, so it ends at 28, right where the tick branches off.
 */
const middleOfTitle = 28;
const grey = { backgroundColor: colors.border } as const;

/**
 * `foot` clears `bottom` so that its height decides where the last stem ends; the other stems run
 * down to the end of their part. Stem and tick share the same `start`, or they would not meet.
 */
const styles = StyleSheet.create({
  list: { paddingTop: 10 },
  part: { paddingStart: 24 },
  stem: { ...grey, position: 'absolute', start: 30, top: -cardGap, bottom: 0, width: 1 },
  foot: { bottom: undefined, height: cardGap + middleOfTitle },
  tick: { ...grey, position: 'absolute', start: 30, top: middleOfTitle, width: 14, height: 1 },
});
