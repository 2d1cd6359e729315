import { Image, StyleSheet } from 'react-native';
import picture from '@/Assets/images/screen.png';

/** Shown while the application isn't ready. */
export function SplashScreen() {
  return <Image source={picture} resizeMode="contain" aria-hidden style={styles.picture} />;
}

const styles = StyleSheet.create({
  // The picture's own blue, so that nothing flashes before it is there.
  picture: { width: '100%', height: '100%', backgroundColor: '#1997E1' },
});
