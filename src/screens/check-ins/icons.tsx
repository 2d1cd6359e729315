import { icon } from '../../components/icons/Icon';
import { disc, tile } from '../../components/icons/shapes';
import { colors } from '../../components/styles';

const pin = 'M12 21.2C12 21.2 19 15.8 19 9.8A7 7 0 0 0 5 9.8C5 15.8 12 21.2 12 21.2Z';

// The large signs above questions.

export const Question = icon({
  grid: [0, 0, 24, 24],
  size: 44,
  color: colors.accent,
  shapes: [
    { line: disc(12, 12, 9), width: 1.5 },
    { line: 'M9.6 9.6A2.5 2.5 0 1 1 12.9 12C12.2 12.4 12 12.8 12 13.6', width: 1.5 },
    { fill: disc(12, 16.5, 0.95) },
  ],
});

export const Exclamation = icon({
  grid: [0, 0, 24, 24],
  size: 44,
  color: colors.warning,
  shapes: [{ line: `${disc(12, 12, 9)}M12 7.2V12.8`, width: 1.5 }, { fill: disc(12, 16.2, 0.95) }],
});

export const Crosshair = icon({
  grid: [0, 0, 24, 24],
  size: 44,
  color: colors.accent,
  shapes: [
    { line: `${disc(12, 12, 6.8)}M12 2.4V7M12 17V21.6M2.4 12H7M17 12H21.6`, width: 1.5 },
    { fill: disc(12, 12, 1.6) },
  ],
});

export const MapMarker = icon({
  grid: [0, 0, 24, 24],
  size: 44,
  color: colors.accent,
  shapes: [
    { fill: pin, opacity: 0.15 },
    { line: `${pin}${disc(12, 9.8, 2.5)}`, width: 1.5 },
  ],
});

export const MapMarkerOff = icon({
  grid: [0, 0, 24, 24],
  size: 44,
  color: colors.leaving,
  shapes: [{ line: `${pin}M4 3.4L20.4 20`, width: 1.5 }],
});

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
