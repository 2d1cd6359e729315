/*
 * Shows a row of three dots, of which one at a time is larger and in another colour. The parent's
 * timer moves the active number on, and each dot animates its own scale when it becomes active or
 * stops being so.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

/**
 * Counted from 1, as `active` is.
 */
const DOTS = [1, 2, 3];
const STEP_MILLISECONDS = 300;

interface DotLook {
  size?: number;
  background?: string;
  activeBackground?: string;
  dotMargin?: number;
  animationDuration?: number;
  /** How much larger the active dot is. */
  animationScale?: number;
}

/** Three dots that grow one after the other, for something that takes a moment. */
export function ThreeDotsLoader(look: DotLook) {
  const [active, setActive] = useState(1);

  useEffect(() => {
    // Goes 1, 2, 3 and back to 1, since 3 % 3 + 1 is 1.
    const timer = setInterval(() => setActive((dot) => (dot % DOTS.length) + 1), STEP_MILLISECONDS);
    return () => clearInterval(timer);
  }, []);

  return (
    <View role="progressbar" style={styles.row}>
      {DOTS.map((dot) => (
        <Dot key={dot} {...look} isActive={dot === active} />
      ))}
    </View>
  );
}

function Dot({
  isActive,
  size = 7,
  background = 'rgb(172, 172, 172)',
  activeBackground = '#808184',
  dotMargin = 5,
  animationDuration = 400,
  animationScale = 1.4,
}: DotLook & { isActive: boolean }) {
  // Made once per dot, so a new render goes on from the present scale.
  const [scale] = useState(() => new Animated.Value(1));

  useEffect(() => {
    // By default this takes 400 ms against steps of 300, so one dot still shrinks while the next
    // grows.
    Animated.timing(scale, {
      toValue: isActive ? animationScale : 1,
      duration: animationDuration,
      useNativeDriver: true,
    }).start();
  }, [scale, isActive, animationScale, animationDuration]);

  return (
    <Animated.View
      style={{
        width: size,
        height: size,
        borderRadius: size / 2,
        marginHorizontal: dotMargin,
        backgroundColor: isActive ? activeBackground : background,
        transform: [{ scale }],
      }}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
