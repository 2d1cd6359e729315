import { StyleSheet, useWindowDimensions } from 'react-native';

/** Screens grow no wider. */
const WIDEST = 640;

/** The sizes of a card that has a row of its own, and of one of two side by side. */
export function useCardRoom() {
  const width = Math.min(useWindowDimensions().width, WIDEST);
  return { whole: width - 40, half: width / 2 - 25, height: 100 };
}

/** Cards in two columns; each stands in a `half`, or in a `whole` row. */
export const cardGrid = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: 15 },
  half: { width: '50%', padding: 5 },
  whole: { width: '100%', padding: 5 },
});
