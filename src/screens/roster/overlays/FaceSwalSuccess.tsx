import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Entering } from '@/components/float/OverlayLayer';
import { useLiveRegion } from '@/components/hooks/useLiveRegion';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { Press } from '@/components/press/Press';
import { textStart } from '@/platform/direction';
import { hideFaceSwalSuccess } from '@/state/actions/roster';
import { useAppDispatch, useAppSelector } from '@/state/hooks';

const SHOWN_MILLISECONDS = 1500;

/**
 * Tells whoever has just been recorded at a kiosk so, with their face and name. What lies below can be pressed all the while:
 * the next in line doesn't wait for it.
 */
export function FaceSwalSuccess() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const success = useAppSelector(({ user }) => user.showSuccessSignInOutModal);
  const { isOpen, message, face, employeeName, actionType } = success;
  const region = useLiveRegion(isOpen, true);
  const hide = () => dispatch(hideFaceSwalSuccess());

  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(() => dispatch(hideFaceSwalSuccess()), SHOWN_MILLISECONDS);
    return () => clearTimeout(timer);
  }, [isOpen, success, dispatch]);

  if (!isOpen) return null;
  return (
    <>
      <View style={styles.dimmed} />
      <Entering from={12} style={styles.place}>
        <Press
          ref={region}
          role="dialog"
          label={message}
          aria-live="polite"
          onPress={hide}
          style={[styles.card, { borderColor: actionType === 'IN' ? '#27b40c' : '#ff6a6a' }]}
        >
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
        </Press>
      </Entering>
    </>
  );
}

const styles = StyleSheet.create({
  dimmed: {
    ...StyleSheet.absoluteFill,
    // Above the round button of the tab bar.
    zIndex: 4,
    backgroundColor: 'rgba(25, 30, 40, 0.4)',
    pointerEvents: 'none',
  },
  // Clear of the kiosk's buttons.
  place: { position: 'absolute', zIndex: 5, top: 100, start: '10%', end: '10%' },
  card: {
    width: '100%',
    maxWidth: 420,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 20,
    borderWidth: 3,
    borderRadius: 15,
    backgroundColor: colors.card,
  },
  picture: { width: 70, height: 70, borderRadius: 12, backgroundColor: colors.track },
  texts: { flex: 1, gap: 2 },
  name: { ...typeface('semiBold', 17, colors.dark), textAlign: textStart },
  message: { ...typeface('regular', 14, colors.text), textAlign: textStart },
});
