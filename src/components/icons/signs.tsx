import { colors } from '../looks/styles';
import { icon } from './Icon';
import { disc } from './shapes';

// The large signs above questions and notices.

const pin = 'M12 21.2C12 21.2 19 15.8 19 9.8A7 7 0 0 0 5 9.8C5 15.8 12 21.2 12 21.2Z';
const pinHole = disc(12, 9.8, 2.5);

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

export const Question = sign(
  colors.accent,
  [disc(12, 12, 9), 'M9.6 9.6A2.5 2.5 0 1 1 12.9 12C12.2 12.4 12 12.8 12 13.6'],
  disc(12, 16.5, 0.95),
);

export const Warning = sign(colors.warning, [disc(12, 12, 9), 'M12 7.2V12.8'], disc(12, 16.2, 0.95));

export const Crosshair = sign(
  colors.accent,
  [disc(12, 12, 6.8), 'M12 2.4V7M12 17V21.6M2.4 12H7M17 12H21.6'],
  disc(12, 12, 1.6),
);

export const MapMarker = sign(colors.accent, [pin, pinHole]);

export const MapMarkerOff = sign(colors.leaving, [pin, pinHole, 'M4 3.4L20.4 20']);
