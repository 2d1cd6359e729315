import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Glyph } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Button } from '@/components/press/Buttons';

interface OtherWayProps {
  /** Translation key; stands across the line above the button. */
  label: string;
  /** Translation key. */
  title: string;
  /** Whether the other way is by phone. */
  isPhone: boolean;
  onPress: () => void;
}

/** Offers to go on by phone in place of e-mail, or the other way round. */
export function OtherWay({ label, title, isPhone, onPress }: OtherWayProps) {
  const { t } = useTranslation();
  return (
    <>
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text style={styles.label}>{t(label)}</Text>
        <View style={styles.line} />
      </View>
      <Button
        title={title}
        icon={<Glyph name={isPhone ? 'phone' : 'envelope'} color={colors.dark} />}
        backgroundColor={colors.card}
        onPress={onPress}
        style={styles.button}
        titleStyle={styles.title}
      />
    </>
  );
}

const styles = StyleSheet.create({
  divider: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: 4 },
  line: { flex: 1, height: 1, backgroundColor: colors.border },
  label: typeface('regular', 13, colors.text),
  button: { borderWidth: 1, borderColor: colors.border },
  title: { textTransform: 'none' },
});
