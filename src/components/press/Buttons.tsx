import { type ReactNode, useContext } from 'react';
import { useTranslation } from 'react-i18next';
import {
  ActivityIndicator,
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { usePendingPress } from '../hooks/general';
import { BellIcon } from '../icons/bell';
import { CardSubject } from '../looks/Card';
import { GradientFill } from '../looks/GradientFill';
import { keptCapitals } from '../looks/keptCapitals';
import { colors, textTone } from '../looks/styles';
import { typeface } from '../looks/typography';
import { openAlone } from '../navigate';
import { type Effect, Press } from './Press';

interface ButtonProps {
  /** Translation key, or text that is translated already. */
  title?: string;
  /** The name of a button that shows only an icon: a translation key or a text too. */
  label?: string;
  about?: string;
  /** A button whose handler returns a promise is busy until that has ended. */
  onPress?: () => unknown;
  /** Buttons send something unless told otherwise: it may lack the file that was picked just before. */
  does?: Effect;
  /** Shows a busy mark in place of the title and ignores presses. */
  loading?: boolean;
  disabled?: boolean;
  /** The background; blue unless given. */
  backgroundColor?: ColorValue;
  /** White on blue, else dark; the title has it in the tone for texts. */
  color?: string;
  /** Stands before the title. */
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Over how many lines the title may run; one unless given. */
  titleLines?: number;
}

/** The button of all screens; the ones below are its usual forms. */
export function Button({
  title = '',
  label = title,
  about,
  onPress,
  does = 'sends',
  loading = false,
  disabled = false,
  backgroundColor,
  color = backgroundColor ? colors.dark : '#fff',
  icon,
  style,
  titleStyle,
  titleLines = 1,
}: ButtonProps) {
  const { t } = useTranslation();
  const { pending, press } = usePendingPress(onPress);
  const busy = loading || pending;
  const text = title && t(title);

  return (
    <Press
      label={label}
      about={about}
      aria-valuetext={useContext(CardSubject)}
      does={does}
      isBusy={busy}
      disabled={disabled}
      onPress={press}
      style={[styles.button, { backgroundColor }, style]}
    >
      {!backgroundColor && <GradientFill />}
      {busy ? <ActivityIndicator size="small" color={color} /> : icon}
      {!busy && text !== '' && (
        <Text
          numberOfLines={titleLines}
          style={[styles.title, keptCapitals(text), { color: textTone(color) }, titleStyle]}
        >
          {text}
        </Text>
      )}
    </Press>
  );
}

type AcceptButtonProps = Pick<ButtonProps, 'title' | 'onPress' | 'loading' | 'disabled'>;

/** The main action of a form or dialog. Takes an equal share of the row it stands in. */
export function AcceptButton({ title = 'accept', ...props }: AcceptButtonProps) {
  return <Button title={title} style={styles.share} {...props} />;
}

/** The action beside an `AcceptButton` that leaves things as they are, or refuses. */
export function CancelButton({
  title = 'cancel',
  backgroundColor = '#fff',
  ...props
}: AcceptButtonProps & Pick<ButtonProps, 'backgroundColor'>) {
  return (
    <Button
      title={title}
      does="changes"
      backgroundColor={backgroundColor}
      color={colors.danger}
      style={[styles.share, styles.outlined]}
      {...props}
    />
  );
}

/** The bell of the headers. */
export function NotificationButton() {
  return (
    <Button
      label="notifications"
      icon={<BellIcon />}
      backgroundColor="#fff"
      does="shows"
      onPress={() => openAlone('Notifications')}
      style={styles.round}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 45,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 15,
    borderRadius: 10,
    overflow: 'hidden',
  },
  // In a row that wraps, a button too narrow for its title goes below the other.
  share: { flex: 1, minWidth: 80 },
  outlined: { borderWidth: 1, borderColor: colors.cardBorder },
  round: {
    width: 45,
    paddingHorizontal: 0,
    borderRadius: 30,
    boxShadow: '0px 1px 3px rgba(0, 0, 0, 0.12)',
  },
  title: { ...typeface('regular', 15), textAlign: 'center', textTransform: 'capitalize' },
});
