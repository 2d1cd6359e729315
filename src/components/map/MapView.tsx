import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Dialog } from '../float/Dialog';
import { sharedStyles } from '../looks/styles';
import { typeface } from '../looks/typography';
import { UserText } from '../looks/UserText';
import { type Point, toCoordinate } from './mapPage';
import { NativeMap } from './NativeMap';

/** What a screen keeps to open a map, and spreads into it. */
interface MapLocation {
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
  if (!isVisible) return null;
  const point = pointOf({ lat, lng });

  if (!isOverlay)
    return (
      <View style={styles.filled}>
        <Place title={title} point={point} mapStyle={styles.filled} />
      </View>
    );
  return (
    <Dialog title="location" scrolls={false} onClose={() => dismiss?.()} style={styles.panel}>
      <Place title={title} point={point} mapStyle={styles.square} />
    </Dialog>
  );
}

interface PlaceProps {
  title: string;
  point?: Point;
  mapStyle: ViewStyle;
}

function Place({ title, point, mapStyle }: PlaceProps) {
  const { t } = useTranslation();

  return (
    <>
      {title !== '' && (
        <UserText numberOfLines={2} style={[sharedStyles.label, styles.text]}>
          {title}
        </UserText>
      )}
      {point ? (
        <View style={[styles.map, mapStyle]}>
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
  panel: { padding: 15 },
  filled: { flex: 1 },
  square: { aspectRatio: 1, flexShrink: 1 },
  text: { marginBottom: 5, ...typeface('regular', 12), textAlign: 'center' },
  map: { borderRadius: 8, overflow: 'hidden' },
});
