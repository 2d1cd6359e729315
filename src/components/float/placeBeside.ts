/** A place in the window, measured from its top left corner in both directions of writing. */
export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

const GAP = 6;
const MARGIN = 10;

/**
 * Where a popover beside the box stands: under it, or above it in the lower half of the window, in line with the edge
 * of the box that leaves it more room.
 */
export function placeBeside(box: Box, window: { width: number; height: number }, rightToLeft: boolean) {
  const fromLeft = Math.max(box.x, MARGIN);
  const fromRight = Math.max(window.width - box.x - box.width, MARGIN);
  const [toStart, toEnd] = rightToLeft ? [fromRight, fromLeft] : [fromLeft, fromRight];
  const bottom = box.y + box.height;
  const opensUp = box.y + bottom > window.height;
  const room = opensUp ? box.y : window.height - bottom;

  return {
    ...(toStart <= toEnd ? { start: toStart } : { end: toEnd }),
    ...(opensUp ? { bottom: window.height - box.y + GAP } : { top: bottom + GAP }),
    maxHeight: room - GAP - MARGIN,
    maxWidth: window.width - Math.min(toStart, toEnd) - MARGIN,
  };
}
