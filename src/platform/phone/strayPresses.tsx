import type { ComponentType } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { DEAF_WINDOW, strayPresses } from '../strayPresses';

/** In points. Cards, and rows that hold several things to press, are higher. */
const CONTROL_HEIGHT = 56;

type Part = NonNullable<GestureResponderEvent['target']['parentElement']>;

/** A finger meets the text or the sign of a button, or its edge: it is the same control all the same. */
function controlAround(part: Part): Part {
  const { parentElement: around } = part;
  return around && around.getBoundingClientRect().height <= CONTROL_HEIGHT ? controlAround(around) : part;
}

/** The next screen may take touches while it still moves into place. */
export function withoutStrayPresses(Application: ComponentType): ComponentType {
  let isStray = strayPresses();

  function handleTouch({ target, nativeEvent }: GestureResponderEvent) {
    const { timestamp: at, pageX: x, pageY: y } = nativeEvent;
    const control = target.id === DEAF_WINDOW ? null : controlAround(target);
    return isStray({ at, x, y, control, name: control?.textContent ?? '' });
  }

  /** The touch has become a scroll, which presses nothing. */
  function forget() {
    isStray = strayPresses();
  }

  return () => (
    <View style={styles.whole} onStartShouldSetResponderCapture={handleTouch} onTouchCancel={forget}>
      <Application />
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
