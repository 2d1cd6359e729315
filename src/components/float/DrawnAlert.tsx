import { useTranslation } from 'react-i18next';
import { Image, StyleSheet, Text, View } from 'react-native';
import { dismissAlert } from '@/platform/alert';
import type { AlertButton, WaitingAlert } from '@/platform/types';
import { useLeftAlone } from '../hooks/useLeftAlone';
import { colors, sharedStyles } from '../looks/styles';
import { typeface } from '../looks/typography';
import { UserText } from '../looks/UserText';
import { Press } from '../press/Press';
import { DialogTexts } from './DialogTexts';
import { Overlay } from './Overlay';

const tints = {
  default: { color: colors.accentText, backgroundColor: colors.tint },
  cancel: { color: colors.text, backgroundColor: colors.track },
  destructive: { color: colors.dangerText, backgroundColor: '#fcecec' },
};

/** For how long a kiosk tells somebody something: the next in line has no use for it. */
const PATIENCE = 20_000;

/**
 * An alert above everything. Its texts are shown exactly as they were given; without a button it gets one in the user's
 * language, as on phones.
 */
export function DrawnAlert({ title, text, whose, ...alert }: WaitingAlert) {
  const { t } = useTranslation();
  const buttons = alert.buttons.length > 0 ? inOrder(alert.buttons) : [{ text: t('OK') }];
  const wayOut = buttons.length === 1 ? buttons[0] : buttons.find(cancels);

  useLeftAlone(dismissAlert, whose ? PATIENCE : null);

  return (
    <Overlay
      aboveAll
      mustBeRead
      role="alertdialog"
      label={title || text}
      onEscape={wayOut && (() => choose(wayOut))}
      style={styles.panel}
    >
      {whose?.face && (
        <Image
          accessible
          source={{ uri: `data:image/${whose.face.mime};base64,${whose.face.data}` }}
          aria-label={whose.name ?? t('employee')}
          style={styles.face}
        />
      )}
      {whose?.name && <UserText style={[sharedStyles.headerSemiBold, styles.name]}>{whose.name}</UserText>}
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
    <Press onPress={() => choose(button)} style={[styles.button, { backgroundColor }]}>
      <Text style={[styles.buttonText, { color }]}>{text}</Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  panel: { width: '80%', maxWidth: 340, gap: 20 },
  face: { width: 90, height: 90, borderRadius: 12, alignSelf: 'center', backgroundColor: colors.track },
  name: { textAlign: 'center' },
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
  buttonText: { ...typeface('medium', 15), textAlign: 'center' },
});
