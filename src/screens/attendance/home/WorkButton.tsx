import { StyleSheet } from 'react-native';
import { SignOutArrow } from '@/components/icons/signArrows';
import { colors } from '@/components/looks/styles';
import { Button } from '@/components/press/Buttons';
import { textKey } from '@/foundation/i18n';
import { LogInArrow } from './icons';

const begins = { color: '#fff', backgroundColor: colors.accent };
const ends = { color: colors.danger, backgroundColor: colors.dangerTint };

const looks = {
  'sign in': { ...begins, title: textKey('sign in'), icon: <LogInArrow /> },
  'sign out': { ...ends, title: textKey('sign out'), icon: <SignOutArrow size={14} color={colors.danger} /> },
  'clock in': { ...begins, title: textKey('clock in'), icon: <LogInArrow size={22} /> },
  'clock out': {
    ...ends,
    title: textKey('clock out'),
    icon: <SignOutArrow size={22} color={colors.danger} />,
  },
};

interface WorkButtonProps {
  action: keyof typeof looks;
  onPress: () => void;
  loading: boolean;
  disabled?: boolean;
}

/** Begins or ends work. Within a `Settling` no answer turns the one into the other under an impatient finger, or its Enter key. */
export const WorkButton = ({ action, ...props }: WorkButtonProps) => (
  <Button {...looks[action]} {...props} style={styles.button} />
);

const styles = StyleSheet.create({ button: { minHeight: 48 } });
