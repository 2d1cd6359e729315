import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { colors } from './styles';

/** Fills the control it stands in with the blue of everything that is current or primary. */
export function GradientFill() {
  return (
    <LinearGradient colors={colors.gradient} start={[0, 0]} end={[1, 0]} style={StyleSheet.absoluteFill} />
  );
}
