import { StyleSheet } from 'react-native';
import { Button } from '../../../components/Buttons';
import { colors } from '../../../components/styles';
import { HasPrivileges } from '../../../foundation/HasPrivileges';
import { textKey } from '../../../foundation/i18n';
import { PRIVILEGES } from '../../../foundation/privileges';
import { LogInArrow, SignOutArrow } from './icons';

const looks = {
  'sign in': {
    title: textKey('sign in'),
    color: '#fff',
    backgroundColor: colors.accent,
    icon: <LogInArrow />,
  },
  'sign out': {
    title: textKey('sign out'),
    color: colors.danger,
    backgroundColor: '#f7dfdf',
    icon: <SignOutArrow size={14} color={colors.danger} />,
  },
};

interface SignButtonProps {
  action: keyof typeof looks;
  onPress: () => void;
  loading: boolean;
  disabled?: boolean;
}

/** Begins or ends a shift; for those who may sign in. */
export function SignButton({ action, ...props }: SignButtonProps) {
  return (
    <HasPrivileges reqireMain={[PRIVILEGES.CAN_SIGN_IN]}>
      <Button {...looks[action]} {...props} style={styles.button} />
    </HasPrivileges>
  );
}

const styles = StyleSheet.create({ button: { minHeight: 48 } });
