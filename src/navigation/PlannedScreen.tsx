import { StyleSheet, View } from 'react-native';
import { BackButton } from '../components/BackButton';
import { MainHeader } from '../components/MainHeader';
import { colors } from '../components/styles';
import type { ScreenProps } from './routes';

function PlannedScreen({ title, route }: ScreenProps & { title?: string }) {
  return (
    <View style={styles.screen}>
      <MainHeader title={title} route={route} leftButton={<BackButton />} />
    </View>
  );
}

/** Stands for a screen that isn't built yet: its title, or else its route name, and a way back. */
export const planned = (title?: string) => (props: ScreenProps) => <PlannedScreen title={title} {...props} />;

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.screen } });
