import { expect, test } from 'vitest';
import { dayCounters } from './dayCounters';

/** As the guidelines for readable texts reckon it. */
function brightness(color: string) {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((place) => {
    const part = Number.parseInt(color.slice(place, place + 2), 16) / 255;
    return part <= 0.03928 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

test.each(['present', 'leave'])('the white button of "%s" can be read', (field) => {
  const [, end = '#ffffff'] = dayCounters.find((counter) => counter.field === field)?.gradient ?? [];
  expect(1.05 / (brightness(end) + 0.05)).toBeGreaterThan(4.5);
});
