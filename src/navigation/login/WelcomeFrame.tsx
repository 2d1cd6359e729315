import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import background from '@/Assets/images/loginScreenBg.png';
import logo from '@/Assets/images/logoWhite.png';
import { KeyboardRoom } from '@/components/frame/KeyboardRoom';
import { ScrollView } from '@/components/frame/scrolling';
import { TAB_BAR_ROOM } from '@/components/frame/tabBarRoom';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';

const WIDEST = 480;
/** Lower windows get a smaller greeting, so that the main button is in view. */
const LOW = 640;

interface WelcomeFrameProps {
  children: ReactNode;
  /** Keeps the end of the panel clear of the tab bar. */
  isInTab?: boolean;
}

/** Where somebody logs in: the greeting and, on a white panel, what is asked of them. */
export function WelcomeFrame({ children, isInTab = false }: WelcomeFrameProps) {
  const { t } = useTranslation();
  const window = useWindowDimensions();
  const width = window.width + 10;

  return (
    <KeyboardRoom style={styles.page}>
      <LinearGradient
        colors={['#28A8F2', colors.deepAccent, '#0B6CA5']}
        start={[0, 0]}
        end={[1, 1]}
        style={StyleSheet.absoluteFill}
      />
      <Image source={background} aria-hidden style={[styles.background, { width, height: width / 1.4 }]} />
      <ScrollView contentContainerStyle={styles.column} automaticallyAdjustKeyboardInsets>
        <View style={[styles.welcome, window.height < LOW && styles.low]}>
          <Text style={styles.greeting}>{`${t('Hi, Welcome back!')}   👋`}</Text>
          <Image accessible source={logo} resizeMode="contain" aria-label="Tolvane HR" style={styles.logo} />
        </View>
        <View style={[styles.panel, window.width > WIDEST && styles.card, isInTab && styles.aboveTabBar]}>
          {children}
        </View>
      </ScrollView>
    </KeyboardRoom>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.deepAccent, overflow: 'hidden' },
  column: { flexGrow: 1, width: '100%', maxWidth: WIDEST, alignSelf: 'center' },
  background: { position: 'absolute', top: 0, start: -5 },
  welcome: { alignItems: 'center', gap: 18, paddingTop: 44, paddingBottom: 40 },
  low: { gap: 8, paddingTop: 20, paddingBottom: 20 },
  greeting: typeface('medium', 18, '#fff'),
  logo: { width: '60%', height: 54 },
  panel: {
    flexGrow: 1,
    gap: 16,
    paddingHorizontal: 24,
    paddingTop: 26,
    paddingBottom: 30,
    backgroundColor: colors.card,
    borderTopStartRadius: 28,
    borderTopEndRadius: 28,
  },
  card: { flexGrow: 0, marginBottom: 40, borderRadius: 28 },
  aboveTabBar: { paddingBottom: TAB_BAR_ROOM },
});
