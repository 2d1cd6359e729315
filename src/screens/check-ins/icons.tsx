import { icon } from '@/components/icons/Icon';
import { disc, tile } from '@/components/icons/shapes';
import { colors } from '@/components/looks/styles';

// The small signs of the timeline.

export const Arrived = icon({
  grid: [0, 0, 14, 14],
  size: 14,
  color: colors.success,
  shapes: [{ line: 'M7 2.2V11.8M3.2 8L7 11.8L10.8 8', width: 1.7 }],
});

export const Left = icon({
  grid: [0, 0, 14, 14],
  size: 14,
  color: colors.leaving,
  shapes: [{ line: 'M7 11.8V2.2M3.2 6L7 2.2L10.8 6', width: 1.7 }],
});

export const Paperclip = icon({
  grid: [0, 0, 18, 18],
  size: 18,
  color: colors.muted,
  shapes: [
    {
      line: 'M14.8 8.2L9 14A3.6 3.6 0 0 1 3.9 8.9L10 2.8A2.4 2.4 0 0 1 13.4 6.2L7.4 12.2A1.2 1.2 0 0 1 5.7 10.5L11.2 5',
      width: 1.4,
    },
  ],
});

/** Stands where no check-ins are listed yet: a way from place to place. */
export const CheckInsPicture = icon({
  grid: [0, 0, 160, 110],
  box: [200, 138],
  color: colors.accent,
  shapes: [
    { fill: tile(8, 66, 144, 36, 18), opacity: 0.08 },
    { line: 'M44 84C62 96 74 66 92 80S112 88 118 84', width: 2, opacity: 0.35 },
    {
      fill: `M44 82C44 82 66 62 66 42A22 22 0 0 0 22 42C22 62 44 82 44 82Z${disc(44, 42, 8)}`,
    },
    {
      fill: `M118 82C118 82 131 70 131 58A13 13 0 0 0 105 58C105 70 118 82 118 82Z${disc(118, 58, 5)}`,
      opacity: 0.4,
    },
    { fill: disc(84, 24, 3) + disc(98, 12, 2) + disc(142, 34, 2.5), opacity: 0.25 },
  ],
});
