import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { AcceptButton, CancelButton } from './Buttons';
import { fonts } from './fonts';
import { Overlay } from './Overlay';
import { colors } from './styles';

interface SwalModalProps {
  isModalVisible: boolean;
  dismiss: () => void;
  submit: (confirmed: true) => void;
  /** Translation key, or a text of the service. */
  msg?: string | null;
  title?: string;
}

/** Asks before something is done, or done all the same. */
export function SwalModal({ isModalVisible, dismiss, submit, msg, title = 'Are you sure?' }: SwalModalProps) {
  const { t } = useTranslation();
  if (!isModalVisible) return null;

  return (
    <Overlay onBackdropPress={dismiss} label={t(title)} style={styles.panel}>
      <Text role="heading" style={styles.title}>
        {t(title)}
      </Text>
      <Text style={styles.message}>{t(msg ?? '')}</Text>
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
  panel: { width: '65%', minWidth: 250, alignItems: 'center', gap: 10 },
  title: {
    fontFamily: fonts.medium,
    fontSize: 16,
    color: colors.dark,
    textAlign: 'center',
    textTransform: 'capitalize',
  },
  message: { fontFamily: fonts.regular, fontSize: 14, color: colors.text, textAlign: 'center' },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: 10, marginTop: 10 },
});
