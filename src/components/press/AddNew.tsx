import { StyleSheet } from 'react-native';
import { Glyph } from '../looks/Glyph';
import { colors } from '../looks/styles';
import { Button } from './Buttons';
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

interface AddBelowProps {
  /** Translation key. */
  title: string;
  onPress: () => void;
}

/** The wide button below a list, for the `buttons` of its screen. */
export const AddBelow = (props: AddBelowProps) => (
  <Button {...props} icon={<Glyph name="plus" color="#fff" />} style={styles.below} />
);

const styles = StyleSheet.create({
  below: { flex: 1 },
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
