import { expect, test } from 'vitest';
import { correctionOf } from './correctionOf';

const work = (id: string, from: string, to: string) => ({
  id,
  clock_in_time: `2025-03-03 ${from}:00`,
  clock_out_time: to && `2025-03-03 ${to}:00`,
});
const morning = work('morning', '08:30', '12:00');
const afternoon = work('afternoon', '13:00', '17:00');

test.each([
  ['other times of both', work('1', '08:00', '12:00'), work('2', '13:00', '18:00'), ['1', '2']],
  [
    'a morning that reaches into the afternoon',
    work('1', '08:30', '14:00'),
    work('2', '14:00', '17:00'),
    ['1', '2'],
  ],
  ['an afternoon that was worked before it', work('1', '08:00', '12:00'), work('2', '06:00', '08:00'), []],
])('%s', (_, ofMorning, ofAfternoon, found) => {
  const requests = [ofAfternoon, ofMorning];
  const waiting = [afternoon, morning];
  const ids = [morning, afternoon].flatMap((clockIn) => correctionOf(clockIn, waiting, requests)?.id ?? []);
  expect(ids).toEqual(found);
});

test('a clock-in that was never ended', () => {
  const open = work('morning', '08:30', '');
  const requests = [work('1', '09:00', '12:00'), work('2', '13:00', '18:00')];
  expect(correctionOf(open, [open, afternoon], requests)?.id).toBe('1');
});
