import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Overlay } from '../Overlay';
import { sharedStyles } from '../styles';
import { typeface } from '../typography';
import { type Point, toCoordinate } from './mapPage';
import { NativeMap } from './NativeMap';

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

function pointOf({ lat, lng }: Pick<MapViewProps, 'lat' | 'lng'>): Point | undefined {
  const [north, east] = [toCoordinate(lat), toCoordinate(lng)];
  return north === undefined || east === undefined ? undefined : { lat: north, lng: east };
}

/** One point on a map, with the name of the place above it. */
export function MapView({ isVisible, title = '', lat, lng, isOverlay = true, dismiss }: MapViewProps) {
  const { t } = useTranslation();
  if (!isVisible) return null;
  const point = pointOf({ lat, lng });
  const place = <Place title={title} point={point} />;

  if (!isOverlay) return <View style={styles.embedded}>{place}</View>;
  return (
    <Overlay
      onBackdropPress={dismiss}
      label={title || t('location')}
      style={[styles.panel, point && styles.withMap]}
    >
      {place}
    </Overlay>
  );
}

function Place({ title, point }: { title: string; point?: Point }) {
  const { t } = useTranslation();

  return (
    <>
      {title !== '' && (
        <Text numberOfLines={2} style={[sharedStyles.label, styles.text]}>
          {title}
        </Text>
      )}
      {point ? (
        <View style={styles.map}>
          <NativeMap {...point} />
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
  panel: { width: '85%', padding: 10 },
  // Its height follows from its width: 0.95 to 0.85 parts of the window's width.
  withMap: { aspectRatio: 0.85 / 0.95 },
  embedded: { height: '100%' },
  text: { marginBottom: 5, ...typeface('regular', 12), textAlign: 'center' },
  map: { flex: 1, borderRadius: 8, overflow: 'hidden' },
});
