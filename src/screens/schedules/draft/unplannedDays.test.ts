import dayjs from 'dayjs';
import { expect, test } from 'vitest';
import { transformScheduleData } from '@/foundation/scheduleGrid';
import { dayText } from '@/foundation/time';
import { unplannedDays } from './unplannedDays';

const sunday = '2024-03-03';

/** Each letter is a day of somebody, from a Sunday on: w for work, o for a planned day off, x for a blocked day. */
function draftOf(plans: Record<string, string>) {
  const days = Object.entries(plans).flatMap(([id, plan]) =>
    [...plan].map((letter, place) => ({
      letter,
      resource: `emp-${id}`,
      start: dayText(dayjs(sunday).add(place, 'day')),
    })),
  );
  return transformScheduleData({
    schedule: {
      employees: Object.keys(plans).map((id) => ({ id, name: id })),
      draft_date: sunday,
      schedule_days: Math.max(...Object.values(plans).map(({ length }) => length)),
      blockedDates: days
        .filter(({ letter }) => letter === 'x')
        .map(({ resource, start }) => ({ resource, start, end: start })),
    },
    schedule_shifts: days
      .filter(({ letter }) => 'wo'.includes(letter))
      .map(({ letter, ...shift }) => ({ ...shift, title: 'Day', day_off: letter === 'o' ? 1 : 0 })),
  });
}

test.each([
  ['a free weekend', { Mona: 'wwwww--wwwww--', Sami: 'wwwww--wwwww--' }, []],
  ['a day on which others work', { Mona: 'wwwww--wwwww--', Sami: 'wwww---ww-ww--' }, ['Sami 2']],
  [
    'a weekend on which somebody works',
    { Mona: 'wwwwww-wwwww--', Sami: 'wwwww--wwwww--' },
    ['Sami 2', 'Mona 1'],
  ],
  ['a weekend of planned days off', { Mona: 'wwwwwoowwwww--' }, []],
  ['a weekend across the end of the week', { Night: '-wwwww--wwwww-' }, []],
  ['a Wednesday on which nobody works', { Night: 'www-w--www-w--' }, ['Night 2']],
  ['a Wednesday that only some have off by plan', { Mona: 'wwwow--', Sami: 'www-w--' }, ['Sami 1']],
  ['two days without work, as long as the weekend', { Night: 'ww--w--' }, ['Night 4']],
  ['days without work that run into the weekend', { Night: 'www----' }, ['Night 4']],
  ['the same in a draft that ends before the weekend', { Night: 'www--' }, ['Night 2']],
  ['a planned day off, or a holiday, before the weekend', { Mona: 'wwwwo--', Sami: 'wwwwx--' }, []],
  [
    'a day before the weekend that only some have off by plan',
    { Mona: 'wwwwo--', Sami: 'wwww---' },
    ['Sami 3'],
  ],
  ['a gap in a draft without a weekend', { Night: 'w-w' }, ['Night 1']],
  [
    'an old draft, all of whose days are blocked',
    { Mona: 'wwwww--wwwww--', Sami: 'x'.repeat(14) },
    ['Sami 14'],
  ],
  ['nobody’s plan yet', { Mona: 'ww-----ww-----', Sami: 'oo-x----------' }, ['Sami 11', 'Mona 10']],
])('names who was forgotten: %s', (_, plans: Record<string, string>, told) => {
  expect(unplannedDays(draftOf(plans)).map(({ name, count }) => `${name} ${count}`)).toEqual(told);
});
