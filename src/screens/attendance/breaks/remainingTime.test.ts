import { expect, test } from 'vitest';
import { durationSeconds, secondsLeft } from './remainingTime';

test.each([
  ['01:02:05', 3725],
  ['PT1H2M5S', 3725],
  ['PT90.5S', 90],
  ['-00:05:00', 0],
  ['-PT5M', 0],
  ['PT-5M', 0],
  ['soon', 0],
  ['', 0],
  [null, 0],
])('a duration of %s has %d seconds', (text, seconds) => {
  expect(durationSeconds(text)).toBe(seconds);
});

test.each([
  { passed: -400, left: 90 },
  { passed: 999, left: 90 },
  { passed: 1000, left: 89 },
  { passed: 95_000, left: 0 },
])('$passed ms into 90 seconds $left are left', ({ passed, left }) => {
  expect(secondsLeft(90, 5000, 5000 + passed)).toBe(left);
});
