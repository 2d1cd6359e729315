import { expect, test } from 'vitest';
import { atWorkplace, saysSo, toldPlace } from './told';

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

const nowhere = { workplaceId: null, placeId: null };

test.each([
  ['the only one', nowhere, workplaces.slice(0, 1), false, { workplaceId: '1', placeId: '11' }],
  [
    'the only one, of several places',
    nowhere,
    workplaces.slice(1, 2),
    false,
    { workplaceId: '2', placeId: null },
  ],
  ['none for remote work', nowhere, workplaces.slice(0, 1), true, nowhere],
  ['none of several', nowhere, workplaces, false, nowhere],
  ['none without any', nowhere, undefined, false, nowhere],
  [
    'the chosen one',
    { workplaceId: '2', placeId: '22' },
    workplaces,
    true,
    { workplaceId: '2', placeId: '22' },
  ],
])('the workplace told is %s', (_, chosen, offered, isRemote, place) => {
  expect(toldPlace(chosen, offered, isRemote)).toEqual(place);
});

const signedIn = { sign_in_time: '2024-03-20 09:00:00', sign_in_location_name: 'Gate', from_home: 0 };

test.each([
  ['the place that was told', {}, true],
  ['its workplace alone', { sign_in_location_name: 'Plant' }, true],
  ['remote work', { sign_in_location_name: null, from_home: 1 }, true],
  ['another place', { sign_in_location_name: 'Hall' }, false],
  ['no place', { sign_in_location_name: null }, false],
  ['another day', { sign_in_time: '2024-03-21 09:00:00' }, false],
  ['no time', { sign_in_time: null }, false],
])('whether %s is what was sent', (_, changes, isSent) => {
  const record = { ...signedIn, sign_out_time: null, sign_out_location_name: null, ...changes };
  const told = { time: '2024-03-20 09:00', workplaceId: '2', placeId: '22', isRemote: false };
  expect(saysSo(record, 'sign_in', told, workplaces)).toBe(isSent);
});
