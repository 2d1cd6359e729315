import { icon } from './Icon';
import { disc, tile } from './shapes';

export const Clock = icon({
  grid: [0, 0, 18, 18],
  size: 18,
  color: '#313030',
  shapes: [
    { fill: disc(9, 9, 8), opacity: 0.2 },
    { line: 'M9 4.8V9L11.8 10.9', width: 1.4 },
  ],
});

export const MapPin = icon({
  grid: [0, 0, 16, 16],
  size: 16,
  color: '#23AAEB',
  shapes: [
    { line: 'M8 14.6C8 14.6 13 10.6 13 6.4A5 5 0 0 0 3 6.4C3 10.6 8 14.6 8 14.6Z', width: 1.2 },
    { line: disc(8, 6.4, 1.8), width: 1.2 },
  ],
});

export const SignIn = icon({
  grid: [0, 0, 17, 18],
  size: 17,
  color: '#fff',
  shapes: [
    {
      line: 'M10.5 2.5H12.8A2.2 2.2 0 0 1 15 4.7V13.3A2.2 2.2 0 0 1 12.8 15.5H10.5M2 9H10.4M7.2 5.8L10.4 9L7.2 12.2',
      width: 1.5,
    },
  ],
});

export const SignOut = icon({
  grid: [0, 0, 12, 13],
  size: 12,
  color: '#DE4243',
  shapes: [
    {
      line: 'M7.4 1.4H9.2A1.6 1.6 0 0 1 10.8 3V10A1.6 1.6 0 0 1 9.2 11.6H7.4M7.2 6.5H1.2M3.5 4.2L1.2 6.5L3.5 8.8',
      width: 1.2,
    },
  ],
});

const entering = {
  grid: [0, 0, 12, 13],
  color: '#009EFB',
  shapes: [
    { line: 'M4.6 1.4H2.8A1.6 1.6 0 0 0 1.2 3V10A1.6 1.6 0 0 0 2.8 11.6H4.6M10.8 6.5H4.8', width: 1 },
    { line: 'M7 4.2L4.7 6.5L7 8.8', width: 1.2 },
  ],
} as const;

export const SignInIcon = icon({ ...entering, size: 12 });

/** `SignInIcon` in its one size and colour. */
export const SignInLeft = () => <SignInIcon />;

export const Calendar = icon({
  grid: [0, 0, 19, 19],
  size: 19,
  color: '#898A8D',
  shapes: [
    { line: tile(2.2, 3.2, 14.6, 13.6, 3.4), width: 1.4, opacity: 0.4 },
    { line: 'M6.2 1.6V4.6M12.8 1.6V4.6M2.6 7.5H16.4', width: 1.4 },
    {
      fill: [disc(6.2, 10.8, 0.85), disc(9.5, 10.8, 0.85), disc(12.8, 10.8, 0.85)].join(''),
    },
    {
      fill: [disc(6.2, 13.7, 0.85), disc(9.5, 13.7, 0.85), disc(12.8, 13.7, 0.85)].join(''),
    },
  ],
});

export const CalendarSearch = icon({
  grid: [0, 0, 24, 24],
  size: 24,
  color: '#57585A',
  shapes: [
    {
      line: 'M11.5 20.5H7.5A4.5 4.5 0 0 1 3 16V8A4.5 4.5 0 0 1 7.5 3.5H15.5A4.5 4.5 0 0 1 20 8V11.5M7.8 2V5M15.2 2V5M3.3 9H19.7',
      width: 1.5,
    },
    { fill: [disc(7.5, 12.8, 1), disc(11.5, 12.8, 1), disc(7.5, 16.4, 1)].join('') },
    { line: `${disc(17.2, 17.2, 3.2)}M19.6 19.6L21.8 21.8`, width: 1.5 },
  ],
});

export const PenIcon = icon({
  grid: [0, 0, 17, 17],
  size: 17,
  color: '#009EFB',
  shapes: [
    { fill: tile(0.5, 0.5, 16, 16, 4.5), opacity: 0.2 },
    { fill: 'M4.3 12.7L4.8 10.3L9.6 5.5L11.5 7.4L6.7 12.2Z' },
    { fill: 'M10.3 4.8L11 4.1A1.34 1.34 0 0 1 12.9 6L12.2 6.7Z', opacity: 0.6 },
  ],
});

const eyeOutline =
  'M1.5 8.5C3 5.5 5.6 3.9 8.5 3.9S14 5.5 15.5 8.5C14 11.5 11.4 13.1 8.5 13.1S3 11.5 1.5 8.5Z';

export const Eye = icon({
  grid: [0, 0, 17, 17],
  size: 17,
  color: '#009EFB',
  shapes: [
    { fill: eyeOutline, opacity: 0.2 },
    { line: eyeOutline, width: 0.7, opacity: 0.6 },
    { fill: disc(8.5, 8.5, 2.2) },
  ],
});

export const InfoCircle = icon({
  grid: [0, 0, 15, 16],
  size: 15,
  shapes: [
    { line: disc(7.5, 8, 6.2), width: 1.1, color: '#525252' },
    { line: 'M7.5 4.9V8.7', width: 1.2, color: '#292D32' },
    { fill: disc(7.5, 11, 0.75), color: '#292D32' },
  ],
});

export const CoffeeIcon = icon({
  grid: [0, 0, 12, 12],
  size: 12,
  color: '#D7A725',
  shapes: [
    { fill: 'M1.8 6.2H9V8.6A2.4 2.4 0 0 1 6.6 11H4.2A2.4 2.4 0 0 1 1.8 8.6Z', opacity: 0.2 },
    { fill: 'M1.8 5.2H9V6.2H1.8Z', opacity: 0.5 },
    { line: 'M9 6.2H9.4A1.3 1.3 0 0 1 9.4 8.8H9M3.4 3.6V1.8M5.4 3.6V1.4M7.4 3.6V1.8', width: 0.8 },
  ],
});
