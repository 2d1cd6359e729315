/*
 * Checks how numbers are put together with the words beside them, in several languages. `speaks`
 * sets the language that `counted` reads from the shared `i18n` and returns the matching
 * translation to pass along, so that form and text belong together. The choice of forms is held
 * against the plural rules of `Intl`, which the engine of the tests does have.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { textsByLanguage } from '../../scripts/texts.mjs';
import { counted, formFor } from './counted';
import { i18n } from './i18n';
import { timeAgo } from './timeAgo';

const texts = textsByLanguage();

function speaks(language: string) {
  i18n.language = language;
  return (key: string) => texts[language]?.[key] ?? key;
}

afterEach(() => {
  speaks('en-US');
  vi.useRealTimers();
});

test.for<[string, string[]]>([
  ['ar-EG', ['one', 'two', 'few']],
  ['hi-IN', ['one']],
  ['ur-PK', ['one']],
  ['en-US', ['one']],
])('numbers take the forms that %s has for them', ([language, forms]) => {
  const rules = new Intl.PluralRules(language);
  for (const count of [0, 0.25, 1, 1.5, 2, 3, 3.5, 10, 11, 99, 100, 101, 102, 103, 110, 111, 1000]) {
    // A rule that isn't listed falls to the last form: in Arabic 11 is "many", so its place is -1
    // and form 3 is expected.
    const place = forms.indexOf(rules.select(count));
    expect([count, formFor(count, language)]).toEqual([count, place < 0 ? forms.length : place]);
  }
});

// Among these are units in another letter case, a count that is text, missing counts, and a unit
// without forms, which stays "boxes" even for 1.
test.for([
  ['ar-EG', 'days', [1, 2, 3, 11, 0.25, null], ['يوم', 'يومان', '3 أيام', '11 يوم', '0.25 يوم', '-- يوم']],
  ['ar-EG', 'Hours', [1, 2, 3, 11], ['ساعة', 'ساعتان', '3 ساعات', '11 ساعة']],
  ['ar-EG', 'employees', ['100'], ['100 موظف']],
  ['hi-IN', 'hours', [0.5, 1, 2], ['0.5 घंटा', '1 घंटा', '2 घंटे']],
  ['ur-PK', 'employees', [1, 100], ['1 ملازم', '100 ملازمین']],
  ['bn-BD', 'days', [1, 3], ['1 দিন', '3 দিন']],
  ['en-US', 'hours', [1, 0.25, undefined], ['1 hour', '0.25 hours', '-- hours']],
  ['en-US', 'boxes', [1], ['1 boxes']],
  ['en-US', null, [5], ['5']],
] as const)('in %s: %s', ([language, unit, counts, shown]) => {
  const t = speaks(language);
  expect(counts.map((count) => counted(unit, count, t))).toEqual(shown);
});

test('says how long ago something was', () => {
  vi.setSystemTime('2024-03-20T12:00:00Z');
  // Sets the language anew at each call, so an Arabic expectation leaves nothing behind for the
  // next.
  const told = (written: string | null, language = 'en-US') => timeAgo(written, Date.now(), speaks(language));
  expect(told('2024-03-20 12:05:00')).toBe('a few seconds ago');
  expect(told('2024-03-20 11:59:15')).toBe('a minute ago');
  expect(told('2024-03-20 11:16:00')).toBe('44 minutes ago');
  // The border lies here: 44 minutes are still told in minutes, 45 are an hour.
  expect(told('2024-03-20 11:15:00')).toBe('an hour ago');
  expect(told('2024-03-20 10:30:00')).toBe('2 hours ago');
  expect(told('2024-03-19 13:00:00')).toBe('a day ago');
  expect(told('2024-02-01 12:00:00')).toBe('2 months ago');
  expect(told('2022-02-01 12:00:00')).toBe('2 years ago');
  expect(told('2024-03-18 12:00:00', 'ar-EG')).toBe('منذ يومين');
  expect(told('2024-03-15 12:00:00', 'ar-EG')).toBe('منذ 5 أيام');
  expect(told('2024-03-20 11:00:00', 'hi-IN')).toBe('एक घंटे पहले');
  expect(told(null)).toBe('--');
});
