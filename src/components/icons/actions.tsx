import { icon } from './Icon';
import { disc, tile } from './shapes';

const plusBars = 'M6 2V10M2 6H10';

export const Plus = icon({
  grid: [0, 0, 12, 12],
  size: 14,
  color: '#292D32',
  shapes: [
    { line: plusBars, width: 2.6, color: '#fff' },
    { line: plusBars, width: 1.7 },
  ],
});

export const EditIcon = icon({
  grid: [0, 0, 22, 22],
  box: [22, 22],
  shapes: [
    { fill: tile(0, 0, 22, 22, 6.5), color: '#898A8D', opacity: 0.2 },
    { fill: 'M5.4 16.6L6.1 13.4L12.4 7.1L14.9 9.6L8.6 15.9Z', color: '#57585A' },
    { fill: 'M13.3 6.2L14.2 5.3A1.77 1.77 0 0 1 16.7 7.8L15.8 8.7Z', color: '#313030' },
  ],
});

export const DeleteIcon = icon({
  grid: [0, 0, 24, 24],
  box: [20, 20],
  color: '#57585A',
  shapes: [
    { fill: tile(0, 0, 24, 24, 7), color: '#898A8D', opacity: 0.2 },
    { line: 'M6.6 8H17.4M10 7.8V7A1.2 1.2 0 0 1 11.2 5.8H12.8A1.2 1.2 0 0 1 14 7V7.8', width: 1.5 },
    { fill: 'M7.7 9.6H16.3L15.6 16.6A1.8 1.8 0 0 1 13.8 18.2H10.2A1.8 1.8 0 0 1 8.4 16.6Z', opacity: 0.4 },
    { line: 'M10.8 11.8V15.6M13.2 11.8V15.6', width: 1.2 },
  ],
});

export const Pdf = icon({
  grid: [0, 0, 17, 18],
  box: [17, 18],
  color: '#EA3434',
  shapes: [
    {
      fill: [
        tile(0, 0.5, 17, 17, 4),
        'M2.4 6.3H4.7A1.75 1.75 0 0 1 4.7 9.8H3.7V11.8H2.4ZM3.7 7.45V8.65H4.6A.6 .6 0 0 0 4.6 7.45Z',
        'M7.1 6.3H8.6A2.75 2.75 0 0 1 8.6 11.8H7.1ZM8.4 7.5V10.6H8.6A1.55 1.55 0 0 0 8.6 7.5Z',
        'M12.1 6.3H15V7.5H13.4V8.6H14.7V9.8H13.4V11.8H12.1Z',
      ].join(''),
    },
  ],
});

export const Edit2 = icon({
  grid: [0, 0, 25, 24],
  size: 24,
  color: '#ECAF41',
  shapes: [
    { line: 'M3.5 21.5H21.5', width: 1.5, opacity: 0.4 },
    { fill: 'M5 17.6L6.1 12.6L13.6 5.1L17.5 9L10 16.5Z' },
    { fill: 'M14.6 4.1L15.9 2.8A2.76 2.76 0 0 1 19.8 6.7L18.5 8Z', opacity: 0.2 },
  ],
});

/** Opens the drafts. */
export const CardEditIcon = icon({
  grid: [0, 0, 24, 24],
  size: 24,
  color: '#292D32',
  shapes: [
    {
      line: 'M13 4.2H6.2A4 4 0 0 0 2.2 8.2V16.2A4 4 0 0 0 6.2 20.2H17.5A4 4 0 0 0 21.5 16.2V11.5M2.2 9H11.5M6 16H8M10.8 16H14.2',
      width: 1.5,
    },
    { line: 'M15.4 9.6L15.9 7.2L19.9 3.2A1.34 1.34 0 0 1 21.8 5.1L17.8 9.1Z', width: 1.3 },
  ],
});

/** Adds a work schedule. */
export const AddCalendarOutlined = icon({
  grid: [0, 0, 22, 22],
  size: 22,
  color: 'white',
  shapes: [
    {
      line: 'M10 19.3H6A3.6 3.6 0 0 1 2.4 15.7V6.8A3.6 3.6 0 0 1 6 3.2H14.8A3.6 3.6 0 0 1 18.4 6.8V9.4M7 1.6V4.6M13.8 1.6V4.6M6.2 8.8H14M6.2 12.4H10',
      width: 1.3,
    },
    { line: disc(16.2, 16.2, 4.4), width: 1.3 },
    {
      line: 'M16.2 13.7C16.5 15.4 17 15.9 18.7 16.2C17 16.5 16.5 17 16.2 18.7C15.9 17 15.4 16.5 13.7 16.2C15.4 15.9 15.9 15.4 16.2 13.7Z',
      width: 0.8,
    },
  ],
});

export const Times = icon({
  grid: [0, 0, 16, 16],
  size: 16,
  color: '#CACACA',
  shapes: [
    {
      fill: `${disc(8, 8, 7)}M5.6 4.7L8 7.1L10.4 4.7L11.3 5.6L8.9 8L11.3 10.4L10.4 11.3L8 8.9L5.6 11.3L4.7 10.4L7.1 8L4.7 5.6Z`,
    },
  ],
});

export const SearchIcon = icon({
  grid: [0, 0, 15, 16],
  size: 18,
  color: '#898A8D',
  shapes: [{ line: `${disc(6.6, 7.1, 5.1)}M10.4 10.9L13.4 13.9`, width: 1.4 }],
});
