/*
 * Asks for one payment's payslip and draws it as a column of titled parts with their entries. The
 * answer goes through `payslipParts`, which settles order, look and tone; the code here only maps
 * those to styles. Titles and entries share `PayslipRow`, which keeps their amounts in one column.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { userPayslipQuery } from '@/api/documents/pay';
import { Answered } from '@/components/answers/Answered';
import { useAnswer } from '@/components/answers/useAnswer';
import { rowKeys } from '@/components/lists/rowKeys';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { useAppSelector } from '@/state/hooks';
import { PayslipRow } from './PayslipRow';
import { type PayslipPart, payslipParts } from './payslipParts';

/**
 * `from` must be known before this is mounted, while the payment day may be null and is then sent
 * as null.
 */
interface PayslipProps {
  from: string;
  paidAt: string | null;
}

/** Everything that went into one payment, fetched when it is opened. */
export function Payslip({ from, paidAt }: PayslipProps) {
  const { t } = useTranslation();
  const userId = useAppSelector(({ auth }) => auth.userProfile.id);
  const input = {
    user_id: userId,
    type: 'Monthly',
    from,
    paid_at: paidAt,
    monthly_view: false,
    month_year: paidAt,
  };
  const payslip = useAnswer(userPayslipQuery, { input }, { keeps: true });

  // An answer can arrive without a payslip, which shows the text for no data. Parts are keyed by
  // title, so two parts of one payslip must not share a title.
  return (
    <View style={styles.body}>
      <Answered of={payslip}>
        {({ usersPaySlip }) =>
          usersPaySlip ? (
            payslipParts(usersPaySlip, t).map((part) => <Part key={part.title} {...part} />)
          ) : (
            <Text style={styles.nothing}>{t('no data available')}</Text>
          )
        }
      </Answered>
    </View>
  );
}

/**
 * Comes last in the style lists and so wins over the colour of a look. Parts and entries without a
 * tone keep their usual colour.
 */
const tones = { earned: sharedStyles.textGreen, taken: sharedStyles.textRed };

/**
 * A part without entries is just its title row. An undefined amount makes `PayslipRow` drop the
 * amount column, whereas an empty string would keep it.
 */
function Part({ title, look, amount, tone, entries = [] }: PayslipPart) {
  const { t } = useTranslation();
  const keys = rowKeys(entries);
  // Both kinds of section are announced as headings, though only 'section' is styled as one; a
  // line and the result stay plain text.
  const isHeading = look === 'section' || look === 'plain section';

  return (
    <>
      <View style={looks[look]}>
        <PayslipRow amount={amount} amountStyle={[amountLooks[look], tone && tones[tone]]}>
          <Text
            role={isHeading ? 'heading' : undefined}
            aria-level={isHeading ? 3 : undefined}
            style={[sharedStyles.payrollCardTitleStyle, look === 'result' && styles.resultText]}
          >
            {t(title)}
          </Text>
        </PayslipRow>
      </View>
      {entries.map((entry, place) => (
        <PayslipRow key={keys[place]} amount={entry.amount} amountStyle={entry.tone && tones[entry.tone]}>
          <UserText style={sharedStyles.value}>{entry.label}</UserText>
          {entry.note && <Text style={styles.note}>{entry.note}</Text>}
        </PayslipRow>
      ))}
    </>
  );
}

/**
 * The negative margin of 15 lets the border above the result run wider than the other rows, and
 * the equal padding brings its text back in line with them.
 */
const styles = StyleSheet.create({
  body: { minHeight: 100, gap: 10 },
  nothing: { ...typeface('regular', 14, colors.muted), textAlign: 'center' },
  result: {
    marginHorizontal: -15,
    paddingHorizontal: 15,
    paddingTop: 10,
    borderTopWidth: 1,
    borderTopColor: colors.border,
  },
  resultText: typeface('semiBold', 17, colors.dark),
  note: { ...sharedStyles.value, ...typeface('regular', 12, colors.muted) },
});

/**
 * Has to stand below `styles`, which it reads as soon as the module loads. `Part` may stand above,
 * since it reads this table only when rendering.
 */
const looks = {
  line: null,
  'plain section': null,
  section: sharedStyles.payRollCardSectionHeader,
  result: styles.result,
};

/**
 * Needs the same keys as `looks`; null means that the row's own amount style is enough.
 */
const amountLooks = {
  line: null,
  'plain section': null,
  section: sharedStyles.payrollCardTitleTotalStyle,
  result: styles.resultText,
};
