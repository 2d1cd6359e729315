import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { toCoordinate } from './mapPage';
import { NativeMap } from './NativeMap';
import { Overlay } from './Overlay';
import { sharedStyles } from './styles';

/** What a screen keeps to open a map, and spreads into it. */
export interface MapLocation {
  isVisible: boolean;
  title: string;
  lat: number | string | null;
  lng: number | string | null;
}

export const closedMap: MapLocation = { isVisible: false, title: '', lat: null, lng: null };

interface MapViewProps extends Partial<MapLocation> {
  /** Over the screen unless switched off; else it fills its parent. */
  isOverlay?: boolean;
  dismiss?: () => void;
}

/** One point on a map, with the name of the place above it. */
export function MapView({ isVisible, title = '', lat, lng, isOverlay = true, dismiss }: MapViewProps) {
  const { t } = useTranslation();
  if (!isVisible) return null;
  const place = <Place title={title} lat={toCoordinate(lat)} lng={toCoordinate(lng)} />;

  if (!isOverlay) return <View style={styles.embedded}>{place}</View>;
  return (
    <Overlay onBackdropPress={dismiss} label={title || t('location')} style={styles.panel}>
      {place}
    </Overlay>
  );
}

function Place({ title, lat, lng }: { title: string; lat?: number; lng?: number }) {
  const { t } = useTranslation();
  const isKnown = lat !== undefined && lng !== undefined;

  return (
    <>
      {title !== '' && (
        <Text numberOfLines={2} style={[sharedStyles.label, styles.text]}>
          {title}
        </Text>
      )}
      {isKnown ? (
        <View style={styles.map}>
          <NativeMap lat={lat} lng={lng} />
        </View>
      ) : (
        <Text numberOfLines={2} style={[sharedStyles.value, styles.text]}>
          {t('no location available')}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // Its height follows from its width: 0.95 to 0.85 parts of the window's width.
  panel: { width: '85%', aspectRatio: 0.85 / 0.95, padding: 10 },
  embedded: { height: '100%' },
  text: { marginBottom: 5, fontSize: 12, textAlign: 'center' },
  map: { flex: 1, borderRadius: 8, overflow: 'hidden' },
});
