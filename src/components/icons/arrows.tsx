import { icon } from './Icon';
import { tile } from './shapes';

export const ArrowDown = icon({
  grid: [0, 0, 8, 5],
  size: 5,
  color: '#009EFB',
  shapes: [{ line: 'M1.2 1.1L4 3.9L6.8 1.1', width: 1.2 }],
});

export const ChevronUp = icon({
  grid: [0, 0, 8, 6],
  size: 6,
  color: '#fff',
  shapes: [{ line: 'M1.2 4.4L4 1.6L6.8 4.4', width: 1.2 }],
});

const left = 'M14 4.6L7.6 11L14 17.4L13.2 18.2L6 11L13.2 3.8Z';
const right = 'M8 4.6L14.4 11L8 17.4L8.8 18.2L16 11L8.8 3.8Z';

export const ArrowLeft = icon({
  grid: [0, 0, 22, 22],
  size: 22,
  color: '#57585A',
  shapes: [{ fill: left }, { line: left, width: 0.5 }],
});

export const ArrowRight = icon({
  grid: [0, 0, 22, 22],
  size: 22,
  color: '#57585A',
  shapes: [{ fill: right }, { line: right, width: 0.5 }],
});

/** Publishes what is shown in its row. */
export const ArrowUp = icon({
  grid: [0, 0, 24, 24],
  box: [24, 24],
  shapes: [
    { fill: tile(0, 0, 24, 24, 7), color: '#898A8D', opacity: 0.2 },
    { line: 'M12 17V7.4M7.8 11.2L12 7L16.2 11.2', width: 1.7, color: '#57585A' },
  ],
});
