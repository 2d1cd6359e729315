import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { BackButton } from '../components/BackButton';
import { MainHeader } from '../components/MainHeader';
import { navigation } from '../components/navigate';
import { colors, sharedStyles } from '../components/styles';
import type { ScreenProps } from './routes';

function PlannedScreen({ title, route }: ScreenProps & { title?: string }) {
  const { t } = useTranslation();
  // The screen that the application opens with has nothing behind it.
  const [hasWayBack] = useState(() => navigation.canGoBack());

  return (
    <View style={styles.screen}>
      <MainHeader title={title} route={route} leftButton={hasWayBack && <BackButton />} />
      <Text style={[sharedStyles.value, styles.notice]}>{t('This page is not available yet')}</Text>
    </View>
  );
}

/** Stands for a screen that isn't built yet: its title, or else its route name, a word about it and a way back. */
export const planned = (title?: string) => (props: ScreenProps) => <PlannedScreen title={title} {...props} />;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.screen },
  notice: { margin: 60, textAlign: 'center', textTransform: 'none', color: colors.muted },
});
