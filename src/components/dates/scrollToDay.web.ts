import type { Scroller } from '../frame/scrolling';

const middleOf = (element: Element) => {
  const { left, width } = element.getBoundingClientRect();
  return left + width / 2;
};

/** Brings the chosen day of the strip into view, whichever way the browser counts its offsets. */
export function scrollToDay(strip: Scroller | null, _selectedDay: string, animated: boolean) {
  const scroller: unknown = strip?.getScrollableNode();
  if (!(scroller instanceof Element)) return;
  const chosen = scroller.querySelector('[aria-checked="true"]');
  if (!chosen) return;
  const isGliding = animated && !matchMedia('(prefers-reduced-motion: reduce)').matches;
  scroller.scrollBy({
    left: middleOf(chosen) - middleOf(scroller),
    behavior: isGliding ? 'smooth' : 'instant',
  });
}
