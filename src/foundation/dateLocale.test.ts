/*
 * Checks that the Hindi names of months and weekdays in dates match the application's own
 * translations of the English names.
 */
import dayjs from 'dayjs';
import { afterEach, expect, test } from 'vitest';
import { textsByLanguage } from '../../scripts/texts.mjs';
import { setDateLocale } from './dateLocale';

afterEach(() => void setDateLocale('en-US'));

test('Hindi dates name months and weekdays as the other texts do', () => {
  const texts = textsByLanguage()['hi-IN'] ?? {};
  // The first of each month, and the first twelve days of March.
  const days = Array.from({ length: 12 }, (_, place) => [
    dayjs(new Date(2024, place, 1)),
    dayjs(`2024-03-${place + 10}`),
  ]);
  // The days run from 10 to 21 March, so each weekday comes up.
  for (const [month, day] of days) {
    setDateLocale('en-US');
    const keys = [month?.locale('en').format('MMMM'), day?.locale('en').format('dddd')];
    const locale = setDateLocale('hi-IN');
    // These dates were made before the change and keep their locale until they are given another.
    const shown = [month?.locale(locale).format('MMMM'), day?.locale(locale).format('dddd')];
    expect(shown).toEqual(keys.map((key) => texts[key ?? '']));
  }
});
