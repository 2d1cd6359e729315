import { StyleSheet, Text } from 'react-native';
import { colors } from '../looks/styles';

/** Follows the name of a field that can't stay empty. */
export const RequiredMark = () => (
  <Text aria-hidden style={styles.mark}>
    {' *'}
  </Text>
);

const styles = StyleSheet.create({ mark: { color: colors.dangerText } });
