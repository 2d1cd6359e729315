import { StyleSheet } from 'react-native';
import { Glyph } from '../looks/Glyph';
import { colors } from '../looks/styles';
import { Press } from './Press';

interface AddNewProps {
  /** Translation key: what screen readers call it. */
  label?: string;
  onPress: () => void;
}

/** The round "+" at the top of a list. */
export function AddNew({ label = 'add new', onPress }: AddNewProps) {
  return (
    <Press label={label} onPress={onPress} style={styles.button}>
      <Glyph name="plus" color={colors.dark} />
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.card,
    boxShadow: '0px 1px 3px rgba(0, 0, 0, 0.12)',
  },
});
