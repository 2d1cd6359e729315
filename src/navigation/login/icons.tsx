import { icon } from '@/components/icons/Icon';
import { mirrored } from '@/components/icons/mirrored';
import { disc } from '@/components/icons/shapes';

/** Marks the account in use. */
export const CurrentIcon = icon({
  grid: [0, 0, 24, 24],
  size: 19,
  color: '#22c55e',
  shapes: [{ fill: disc(12, 12, 10) }, { line: 'M7.4 12.3L10.6 15.5L16.8 9', width: 2, color: '#fff' }],
});

/** A door and the way out of it, through the end of the line. */
export const ExitIcon = mirrored(
  icon({
    grid: [0, 0, 24, 24],
    box: [24, 24],
    color: '#E64942',
    shapes: [
      {
        fill: 'M6.5 2H13A3.5 3.5 0 0 1 16.5 5.5V18.5A3.5 3.5 0 0 1 13 22H6.5A3.5 3.5 0 0 1 3 18.5V5.5A3.5 3.5 0 0 1 6.5 2Z',
        opacity: 0.2,
      },
      { line: 'M9.5 12H21M17.6 8.4L21.2 12L17.6 15.6', width: 1.7 },
    ],
  }),
);

/** A call in a speech bubble. */
export const ChatIcon = icon({
  grid: [0, 0, 24, 24],
  size: 20,
  color: '#1FA855',
  shapes: [
    { line: 'M3.5 20.5L4.8 16A8.6 8.6 0 1 1 8 19.2Z', width: 1.8 },
    {
      fill: 'M8.6 7.6H10L10.9 9.8L10 10.7A6.6 6.6 0 0 0 13.3 14L14.2 13.1L16.4 14V15.4A1.3 1.3 0 0 1 15 16.6A8.2 8.2 0 0 1 7.4 9A1.3 1.3 0 0 1 8.6 7.6Z',
    },
  ],
});
