import { expect, test } from 'vitest';
import { rankBySimilarity } from './similarity';

test.each([
  ['the best first', 'ali', ['Nadia', 'Alia', 'Ali'], { Ali: 1, Alia: 0.75, Nadia: 0.4 }],
  ['only what has something in common', 'xyz', ['abc', 'xyzw'], { xyzw: 0.75 }],
  ['nothing for letters in the wrong place', 'ab', ['ba', ''], {}],
  ['equals in the order in which they came', 'a', ['ab', 'ca'], { ab: 0.5, ca: 0.5 }],
])('a search ranks %s', (_, query, labels, expected) => {
  const ranked = rankBySimilarity(
    labels.map((label) => ({ label })),
    query,
    ({ label }) => label,
  );
  expect(ranked.map(({ label, similarity }) => [label, Number(similarity.toFixed(2))])).toEqual(
    Object.entries(expected),
  );
});
