import { icon } from './Icon';
import { disc, tile } from './shapes';

export { RoundShape } from './RoundShape';

/** The icons of the bottom tabs; the bar passes the colour. */

export const MiniRosterIcon = icon({
  grid: [0, 0, 24, 25],
  box: [24, 25],
  shapes: [
    { fill: disc(10.5, 7.5, 4.5) },
    {
      fill: 'M10.5 14C5.9 14 2.5 16.6 2.5 19.7C2.5 21 3.4 21.7 4.7 21.7H12.2A6 6 0 0 1 13.6 14.4A11 11 0 0 0 10.5 14Z',
      opacity: 0.4,
    },
    { fill: `${disc(18, 18.5, 4.5)}M15.6 18.6l1.7 1.7 3.2-3.2 .9 .9-4.1 4.1-2.6-2.6z` },
  ],
});

export const DashboardIcon = icon({
  grid: [0, 0, 20, 21],
  box: [20, 21],
  shapes: [
    { fill: tile(11, 1, 8, 11, 2.2) },
    { fill: tile(1, 9, 8, 11, 2.2) },
    { fill: tile(1, 1, 8, 6, 2.2), opacity: 0.4 },
    { fill: tile(11, 14, 8, 6, 2.2), opacity: 0.4 },
  ],
});

const questionPage = {
  grid: [0, 0, 24, 25],
  box: [24, 25],
  shapes: [
    {
      fill: 'M7 2.5H14.2V6.3A2.5 2.5 0 0 0 16.7 8.8H20.5V18.5A4 4 0 0 1 16.5 22.5H7.5A4 4 0 0 1 3.5 18.5V6A3.5 3.5 0 0 1 7 2.5Z',
      opacity: 0.2,
    },
    { fill: 'M15.8 2.9L20.1 7.2H17A1.2 1.2 0 0 1 15.8 6Z' },
    { line: 'M9.6 12A2.4 2.4 0 1 1 13.2 14.1C12.4 14.6 12 15 12 15.9', width: 1.6 },
    { fill: disc(12, 18.6, 1) },
  ],
} as const;

export const HrRequestsIcon = icon(questionPage);
export const MyRequestsIcon = icon(questionPage);

const threePeople = {
  grid: [0, 0, 25, 25],
  box: [25, 25],
  shapes: [
    { fill: disc(5.6, 8.4, 2.6), opacity: 0.2 },
    { fill: disc(19.4, 8.4, 2.6), opacity: 0.2 },
    {
      fill: 'M6.8 12.6C3.6 12.3 1.3 14 1.3 16.3C1.3 17.5 2.1 18 3.2 18H5.4C5.4 16 6 14.2 7.5 12.9Z',
      opacity: 0.4,
    },
    {
      fill: 'M18.2 12.6C21.4 12.3 23.7 14 23.7 16.3C23.7 17.5 22.9 18 21.8 18H19.6C19.6 16 19 14.2 17.5 12.9Z',
      opacity: 0.4,
    },
    { fill: disc(12.5, 8, 3.8) },
    {
      fill: 'M12.5 13.4C9.2 13.4 6.8 15.6 6.8 18.4C6.8 20.3 8 21.2 9.6 21.2H15.4C17 21.2 18.2 20.3 18.2 18.4C18.2 15.6 15.8 13.4 12.5 13.4Z',
    },
  ],
} as const;

export const EmployeesIcon = icon(threePeople);
export const RosterIcon = icon(threePeople);

export const MenuIcon = icon({
  grid: [0, 0, 25, 25],
  box: [25, 25],
  shapes: [
    { fill: tile(2.5, 2.5, 20, 20, 6), opacity: 0.2 },
    { line: 'M8 8.7H17M8 12.5H17M8 16.3H17', width: 1.7 },
  ],
});
