/*
 * Shows one attendance record in an overlay: its date, and for the chosen side the time with
 * either a map or a face picture. The store decides whether it is open and for which record; the
 * side and the map-or-picture choice are held locally. Both choices feed one render, as sideOf
 * brings the fields of either side into one shape. Closing goes back through the store.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Platform, StyleSheet, Text, View } from 'react-native';
import { Overlay } from '@/components/float/Overlay';
import { MapPin } from '@/components/icons/attendance';
import { SignInArrow, SignOutArrow } from '@/components/icons/signArrows';
import { Fact } from '@/components/looks/Fact';
import { Glyph } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { MapView } from '@/components/map/MapView';
import { Button } from '@/components/press/Buttons';
import { RadioTabs } from '@/components/press/RadioTabs';
import { textKey } from '@/foundation/i18n';
import { shownDate, shownEnd } from '@/foundation/shownDate';
import { signTime } from '@/screens/days';
import { toggleSignInInfoModal } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { AttendanceRecord } from '@/state/types';

type Side = 'in' | 'out';

/**
 * The values must stay those of Side, since RadioTabs hands them to setSide; as const keeps them
 * literal instead of widening them to string.
 */
const sides = [
  { value: 'in', label: textKey('Sign-in') },
  { value: 'out', label: textKey('Sign-out') },
] as const;

/**
 * Gives both sides the same keys, so the drawing code needs no second set of field names. A side
 * without a location or face yields undefined there instead of throwing.
 */
const sideOf = (record: AttendanceRecord, side: Side) =>
  side === 'in'
    ? {
        time: record.sign_in_time,
        place: record.sign_in_location?.name,
        lat: record.sign_in_lat,
        lng: record.sign_in_lng,
        face: record.sign_in_face?.path,
      }
    : {
        time: record.sign_out_time,
        place: record.sign_out_location?.name,
        lat: record.sign_out_lat,
        lng: record.sign_out_lng,
        face: record.sign_out_face?.path,
      };

/** Where and how a record was signed in and out. The store opens it; each opening begins anew. */
export function SignInInfoModal() {
  const { isVisible, signIn } = useAppSelector(({ user }) => user.signInInfoModal);
  // Closing unmounts SignInInfo and so drops its state: a record left on the sign-out picture
  // opens next time on the sign-in map.
  return isVisible && <SignInInfo record={signIn} />;
}

function SignInInfo({ record }: { record: AttendanceRecord }) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [side, setSide] = useState<Side>('in');
  // Kept apart from the side, so switching from sign-in to sign-out while the picture is shown
  // leads to the other picture, not back to the map.
  const [isImage, setImage] = useState(false);
  // The defaults turn undefined coordinates into null; a null passes through as it is, and so does
  // 0.
  const { time, place, lat = null, lng = null, face } = sideOf(record, side);
  const handleClose = () => dispatch(toggleSignInInfoModal());

  return (
    <Overlay label="sign in info" onBackdropPress={handleClose} style={styles.panel}>
      <Text role="heading" aria-level={2} style={styles.date}>
        {shownDate(record.date, 'DD MMMM YYYY')}
      </Text>
      <View>
        <RadioTabs options={sides} value={side} onChange={setSide} />
      </View>
      <View style={styles.box}>
        {isImage ? (
          <Face path={face} />
        ) : (
          <MapView
            isVisible
            isOverlay={false}
            title={place || t('unspecified location')}
            lat={lat}
            lng={lng}
          />
        )}
      </View>
      <View style={styles.row}>
        <Fact
          icon={side === 'in' ? <SignInArrow color={colors.success} /> : <SignOutArrow />}
          style={styles.half}
        >
          {shownEnd(signTime(time), time, record.sign_in_time)}
        </Fact>
        <Button
          title={isImage ? 'Office' : 'Image'}
          icon={isImage ? <MapPin /> : <Glyph name="eye" size={18} />}
          backgroundColor={colors.track}
          style={styles.half}
          onPress={() => setImage(!isImage)}
        />
      </View>
      <Button title="Back" onPress={() => void handleClose()} />
    </Overlay>
  );
}

/**
 * A missing or empty path gets a text instead of an Image without a source.
 */
function Face({ path }: { path?: string | null }) {
  const { t } = useTranslation();
  if (!path) return <Text style={styles.noImage}>{t('no image')}</Text>;
  return <Image source={{ uri: path }} alt={t('Image')} resizeMode="cover" style={styles.face} />;
}

/**
 * At its full width of 300 the face is a circle on Android, where the radius of 150 is half of it;
 * elsewhere it is a square with rounded corners.
 */
const styles = StyleSheet.create({
  panel: { width: '90%', gap: 12, padding: 16 },
  date: { ...typeface('semiBold', 16, colors.dark), textAlign: 'center' },
  // Gives way where the window is low.
  box: { height: 400, flexShrink: 1, minHeight: 120, alignItems: 'stretch', justifyContent: 'center' },
  face: {
    width: 300,
    maxWidth: '100%',
    maxHeight: '100%',
    aspectRatio: 1,
    alignSelf: 'center',
    borderRadius: Platform.OS === 'android' ? 150 : 30,
  },
  noImage: { ...typeface('regular', 14, colors.text), textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  half: { flex: 1, justifyContent: 'center' },
});
