import { useSyncExternalStore } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type AlertButton, currentAlert, dismissAlert, subscribeToAlerts } from '../platform/alert';
import { DialogTexts } from './DialogTexts';
import { Overlay } from './Overlay';
import { colors } from './styles';
import { typeface } from './typography';

const tints = {
  default: { color: '#0077c8', backgroundColor: '#e9f5fe' },
  cancel: { color: colors.text, backgroundColor: colors.track },
  destructive: { color: colors.danger, backgroundColor: '#fcecec' },
};

/**
 * Draws the alerts, one after the other and above everything. It stands once,
 * beside the navigators, so that alerts also show at the login. Texts are shown exactly as they were given; an alert without
 * a button gets one in the user's language, as on phones.
 */
export function AlertHost() {
  const { t } = useTranslation();
  const alert = useSyncExternalStore(subscribeToAlerts, currentAlert);
  if (!alert) return null;

  const { id, title, text } = alert;
  const buttons = alert.buttons.length > 0 ? inOrder(alert.buttons) : [{ text: t('OK') }];
  const wayOut = buttons.length === 1 ? buttons[0] : buttons.find(cancels);

  return (
    <Overlay
      key={id}
      aboveAll
      mustBeRead
      role="alertdialog"
      label={title || text}
      onEscape={wayOut && (() => choose(wayOut))}
      style={styles.panel}
    >
      <DialogTexts title={title} text={text} />
      <View style={[styles.buttons, buttons.length > 2 && styles.stacked]}>
        {buttons.map((button) => (
          <AlertAction key={button.text} {...button} />
        ))}
      </View>
    </Overlay>
  );
}

const cancels = ({ style }: AlertButton) => style === 'cancel';

function choose({ onPress }: AlertButton) {
  dismissAlert();
  onPress?.();
}

/** Side by side as they were given; when they are stacked, "cancel" comes last. */
function inOrder(buttons: AlertButton[]): AlertButton[] {
  if (buttons.length <= 2) return buttons;
  return [...buttons.filter((button) => !cancels(button)), ...buttons.filter(cancels)];
}

function AlertAction(button: AlertButton) {
  const { text, style = 'default' } = button;
  const { color, backgroundColor } = tints[style];

  return (
    <Pressable
      role="button"
      onPress={() => choose(button)}
      style={({ pressed }) => [styles.button, { backgroundColor }, pressed && styles.pressed]}
    >
      <Text style={[styles.buttonText, { color }]}>{text}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  panel: { width: '80%', maxWidth: 340, gap: 20 },
  buttons: { flexDirection: 'row', gap: 10 },
  stacked: { flexDirection: 'column' },
  button: {
    flexGrow: 1,
    flexBasis: 0,
    minHeight: 44,
    paddingHorizontal: 10,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.6 },
  buttonText: { ...typeface('medium', 15), textAlign: 'center' },
});
