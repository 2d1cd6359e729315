/*
 * Line icons for the facts of a subscription card, each drawn from path strings on a grid of 20 by
 * 20. At size 20 one grid unit is one unit on the screen.
 */
import { icon } from '@/components/icons/Icon';
import { disc, tile } from '@/components/icons/shapes';

const grid = [0, 0, 20, 20] as const;

/**
 * Shared by both calendars, which differ in colour and in the sign on the page. The rule under the
 * header ends at 17.5 because the tile starts at 2.5 and is 15 wide; change them together.
 */
const page = { line: `${tile(2.5, 4, 15, 13.5, 2.5)}M2.5 8.2H17.5M6.5 2.2V5.4M13.5 2.2V5.4`, width: 1.4 };

export const CalendarIcon = icon({
  grid,
  size: 20,
  color: '#22B660',
  shapes: [page, { line: 'M7 12.8H13M10.8 10.6L13 12.8L10.8 15', width: 1.4 }],
});

export const CalendarToIcon = icon({
  grid,
  size: 20,
  color: '#DE4C3E',
  shapes: [page, { line: 'M8 10.8L12 14.8M12 10.8L8 14.8', width: 1.4 }],
});

export const PackageIcon = icon({
  grid,
  size: 20,
  color: '#23AAEB',
  shapes: [{ line: 'M10 2L17.2 5.8V14.2L10 18L2.8 14.2V5.8ZM2.8 5.8L10 9.6L17.2 5.8M10 9.6V18', width: 1.4 }],
});

export const BillingPeriodIcon = icon({
  grid,
  size: 20,
  color: '#FEA623',
  shapes: [
    { line: 'M16.9 8A7.2 7.2 0 1 0 17.2 10.6M17.4 4.4V8.2H13.6', width: 1.4 },
    { line: 'M10 6.2V10.2L12.6 11.8', width: 1.4 },
  ],
});

/**
 * The two strokes of 0.1 left and right of the disc are there as dots.
 */
export const MoneyIcon = icon({
  grid,
  size: 20,
  color: '#22B660',
  shapes: [
    { line: tile(1.8, 4.8, 16.4, 10.4, 2), width: 1.4 },
    { line: `${disc(10, 10, 2.3)}M4.8 10H4.9M15.1 10H15.2`, width: 1.4 },
  ],
});

export const StarIcon = icon({
  grid,
  size: 20,
  color: '#23AAEB',
  shapes: [
    {
      line: 'M10 2.2L12.4 7.1L17.8 7.9L13.9 11.7L14.8 17.1L10 14.6L5.2 17.1L6.1 11.7L2.2 7.9L7.6 7.1Z',
      width: 1.4,
    },
  ],
});
