/*
 * Checks that the list of years follows the clock as it stood at loading, and that the calling
 * codes have the expected number and form.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { DIAL_CODES } from './dialCodes';

// Every test loads its modules anew, which takes its time on a busy machine.
vi.setConfig({ testTimeout: 30_000 });
vi.mock('@/platform/settings', () => ({ settings: {} }));

afterEach(() => {
  vi.useRealTimers();
});

test.each([
  ['2017-06-01', ['2017']],
  ['2020-01-01', ['2020', '2019', '2018', '2017']],
])('started on %s, the years are %o', async (today, years) => {
  vi.setSystemTime(`${today}T12:00:00`);
  // The years are reckoned once, while the module loads: the clock must be set and the loaded copy
  // dropped before the import.
  vi.resetModules();
  const { YearsData } = await import('./constants');
  expect(YearsData.map(({ key }) => key)).toEqual(years);
});

test('knows the calling codes, some with an area code', () => {
  expect(DIAL_CODES).toMatchObject({
    eg: '+20',
    sa: '+966',
    ca: '+1',
    us: '+1',
    kz: '+7',
    va: '+379',
    do: '+1-809',
  });
  const codes = Object.values(DIAL_CODES);
  expect(codes).toHaveLength(227);
  expect(codes.filter((code) => /^\+1-\d{3}$/.test(code))).toHaveLength(21);
  // Comparing the list itself makes a failure show the codes that break the form.
  expect(codes.filter((code) => !/^\+\d{1,3}(-\d{3})?$/.test(code))).toEqual([]);
});
