import { icon } from './Icon';
import { tile } from './shapes';

export const TasksAddButton = icon({
  grid: [0, 0, 38, 38],
  box: [38, 38],
  shapes: [
    { fill: tile(0, 0, 38, 38, 18), color: '#009EFB' },
    { line: 'M19 14.4V23.6M14.4 19H23.6', width: 1.8, color: 'white' },
  ],
});

export const TaskCompletedIcon = icon({
  grid: [0, 0, 14, 13],
  square: true,
  size: 20,
  color: '#23AAEB',
  shapes: [{ line: 'M1 6.9L3.9 9.8L9.6 3.6M6.9 9.1L7.6 9.8L13.2 3.6', width: 0.9 }],
});

export const TaskInProgress = icon({
  grid: [0, 0, 14, 13],
  square: true,
  size: 20,
  shapes: [
    {
      line: 'M7 1.1A5.4 5.4 0 0 1 7 11.9M4.98 11.51A5.4 5.4 0 0 1 3.39 10.51M2.32 9.2A5.4 5.4 0 0 1 1.68 7.44M1.68 5.56A5.4 5.4 0 0 1 2.32 3.8M3.39 2.49A5.4 5.4 0 0 1 4.98 1.49',
      width: 0.9,
      color: '#E09428',
    },
    { line: 'M5 6.6L6.4 8L9.1 5.2', width: 0.9, color: '#E09428' },
  ],
});
