import { type HostInstance, Keyboard, type ScrollViewInstance, TextInput } from 'react-native';
import { showWhole } from '../showWhole';

/** In milliseconds: a dialog begins to make room a little after the keyboard, and can't scroll to its new end before it is done. */
const LATER = 100;

type Part = HostInstance['parentElement'];

const isScroller = (part: NonNullable<Part>): part is ScrollViewInstance => 'getInnerViewRef' in part;

const scrollerAround = (part: Part): ScrollViewInstance | null =>
  !part || isScroller(part) ? part : scrollerAround(part.parentElement);

function showField() {
  const field = TextInput.State.currentlyFocusedInput();
  if (field) void showWhole(field, scrollerAround(field.parentElement), 0);
}

/**
 * Keeps the field in view that is written in: an iPhone brings it there as it takes the focus, and only then does a dialog make room
 * for the keyboard. The result ends this.
 */
export function followField() {
  const shown = Keyboard.addListener('keyboardDidShow', () => setTimeout(showField, LATER));
  return () => shown.remove();
}
