import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { Overlay } from '../../../components/Overlay';
import { colors } from '../../../components/styles';
import { typeface } from '../../../components/typography';
import { UserText } from '../../../components/UserText';
import { textStart } from '../../../platform/direction';
import { hideFaceSwalSuccess } from '../../../state/actions';
import { useAppDispatch, useAppSelector } from '../../../state/hooks';

const SHOWN_MILLISECONDS = 1500;

/** Tells whoever has just been recorded at a kiosk so, with their face and name. */
export function FaceSwalSuccess() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const success = useAppSelector(({ user }) => user.showSuccessSignInOutModal);
  const { isOpen, message, face, employeeName, actionType } = success;
  const hide = () => dispatch(hideFaceSwalSuccess());

  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(() => dispatch(hideFaceSwalSuccess()), SHOWN_MILLISECONDS);
    return () => clearTimeout(timer);
  }, [isOpen, success, dispatch]);

  if (!isOpen) return null;
  return (
    <Overlay
      label={t(message)}
      onBackdropPress={hide}
      style={[styles.card, { borderColor: actionType === 'IN' ? '#27b40c' : '#ff6a6a' }]}
    >
      <Pressable onPress={hide} style={styles.row}>
        {face && (
          <Image
            source={{ uri: `data:image/${face.mime};base64,${face.data}` }}
            aria-hidden
            style={styles.picture}
          />
        )}
        <View style={styles.texts}>
          <UserText style={styles.name}>{employeeName}</UserText>
          <Text style={styles.message}>{t(message)}</Text>
        </View>
      </Pressable>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  card: { width: '80%', borderWidth: 3 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  picture: { width: 70, height: 70, borderRadius: 12, backgroundColor: colors.track },
  texts: { flex: 1, gap: 2 },
  name: { ...typeface('semiBold', 17, colors.dark), textAlign: textStart },
  message: { ...typeface('regular', 14, colors.text), textAlign: textStart },
});
