import type { KeptFile } from '../company';
import { type Shades, shadesOf } from './shades';

/** A face is compared on a grid of so many fields a side. */
const GRID = 12;
/** How alike two pictures of the same face are at least; 1 would be the same picture. */
const ALIKE = 0.9;

interface Part {
  x: number;
  y: number;
  size: number;
}

/** The fields of a square part of the picture, each as it differs from their mean, so that the light doesn't count. */
function look({ columns, values }: Shades, { x, y, size }: Part) {
  const fields = Array.from({ length: GRID * GRID }, (_, index) => {
    const column = Math.floor(x + (((index % GRID) + 0.5) * size) / GRID);
    const row = Math.floor(y + ((Math.floor(index / GRID) + 0.5) * size) / GRID);
    return values[row * columns + column] ?? 0;
  });
  const mean = fields.reduce((sum, field) => sum + field, 0) / fields.length;
  const differences = fields.map((field) => field - mean);
  const length = Math.hypot(...differences) || 1;
  return differences.map((difference) => difference / length);
}

const likeness = (one: number[], other: number[]) =>
  one.reduce((sum, field, index) => sum + field * (other[index] ?? 0), 0);

const middle = ({ columns, rows }: Shades): Part => {
  const size = Math.min(columns, rows);
  return { x: (columns - size) / 2, y: (rows - size) / 2, size };
};

/** Whoever holds a picture before the camera doesn't fill its view exactly. */
function partsOf(seen: Shades): Part[] {
  const whole = middle(seen);
  return [1, 0.9, 0.8, 0.7, 0.6, 0.5].flatMap((scale) => {
    const size = whole.size * scale;
    const room = whole.size - size;
    const places = scale === 1 ? [0.5] : [0, 0.25, 0.5, 0.75, 1];
    return places.flatMap((down) =>
      places.map((across) => ({ x: whole.x + room * across, y: whole.y + room * down, size })),
    );
  });
}

const known = new WeakMap<KeptFile, number[] | null>();

function lookOf(picture: KeptFile) {
  const held = known.get(picture);
  if (held !== undefined) return held;
  const shades = shadesOf(picture.content);
  const found = shades ? look(shades, middle(shades)) : null;
  known.set(picture, found);
  return found;
}

/**
 * Which of the pictures shows the face before a camera, if any does. Good enough to try the kiosk: pictures are compared
 * as a whole, so it tells pictures apart rather than people.
 */
export function recognise<Known extends { picture: KeptFile }>(photo: Buffer, faces: Known[]) {
  const same = faces.find(({ picture }) => picture.content.equals(photo));
  const seen = shadesOf(photo);
  if (same || !seen) return same;

  const parts = partsOf(seen).map((part) => look(seen, part));
  const [best] = faces
    .map((face) => {
      const own = lookOf(face.picture);
      return { face, alike: own ? Math.max(...parts.map((part) => likeness(own, part))) : 0 };
    })
    .sort((one, other) => other.alike - one.alike);
  return best && best.alike >= ALIKE ? best.face : undefined;
}
