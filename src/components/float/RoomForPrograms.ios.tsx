import { useSyncExternalStore } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { hasMadeRoom, subscribeToRoom } from '@/platform/phone/roomForPrograms';
import { TellingSign } from '../looks/TellingSign';

/**
 * Stands below the album, the camera and the files of an iPhone while a dialog makes room for them. They close before the picture has
 * come: without it somebody would take the dialog for gone.
 */
export function RoomForPrograms() {
  const isEmpty = useSyncExternalStore(subscribeToRoom, hasMadeRoom);
  return (
    isEmpty && (
      <TellingSign label="The file is on its way" style={[StyleSheet.absoluteFill, styles.shade]}>
        <ActivityIndicator color="#fff" size="large" />
      </TellingSign>
    )
  );
}

const styles = StyleSheet.create({
  shade: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
