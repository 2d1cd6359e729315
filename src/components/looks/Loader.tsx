import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from './styles';

/** The busy mark that a screen or card draws over itself while it loads. What lies under it can be pressed. */
export function Loader() {
  return (
    <View style={styles.place} pointerEvents="none">
      <ActivityIndicator size="large" color={colors.busy} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: '25%', start: '45%', zIndex: 999 },
});
