import { Dimensions } from 'react-native';
import { isLayoutRightToLeft } from '@/platform/direction';
import type { Scroller } from '../frame/scrolling';
import { dayOffset } from './dayOffset';

/** Brings the chosen day of the strip into view. */
export function scrollToDay(strip: Scroller | null, selectedDay: string, animated: boolean) {
  const x = dayOffset(selectedDay, Dimensions.get('window').width, isLayoutRightToLeft());
  strip?.scrollTo({ x, animated });
}
