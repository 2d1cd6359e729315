import { icon } from './Icon';
import { disc } from './shapes';

export const AnnouncementsIcon = icon({
  grid: [0, 0, 24, 24],
  box: [24, 24],
  color: '#2764AC',
  shapes: [
    { fill: 'M8.6 8.6L14 5.1A1 1 0 0 1 15.5 6V18A1 1 0 0 1 14 18.9L8.6 15.4Z', opacity: 0.4 },
    { fill: 'M2.5 10.9A2.3 2.3 0 0 1 4.8 8.6H7.6V15.4H4.8A2.3 2.3 0 0 1 2.5 13.1Z' },
    { line: 'M17.8 9.4A3.8 3.8 0 0 1 17.8 14.6M19.7 7A7.2 7.2 0 0 1 19.7 17', width: 1.5 },
  ],
});

export const Building = icon({
  grid: [0, 0, 24, 24],
  box: [24, 24],
  color: '#27B40C',
  shapes: [
    {
      fill: 'M4.5 20.6V10.8A1.6 1.6 0 0 1 5.1 9.5L11 4.5A1.6 1.6 0 0 1 13 4.5L18.9 9.5A1.6 1.6 0 0 1 19.5 10.8V20.6Z',
      opacity: 0.4,
    },
    { line: 'M2.2 21.3H21.8M10.4 10.3H13.6', width: 1.5 },
    { fill: 'M9 20.6V15.6A1.6 1.6 0 0 1 10.6 14H13.4A1.6 1.6 0 0 1 15 15.6V20.6ZM10.3 16.6V18.6H11.2V16.6Z' },
  ],
});

export const AddCalendar = icon({
  grid: [0, 0, 24, 24],
  size: 24,
  color: '#292D32',
  shapes: [
    {
      fill: 'M7 3.5H16A4 4 0 0 1 20 7.5V12.88A5.5 5.5 0 0 0 13.1 20.5H7A4 4 0 0 1 3 16.5V7.5A4 4 0 0 1 7 3.5Z',
      opacity: 0.4,
    },
    { line: 'M3.2 7.6H19.8M7.8 3.2V7.4M15.2 3.2V7.4', width: 1.5 },
    {
      fill: `${disc(18, 18, 4.5)}M17.35 15.4H18.65V17.35H20.6V18.65H18.65V20.6H17.35V18.65H15.4V17.35H17.35Z`,
    },
  ],
});

export const CheckinsIcon = icon({
  grid: [0, 0, 24, 24],
  size: 24,
  color: '#009EFB',
  shapes: [
    { fill: disc(11, 7, 4.6) },
    {
      fill: 'M11 13.4C6.2 13.4 2.5 16 2.5 19.2C2.5 20.6 3.4 21.4 4.8 21.4H12.9A5.7 5.7 0 0 1 14.3 13.9A13 13 0 0 0 11 13.4Z',
      opacity: 0.2,
    },
    { fill: `${disc(18, 18, 4.4)}M15.5 17.9L17.4 19.8L20.6 16.6L19.7 15.7L17.4 18L16.4 17Z` },
  ],
});
