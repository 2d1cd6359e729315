/*
 * Builds the menu's icon components out of SVG path strings. A drawing is a list of shapes, each a
 * fill or a line of some width, with a pale opacity for the large areas behind. Size and colour
 * given here are defaults: the menu recolours `CardIcon` for loan requests, and the quick actions
 * draw `PersonPlusIcon` at 20. The path pieces at the top are plain strings, so they can be joined
 * into one path.
 */
import { icon } from '@/components/icons/Icon';
import { mirrored } from '@/components/icons/mirrored';
import { disc, tile } from '@/components/icons/shapes';

/** The drawings of the menu, its popups and the quick actions, on a grid of 24 by 24. */

const grid = [0, 0, 24, 24] as const;
/**
 * Reaches from 13.6 to 22.4 both ways; the three signs below are drawn round its centre and have
 * to stay within it.
 */
const badge = disc(18, 18, 4.4);
const tick = 'M15.5 17.9L17.4 19.8L20.6 16.6L19.7 15.7L17.4 18L16.4 17Z';
const minus = 'M15.5 17.35H20.5V18.65H15.5Z';
const plus = 'M17.35 15.5H18.65V17.35H20.5V18.65H18.65V20.5H17.35V18.65H15.5V17.35H17.35Z';

/**
 * The sign is joined to the badge in one path, because a separate fill in the same colour would
 * not show on it. The body's edge curves inward beside the badge, which leaves a gap between the
 * two.
 */
const personWith = (sign: string) => [
  { fill: disc(11, 7, 4.6) },
  {
    fill: 'M11 13.4C6.2 13.4 2.5 16 2.5 19.2C2.5 20.6 3.4 21.4 4.8 21.4H12.9A5.7 5.7 0 0 1 14.3 13.9A13 13 0 0 0 11 13.4Z',
    opacity: 0.3,
  },
  { fill: badge + sign },
];

/**
 * An open path centred on x, y, meant for `line` and not for `fill`. For 12, 12 the curve runs
 * from 14.7, 9.6 to 9.3, 14.4, and the two short uprights reach from 6.6 down to 17.4.
 */
const dollar = (x: number, y: number) =>
  `M${x + 2.7} ${y - 2.4}a2.6 2.6 0 0 0-2.3-1.5h-.9a1.95 1.95 0 0 0 0 3.9h1a1.95 1.95 0 0 1 0 3.9h-.9a2.6 2.6 0 0 1-2.3-1.5M${x} ${y - 5.4}v1.5M${x} ${y + 3.9}v1.5`;

export const PersonMinusIcon = icon({ grid, size: 24, color: '#B0B522', shapes: personWith(minus) });

export const PersonPlusIcon = icon({ grid, size: 24, color: '#009EFB', shapes: personWith(plus) });

export const EnvelopeIcon = icon({
  grid,
  size: 24,
  color: '#2764AC',
  shapes: [
    {
      fill: 'M6 5H14.2A4.8 4.8 0 0 0 21 10.4V15.5A4 4 0 0 1 17 19.5H6A4 4 0 0 1 2 15.5V9A4 4 0 0 1 6 5Z',
      opacity: 0.3,
    },
    { line: 'M6.4 10L10 12.7A2.6 2.6 0 0 0 13.1 12.7L15 11.3', width: 1.6 },
    { fill: disc(19, 6.4, 2.8) },
  ],
});

export const CoffeeIcon = icon({
  grid,
  size: 24,
  color: '#622526',
  shapes: [
    { fill: 'M3.5 8.5H17V14.5A5 5 0 0 1 12 19.5H8.5A5 5 0 0 1 3.5 14.5Z', opacity: 0.3 },
    {
      line: 'M17 10.2H18.2A2.5 2.5 0 0 1 18.2 15.2H17M6.8 3V5.4M10.2 3V5.4M13.6 3V5.4M4 22H16.5',
      width: 1.5,
    },
  ],
});

export const CoinIcon = icon({
  grid,
  size: 24,
  color: '#27B40C',
  shapes: [
    { fill: disc(12, 12, 9.8), opacity: 0.3 },
    { line: dollar(12, 12), width: 1.5 },
  ],
});

/**
 * The coin is smaller and moved down to the left to make room for the arrow. Its disc and its sign
 * share the centre 10.4, 13.6, so move both together.
 */
export const CoinLeavingIcon = icon({
  grid,
  size: 24,
  color: '#3BB01D',
  shapes: [
    { fill: disc(10.4, 13.6, 8.6), opacity: 0.3 },
    { line: dollar(10.4, 13.6), width: 1.5 },
    { line: 'M16.8 7.2L21.8 2.2M17.8 2.2H21.8V6.2', width: 1.6 },
  ],
});

/**
 * The notch has radius 5.5 round the badge's centre 18, 18. The badge's own radius is 4.4, so a
 * ring of 1.1 stays free.
 */
export const WalletIcon = icon({
  grid,
  size: 24,
  color: '#27B40C',
  shapes: [
    {
      fill: 'M6 7.5H16A4 4 0 0 1 20 11.5V12.9A5.5 5.5 0 0 0 12.9 20H6A4 4 0 0 1 2 16V11.5A4 4 0 0 1 6 7.5Z',
      opacity: 0.3,
    },
    { fill: 'M5.2 6.2L13.6 2.7A1.8 1.8 0 0 1 16 4.4V6.2Z' },
    { line: 'M6 12H10.5', width: 1.6 },
    { fill: badge + tick },
  ],
});

export const ClipboardIcon = icon({
  grid,
  size: 24,
  color: '#20B9C4',
  shapes: [
    { fill: tile(3.8, 4, 16.4, 18, 4.5), opacity: 0.3 },
    { fill: tile(8, 2, 8, 4.4, 1.8) },
    { line: 'M8 12H16M8 16.4H12.8', width: 1.6 },
  ],
});

/**
 * The second row repeats the first one 6.8 lower.
 */
export const ListIcon = icon({
  grid,
  size: 24,
  color: '#009EFB',
  shapes: [
    { fill: tile(2, 2, 20, 20, 6), opacity: 0.2 },
    {
      line: 'M5.8 8.5L7.2 9.9L9.8 7.1M13 8.6H18M5.8 15.3L7.2 16.7L9.8 13.9M13 15.4H18',
      width: 1.6,
    },
  ],
});

export const CardIcon = icon({
  grid,
  size: 24,
  color: '#27B40C',
  shapes: [
    {
      fill: 'M5.3 5.6L15.6 2.8A2.4 2.4 0 0 1 18.5 4.5L20.6 12.1A2.4 2.4 0 0 1 18.9 15L8.6 17.8A2.4 2.4 0 0 1 5.7 16.1L3.6 8.5A2.4 2.4 0 0 1 5.3 5.6Z',
      opacity: 0.3,
    },
    { line: 'M4.9 10.6L18.9 6.8', width: 2.4 },
    { line: 'M3.5 21.6H20.5', width: 1.5 },
  ],
});

export const QuestionIcon = icon({
  grid,
  size: 24,
  color: '#23aaeb',
  shapes: [
    { line: disc(12, 12, 9.6), width: 1.6 },
    { line: 'M9.4 9.5A2.65 2.65 0 1 1 13.4 11.8C12.4 12.4 12 12.9 12 13.9', width: 1.6 },
    { fill: disc(12, 16.9, 1.05) },
  ],
});

export const LetterIcon = icon({
  grid,
  size: 24,
  color: '#23aaeb',
  shapes: [
    {
      fill: 'M7.5 2H14V5.8A2.7 2.7 0 0 0 16.7 8.5H20.2V18A4 4 0 0 1 16.2 22H7.8A4 4 0 0 1 3.8 18V5.7A3.7 3.7 0 0 1 7.5 2Z',
      opacity: 0.3,
    },
    { fill: 'M15.6 2.4L19.8 6.9H16.9A1.3 1.3 0 0 1 15.6 5.6Z' },
    { line: 'M8 12.4H16M8 16.6H13', width: 1.6 },
  ],
});

/**
 * The second arrow is the first turned half round the centre: 20.2, 10.6 becomes 3.8, 13.4.
 */
export const ChangeShiftIcon = icon({
  grid,
  size: 24,
  color: '#009EFB',
  shapes: [
    { fill: disc(12, 12, 5.4), opacity: 0.2 },
    {
      line: 'M20.2 10.6A8.4 8.4 0 0 0 5.6 6.6L3.4 8.9M3.4 4.4V8.9H7.9M3.8 13.4A8.4 8.4 0 0 0 18.4 17.4L20.6 15.1M20.6 19.6V15.1H16.1',
      width: 1.6,
    },
  ],
});

export const EnterIcon = mirrored(
  icon({
    grid,
    size: 24,
    color: '#009EFB',
    shapes: [
      { fill: tile(8.5, 2, 13, 20, 4), opacity: 0.2 },
      { line: 'M2.8 12H14.6M11 8.3L14.7 12L11 15.7', width: 1.7 },
    ],
  }),
);

export const GlobeIcon = icon({
  grid,
  size: 15,
  color: '#57585A',
  shapes: [
    {
      line: `${disc(12, 12, 10)}M2 12H22M12 2C14.6 4.7 16 8.2 16 12S14.6 19.3 12 22C9.4 19.3 8 15.8 8 12S9.4 4.7 12 2Z`,
      width: 1.9,
    },
  ],
});

export const PlusIcon = icon({
  grid,
  size: 41,
  color: '#898A8D',
  shapes: [{ line: 'M12 5.5V18.5M5.5 12H18.5', width: 1.5 }],
});

/**
 * Lens and body are one path and so share one line width.
 */
export const CameraIcon = icon({
  grid,
  size: 37,
  color: '#009EFB',
  shapes: [
    {
      line: `M9 5.2H15L16.4 7.3H19A2.2 2.2 0 0 1 21.2 9.5V17A2.2 2.2 0 0 1 19 19.2H5A2.2 2.2 0 0 1 2.8 17V9.5A2.2 2.2 0 0 1 5 7.3H7.6Z${disc(12, 13, 3.4)}`,
      width: 1.3,
    },
  ],
});
