import { colors } from '../looks/styles';
import { icon } from './Icon';
import { disc } from './shapes';

/** Worked at home. */
export const House = icon({
  grid: [0, 0, 18, 18],
  size: 18,
  color: colors.accent,
  shapes: [
    { fill: 'M4 7.6L9 3.4L14 7.6V15H4Z', opacity: 0.2 },
    { line: 'M2 8.8L9 2.8L16 8.8M4 7.4V15.2H14V7.4M7.6 15V11.2H10.4V15', width: 1.3 },
  ],
});

/** Worked in the field. */
export const FieldWork = icon({
  grid: [0, 0, 18, 18],
  size: 18,
  color: colors.accent,
  shapes: [
    { line: 'M9 11.8C9 11.8 12.4 9 12.4 5.8A3.4 3.4 0 0 0 5.6 5.8C5.6 9 9 11.8 9 11.8Z', width: 1.3 },
    { fill: disc(9, 5.8, 1.1) },
    { line: 'M5.2 11.2L2.2 15.6H15.8L12.8 11.2', width: 1.3, opacity: 0.5 },
  ],
});
