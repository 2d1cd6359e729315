import type { Found } from './device';

/** Where a finger meets a control: for taps at a place, whatever is there by then. */
export async function middleOf(control: Found): Promise<[x: number, y: number]> {
  const box = await control.boundingBox();
  if (!box) throw new Error('not in view');
  return [box.x + box.width / 2, box.y + box.height / 2];
}
