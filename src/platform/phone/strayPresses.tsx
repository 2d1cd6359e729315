import type { ComponentType } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

const DOUBLE_TAP = { time: 350, distance: 30 };

type Touch = GestureResponderEvent['nativeEvent'];

const isSecondOf = (first: Touch, touch: Touch) =>
  touch.timestamp - first.timestamp < DOUBLE_TAP.time &&
  Math.hypot(touch.pageX - first.pageX, touch.pageY - first.pageY) < DOUBLE_TAP.distance;

/**
 * The next screen may take touches while it still moves into place. The second touch of a double press was meant for the
 * control that has gone: it must not reach the one that stands there now.
 */
export function withoutStrayPresses(Application: ComponentType): ComponentType {
  let first: Touch | undefined;

  function isStray({ nativeEvent: touch }: GestureResponderEvent) {
    if (first && touch.target !== first.target && isSecondOf(first, touch)) return true;
    first = touch;
    return false;
  }

  return () => (
    <View style={styles.whole} onStartShouldSetResponderCapture={isStray}>
      <Application />
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
