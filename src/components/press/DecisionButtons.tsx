import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { textKey } from '@/foundation/i18n';
import { isLayoutRightToLeft } from '@/platform/direction';
import { colors } from '../looks/styles';
import { typeface } from '../looks/typography';
import { Button } from './Buttons';

interface DecisionButtonsProps {
  /** What the accepting button says: a translation key. */
  accept?: string;
  onReject: () => unknown;
  onAccept: () => unknown;
  /** Whether this record is being rejected or accepted: meanwhile its other button is disabled too. */
  isRejecting?: boolean;
  isAccepting?: boolean;
  disabled?: boolean;
}

/** The two answers to what somebody asks for, at the bottom of its card. */
export function DecisionButtons({
  accept = textKey('approve'),
  onReject,
  onAccept,
  isRejecting = false,
  isAccepting = false,
  disabled = false,
}: DecisionButtonsProps) {
  const isLocked = disabled || isRejecting || isAccepting;

  return (
    <View style={styles.row}>
      <Button
        title="reject"
        backgroundColor={colors.dangerTint}
        color={colors.danger}
        loading={isRejecting}
        disabled={isLocked}
        onPress={onReject}
        style={styles.share}
      />
      <Button
        title={accept}
        loading={isAccepting}
        disabled={isLocked}
        onPress={onAccept}
        style={styles.share}
      />
    </View>
  );
}

/** In place of the buttons for whoever may decide, but isn't asked now. */
export function OthersDecide() {
  const { t } = useTranslation();
  return <Text style={styles.others}>{t('Waiting for another manager')}</Text>;
}

const styles = StyleSheet.create({
  // Who decides many requests in a row presses by place: "reject" stays on the left in every language.
  row: { flexDirection: isLayoutRightToLeft() ? 'row-reverse' : 'row', flexWrap: 'wrap', gap: 10 },
  share: { flex: 1, minWidth: 80 },
  others: { ...typeface('regular', 13, colors.text), textAlign: 'center' },
});
