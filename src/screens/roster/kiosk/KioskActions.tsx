import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Glyph } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Button } from '@/components/press/Buttons';
import { textKey } from '@/foundation/i18n';
import { KioskQuestion } from './KioskQuestion';
import type { useKioskFlows } from './useKioskFlows';

const titles = {
  fixed: { begin: textKey('sign in short'), end: textKey('sign out short') },
  flex: { begin: textKey('clock in short'), end: textKey('clock out short') },
};

interface KioskActionsProps {
  flows: ReturnType<typeof useKioskFlows>;
  /** Opens the form for a request. */
  request: { run: () => unknown; running: boolean };
  isFlex: boolean;
}

/** Asks whoever stands before the kiosk what they want. */
export function KioskActions({ flows: { begin, end, isBusy }, request, isFlex }: KioskActionsProps) {
  const { t } = useTranslation();
  const title = titles[isFlex ? 'flex' : 'fixed'];
  const disabled = isBusy || request.running;

  return (
    <>
      <View>
        <Text style={styles.greeting}>{t('Hi')},</Text>
        <KioskQuestion label="What action would you like to take?" />
      </View>
      <View style={styles.buttons}>
        <Button
          title="Request"
          icon={<Glyph name="file" size={18} color={colors.accentText} />}
          color={colors.accent}
          backgroundColor={colors.tint}
          loading={request.running}
          disabled={disabled}
          onPress={() => void request.run()}
          style={[styles.button, styles.withIcon]}
        />
        <Button
          title={title.end}
          titleLines={2}
          color={colors.danger}
          backgroundColor={colors.dangerTint}
          loading={end.flow.loading !== false}
          disabled={disabled}
          onPress={() => void end.start()}
          style={styles.button}
        />
        <Button
          title={title.begin}
          titleLines={2}
          color={colors.success}
          backgroundColor="#def4e6"
          loading={begin.flow.loading !== false}
          disabled={disabled}
          onPress={() => void begin.start()}
          style={styles.button}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  greeting: { ...typeface('semiBold', 18, colors.dark), textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 10 },
  // All three are equally wide: beside its icon the longer word has no room.
  withIcon: { flexDirection: 'column', gap: 2 },
  button: { flex: 1, minHeight: 56, paddingHorizontal: 6 },
});
