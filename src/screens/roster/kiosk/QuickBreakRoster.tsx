import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { SignIn, SignOut } from '@/components/icons/attendance';
import { mirrored } from '@/components/icons/mirrored';
import { typeface } from '@/components/looks/typography';
import { Press } from '@/components/press/Press';
import { textKey } from '@/foundation/i18n';
import { showToast } from '@/platform/toast';
import { useBreakIn, useBreakOut } from '@/screens/attendance';

const looks = {
  in: { title: textKey('break in'), color: '#27b40c', textColor: '#1d7d0b', Icon: mirrored(SignIn) },
  out: { title: textKey('break out'), color: '#ff6a6a', textColor: '#b81c1c', Icon: mirrored(SignOut) },
};

/** Begins and ends the breaks of whoever looks into the camera of a shared device. */
export function QuickBreakRoster() {
  const { width, height } = useWindowDimensions();
  const { t } = useTranslation();
  const kiosk = {
    isQuickRoster: true,
    handleShowMessage: (message = '') => showToast(t(message)),
  };
  const breakIn = useBreakIn(kiosk);
  const breakOut = useBreakOut(kiosk);
  const isBusy = breakIn.loading !== false || breakOut.loading !== false;

  return (
    <Screen
      scrolls
      header={<MainHeader title="quick roster" />}
      contentStyle={[styles.buttons, width >= height && styles.sideBySide]}
    >
      <BreakButton
        look="in"
        loading={breakIn.loading !== false}
        disabled={isBusy}
        onPress={() => void breakIn.breakIn()}
      />
      <BreakButton
        look="out"
        loading={breakOut.loading !== false}
        disabled={isBusy}
        onPress={() => void breakOut.breakOut()}
      />
    </Screen>
  );
}

interface BreakButtonProps {
  look: keyof typeof looks;
  loading: boolean;
  disabled: boolean;
  onPress: () => void;
}

function BreakButton({ look, loading, disabled, onPress }: BreakButtonProps) {
  const { t } = useTranslation();
  const { title, color, textColor, Icon } = looks[look];

  return (
    <Press label={title} isBusy={loading} disabled={disabled} onPress={onPress} style={styles.button}>
      <View style={[styles.frame, { borderColor: color }]}>
        {loading ? (
          <ActivityIndicator size="large" color={color} />
        ) : (
          <>
            <Icon size={60} color={color} />
            <Text style={[styles.title, { color: textColor }]}>{t(title)}</Text>
          </>
        )}
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  buttons: { alignItems: 'center', justifyContent: 'space-evenly', gap: 10 },
  sideBySide: { flexDirection: 'row' },
  button: { width: 240, height: 240, alignItems: 'center', justifyContent: 'center' },
  frame: {
    width: 210,
    height: 210,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    borderWidth: 5,
    borderRadius: 20,
  },
  title: { ...typeface('semiBold', 20), textTransform: 'capitalize' },
});
