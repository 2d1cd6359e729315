import { expect, test } from 'vitest';
import { atWorkplace, changedMoment } from './told';

const workplaces = [
  { id: '1', name: 'HQ', locations: [{ id: '11', name: 'Lobby' }] },
  {
    id: '2',
    name: 'Plant',
    locations: [
      { id: '21', name: 'Hall' },
      { id: '22', name: 'Gate' },
    ],
  },
  { id: '3', name: 'Store', locations: [] },
];

test.each([
  ['1', '11'],
  ['2', null],
  ['3', null],
  ['4', null],
])('at workplace %s the place is %s', (workplaceId, placeId) => {
  expect(atWorkplace(workplaces, workplaceId)).toEqual({ workplaceId, placeId });
});

test('a day and a time are changed apart from each other', () => {
  expect(changedMoment('2024-03-20 09:00', '2024-03-21', 'day')).toBe('2024-03-21 09:00');
  expect(changedMoment('2024-03-20 09:00', '00:05', 'time')).toBe('2024-03-20 00:05');
});
