import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { typeface } from '../looks/typography';
import { AcceptButton, CancelButton } from '../press/Buttons';
import { DialogTexts } from './DialogTexts';
import { Overlay } from './Overlay';

interface SwalModalProps {
  isModalVisible: boolean;
  dismiss: () => void;
  submit: (confirmed: true) => void;
  /** Translation key, or a text of the service. */
  msg?: string | null;
  title?: string;
  /** What it is about, where the texts don't say it. */
  children?: ReactNode;
}

/** Asks before something is done, or done all the same. */
export function SwalModal({
  isModalVisible,
  dismiss,
  submit,
  msg,
  title = 'Are you sure?',
  children,
}: SwalModalProps) {
  const { t } = useTranslation();
  if (!isModalVisible) return null;

  return (
    <Overlay mustBeRead onBackdropPress={dismiss} label={title} style={styles.panel}>
      <DialogTexts title={t(title)} text={t(msg ?? '')} titleStyle={styles.title} />
      {children}
      <View style={styles.buttons}>
        <CancelButton onPress={dismiss} />
        <AcceptButton
          title="confirm"
          onPress={() => {
            submit(true);
            dismiss();
          }}
        />
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 20 },
  title: { ...typeface('medium', 16), textTransform: 'capitalize' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
