/*
 * Runs a table of sentences through `filledIn`: values land as literal text, and a place without
 * one stays.
 */
import { expect, test } from 'vitest';
import { filledIn } from './filledIn';

test.each([
  ['Accept {{name}} overtime', { name: 'Mona' }, 'Accept Mona overtime'],
  ['{{name}} का ओवरटाइम', { name: "$& $' {{name}}" }, "$& $' {{name}} का ओवरटाइम"],
  ['late, level {{tier}}', {}, 'late, level {{tier}}'],
])('%s', (sentence, values, text) => {
  expect(filledIn(sentence, values)).toBe(text);
});
