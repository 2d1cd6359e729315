import { type IconProps, icon } from '../../components/icons/Icon';
import { disc } from '../../components/icons/shapes';
import { Mirrored } from '../../components/Mirrored';

/** Marks the account in use. */
export const CurrentIcon = icon({
  grid: [0, 0, 24, 24],
  size: 19,
  color: '#22c55e',
  shapes: [{ fill: disc(12, 12, 10) }, { line: 'M7.4 12.3L10.6 15.5L16.8 9', width: 2, color: '#fff' }],
});

const Door = icon({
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
});

/** A door and the way out of it, through the end of the line. */
export const ExitIcon = (props: IconProps) => (
  <Mirrored>
    <Door {...props} />
  </Mirrored>
);
