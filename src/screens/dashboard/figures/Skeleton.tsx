import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

interface SkeletonProps {
  width: number;
  height: number;
  borderRadius?: number;
  color?: string;
  highlightColor?: string;
}

const SWEEP_MILLISECONDS = 2000;

/** Keeps the place of something that is on its way; a light sweeps across it. */
export function Skeleton({
  width,
  height,
  borderRadius = 4,
  color = '#E1E9EE',
  highlightColor = '#F2F8FC',
}: SkeletonProps) {
  const [sweep] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const sweeping = Animated.loop(
      Animated.timing(sweep, {
        toValue: 1,
        duration: SWEEP_MILLISECONDS,
        easing: Easing.linear,
        useNativeDriver: true,
      }),
    );
    sweeping.start();
    return () => sweeping.stop();
  }, [sweep]);

  const translateX = sweep.interpolate({ inputRange: [0, 1], outputRange: [-2 * width, 2 * width] });

  return (
    <View aria-hidden style={[styles.box, { width, height, borderRadius, backgroundColor: color }]}>
      <Animated.View style={[styles.band, { width, transform: [{ translateX }] }]}>
        <LinearGradient
          colors={[color, highlightColor, color]}
          start={[0, 0]}
          end={[1, 0]}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Beside a browser's scroll bar there is a little less room than the window is wide.
  box: { maxWidth: '100%', overflow: 'hidden' },
  band: { height: '100%' },
});
