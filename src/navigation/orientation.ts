import { Dimensions, Platform } from 'react-native';

/** As Android draws the line between phones and tablets. */
const TABLET = 600;

function isTablet() {
  const { width, height } = Dimensions.get('screen');
  return Math.min(width, height) >= TABLET;
}

/** Tablets turn, phones stay upright. Only Android needs to be told while the application runs. */
export const orientation = Platform.OS === 'android' && !isTablet() ? 'portrait' : undefined;
