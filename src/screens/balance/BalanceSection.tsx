import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { ScrollView } from '@/components/frame/scrolling';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { type BalanceCard, type BalanceHolder, balanceCards } from './balanceCards';

interface BalanceSectionProps {
  /** Whose balance it is. */
  empProfile: BalanceHolder;
}

/** What is left of somebody's leaves, in one row of cards. */
export const BalanceSection = ({ empProfile }: BalanceSectionProps) => (
  <ScrollView
    horizontal
    // Nothing in it takes the focus: the arrow keys scroll the row itself.
    tabIndex={0}
    showsHorizontalScrollIndicator={false}
    style={styles.row}
    contentContainerStyle={styles.cards}
  >
    {balanceCards(empProfile).map((card) => (
      <Balance key={card.label} {...card} />
    ))}
  </ScrollView>
);

function Balance({ figure, label, isOwnLeave = false, emergency }: BalanceCard) {
  const { t } = useTranslation();
  const Label = isOwnLeave ? UserText : Text;

  return (
    <View style={styles.card}>
      <View style={emergency && styles.line}>
        <Text style={styles.figure}>{figure}</Text>
        <Label numberOfLines={1} style={styles.label}>
          {t(label)}
        </Label>
      </View>
      {emergency && (
        <Text numberOfLines={1} style={styles.label}>
          {`${emergency} ${t('emergency')}`}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  cards: { gap: 10, paddingHorizontal: 15, paddingVertical: 4 },
  card: {
    minWidth: 96,
    maxWidth: 220,
    minHeight: 68,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 12,
    backgroundColor: colors.card,
    boxShadow: '0px 1px 3px rgba(25, 30, 40, 0.08)',
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  figure: { ...typeface('semiBold', 20, colors.accentText), textAlign: 'center' },
  label: { ...typeface('regular', 12, colors.text), textTransform: 'capitalize', textAlign: 'center' },
});
