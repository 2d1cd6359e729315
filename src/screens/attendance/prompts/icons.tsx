import { icon } from '../../../components/icons/Icon';
import { disc } from '../../../components/icons/shapes';
import { colors } from '../../../components/styles';

// The large signs above the questions.

const pin = ['M12 21.2C12 21.2 19 15.8 19 9.8A7 7 0 0 0 5 9.8C5 15.8 12 21.2 12 21.2Z', disc(12, 9.8, 2.5)];

const sign = (color: string, lines: string[], dot?: string) =>
  icon({
    grid: [0, 0, 24, 24],
    size: 44,
    color,
    shapes: [...lines.map((line) => ({ line, width: 1.5 })), ...(dot ? [{ fill: dot }] : [])],
  });

export const HomeAlert = sign(
  colors.accent,
  ['M3 11.4L12 3.6L21 11.4M5.6 9.4V20.2H18.4V9.4M12 10.2V14'],
  disc(12, 16.9, 0.95),
);

export const MapMarker = sign(colors.accent, pin);

export const MapMarkerOff = sign(colors.leaving, [...pin, 'M4 3.4L20.4 20']);

export const Warning = sign(colors.warning, [disc(12, 12, 9), 'M12 7.2V12.8'], disc(12, 16.2, 0.95));
