import { expect, test } from 'vitest';
import { keptFix } from './position';

const location = { coords: { longitude: 31.25, latitude: 30.05 }, mocked: false };

test.each([
  { minutes: 30, isUsed: true },
  { minutes: 30.001, isUsed: false },
])('a kept position serves for half an hour: $minutes minutes', ({ minutes, isUsed }) => {
  const fix = keptFix({ location, cachedTime: 1000 }, 1000 + minutes * 60_000);
  expect(fix).toEqual(isUsed ? { lng: 31.25, lat: 30.05, accuracy: null, mocked: 0 } : undefined);
});
