import { icon } from '@/components/icons/Icon';
import { disc } from '@/components/icons/shapes';
import { colors } from '@/components/looks/styles';

const outlines = {
  absence: [
    disc(10, 8, 3.6),
    'M3.6 20C4 16.4 6.6 14.4 10 14.4C11.2 14.4 12.3 14.7 13.2 15.2M16.4 16.4L20.8 20.8M20.8 16.4L16.4 20.8',
  ],
  remote: ['M3 11.4L12 4L21 11.4M5.6 9.6V20H18.4V9.6M9.6 20V14H14.4V20'],
  sick: ['M4 8.4H20V19.6H4ZM8.8 8.4V5H15.2V8.4M12 11V17M9 14H15'],
  emergency: ['M12 4L21 19.6H3ZM12 9.8V14M12 16.8V16.9'],
  permission: ['M6 3.6H14L18.4 8V20.4H6ZM14 3.6V8H18.4M9 14.4L11.2 16.6L15.2 12.4'],
  annual: [
    disc(12, 12, 3.8),
    'M12 3V5M12 19V21M3 12H5M19 12H21M5.6 5.6L7 7M17 17L18.4 18.4M18.4 5.6L17 7M7 17L5.6 18.4',
  ],
  overtime: [disc(11, 12, 7.6), 'M11 7.6V12L13.6 13.8M18.6 3.6V8M16.4 5.8H20.8'],
  hourglass: ['M6.4 3.6H17.6M6.4 20.4H17.6M8 3.6C8 8.4 16 10.4 16 20.4M16 3.6C16 8.4 8 10.4 8 20.4'],
} as const;

export type FigureIconName = keyof typeof outlines;

const drawn = (name: FigureIconName) =>
  icon({
    grid: [0, 0, 24, 24],
    size: 22,
    color: colors.accentText,
    shapes: outlines[name].map((line) => ({ line, width: 1.6 })),
  });

/** What each figure is about. */
export const figureIcons = {
  absence: drawn('absence'),
  remote: drawn('remote'),
  sick: drawn('sick'),
  emergency: drawn('emergency'),
  permission: drawn('permission'),
  annual: drawn('annual'),
  overtime: drawn('overtime'),
  hourglass: drawn('hourglass'),
};
