import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import MapView, { Marker } from 'react-native-maps';
import { canOpenLink } from '@/platform/links';
import type { Point } from './mapPage';
import { WebMap } from './WebMap';

/** In degrees: about a kilometre. */
const SPAN = 0.009;

/** The system's map, unless the user has the program whose map the web page shows. */
export function NativeMap(point: Point) {
  const [usesSystemMap, setUsesSystemMap] = useState(false);

  useEffect(() => {
    canOpenLink('comgooglemaps://').then(
      (isInstalled) => setUsesSystemMap(!isInstalled),
      () => setUsesSystemMap(true),
    );
  }, []);

  if (!usesSystemMap) return <WebMap {...point} />;

  const place = { latitude: point.lat, longitude: point.lng };
  return (
    <MapView
      style={StyleSheet.absoluteFill}
      mapType="standard"
      region={{ ...place, latitudeDelta: SPAN, longitudeDelta: SPAN }}
    >
      <Marker coordinate={place} />
    </MapView>
  );
}
