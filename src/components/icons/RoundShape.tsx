import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '../looks/styles';
import { G, Path, Svg } from './svg';

const HEIGHT = 77;
const DESIGN_WIDTH = 375;
const EDGE = '#D7DEDD';

/** The white panel with the smooth notch, in its design size. */
const panel =
  'M1 1H129.733C146 1 156.6 11.6 163.302 23C167.9 30.8 177 34 187.5 34S207.1 30.8 211.698 23C218.4 11.6 229 1 245.267 1H374A1 1 0 0 1 375 2V75A1 1 0 0 1 374 76H1A1 1 0 0 1 0 75V2A1 1 0 0 1 1 1Z';

/** As wide as the window, with a half circle cut out so wide that the panel's own notch shows through it. */
const sides = (width: number, top: number) =>
  `M0 ${HEIGHT}V${top}H${width / 2 - 60}a60 60 0 0 0 120 0H${width}V${HEIGHT}z`;

/** The background of the bottom tab bar: white, with a notch for the round button in the middle of its top edge. */
export function RoundShape() {
  const { width } = useWindowDimensions();
  const scale = Math.min(1, width / DESIGN_WIDTH);
  // At the top of the bar, so that the two edges meet on narrow windows too.
  const toMiddle = `translate(${(width - DESIGN_WIDTH * scale) / 2} 0) scale(${scale})`;

  return (
    <View style={styles.bottom} pointerEvents="none" aria-hidden>
      <Svg width={width} height={HEIGHT}>
        <Path d={sides(width, 0.5)} fill={EDGE} />
        <G transform={toMiddle}>
          <Path d={panel} fill="white" stroke={EDGE} strokeWidth={1} />
          <Path d={panel} fill="white" />
        </G>
        <Path d={sides(width, 1)} fill="white" />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  // Nothing of the screen shows through the notch.
  bottom: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    height: HEIGHT,
    backgroundColor: colors.screen,
  },
});
