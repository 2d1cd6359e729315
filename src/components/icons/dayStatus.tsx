import { icon } from './Icon';
import { disc, tile } from './shapes';

/** One of these marks each day of a work schedule. */

const grid = [0, 0, 14, 14] as const;

const stridingFigure = [
  { fill: disc(8.9, 2.2, 1.4) },
  { line: 'M8.4 4.9L7.6 8.2', width: 1.9 },
  { line: 'M7.7 8.4L9.5 10.3L10 12.9M7.4 8.4L6.8 10.6L5.4 12.9M8.6 4.8L10.2 6.7L12 7', width: 1.2 },
] as const;

export const LeaveIcon = icon({
  grid,
  size: 14,
  color: '#23AAEB',
  shapes: [
    ...stridingFigure,
    { line: 'M8 4.9L5.9 6.2L5 8', width: 1 },
    { fill: tile(1.2, 8, 3.2, 2.7, 0.5) },
    { fill: disc(2.8, 12, 0.9) },
  ],
});

export const PendingLeaveIcon = icon({
  grid,
  size: 14,
  color: '#E09428',
  shapes: [
    ...stridingFigure,
    { line: 'M8 4.9L6 6.2L5.4 7.4', width: 1 },
    { line: disc(2.9, 10.9, 2.1), width: 0.8 },
    { line: 'M2.9 9.8V10.9L3.7 11.4', width: 0.7 },
  ],
});

export const NotSignedInIcon = icon({
  grid,
  size: 14,
  color: '#7C7C7C',
  shapes: [
    { line: disc(7, 7, 3.9), width: 1.1, opacity: 0.4 },
    { fill: disc(7, 7, 1.3) },
    { line: 'M7 0.9V2.5M7 11.5V13.1M0.9 7H2.5M11.5 7H13.1M12 2L2 12', width: 1 },
  ],
});

export const OnTimeIcon = icon({
  grid,
  size: 14,
  color: '#21A362',
  shapes: [
    { fill: 'M11.4 7.74A5 5 0 1 0 8.03 12.33A3.2 3.2 0 0 1 11.4 7.74Z', opacity: 0.4 },
    { line: 'M5 1.2H7.8M6.4 7.6V4.8', width: 1 },
    { fill: `${disc(10.9, 10.9, 2.6)}M9.3 10.8L10.6 12.1L12.6 10.1L12 9.5L10.6 10.9L9.9 10.2Z` },
  ],
});

export const AbsentIcon = icon({
  grid,
  size: 14,
  color: '#E64942',
  shapes: [
    { fill: 'M7 1L10.6 2.3L2.9 10C2.32 9.08 2 8 2 6.8V2.8Z', opacity: 0.4 },
    { fill: 'M12 3.1V6.8C12 9.8 10 12 7 13C5.78 12.59 4.72 11.98 3.9 11.2Z', opacity: 0.4 },
    { line: 'M12.7 1.3L1.3 12.7', width: 1.1 },
  ],
});

export const DayoffIcon = icon({
  grid,
  size: 14,
  color: '#ECAF41',
  shapes: [
    { fill: 'M1.9 6.5A5 5 0 0 1 11.6 4Z' },
    { line: 'M6.8 5.4L8.2 10.3M4.2 10.4H11.8', width: 1 },
    { line: 'M1 12.6C2 11.8 3 11.8 4 12.6S6 13.4 7 12.6S9 11.8 10 12.6S12 13.4 13 12.6', width: 0.9 },
  ],
});

export const LateIcon = icon({
  grid,
  size: 14,
  color: '#F24245',
  shapes: [
    { fill: disc(6.4, 7.6, 5), opacity: 0.2 },
    { fill: 'M6.4 7.6V3.8A3.8 3.8 0 0 0 2.6 7.6Z' },
    { line: 'M5 1.2H7.8M10.4 2.9L11.3 3.8', width: 1 },
    { fill: disc(10.7, 10.7, 3.2), color: 'white' },
    { fill: `${disc(10.7, 10.7, 2.6)}M10.3 8.9V11.1H12.3V10.3H11.1V8.9Z` },
  ],
});
