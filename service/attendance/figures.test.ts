import { expect, test } from 'vitest';
import { NORMAL_LEAVES } from '@/foundation/requests';
import { instantOf, weekdayOf } from '../clock';
import { type Company, makePerson, type Person } from '../company';
import { addRequest } from '../requests/request';
import { dayShift, testCompany } from '../testCompany';
import { workingStatus } from './day';
import { cardsOf } from './dayCards';
import { monthFigures, periodFigures } from './figures';
import { historyOf } from './history';
import { shiftRows } from './resolvers/attendance';

const yesterday = '2024-03-19';
const today = '2024-03-20';

const shifts = (timingId: string) => [{ ...dayShift, timingIds: [timingId] }];
const mona = makePerson({ id: '2', name: 'Mona', shifts: shifts('1') });
const karim = makePerson({ id: '4', name: 'Karim', isFlexible: true, shifts: shifts('1') });

function companyOf(person: Person, now = `${today} 09:00:00`) {
  const company = testCompany([person]);
  company.clock = () => instantOf(now);
  return { company, person: company.people[0] ?? expect.fail() };
}

const begins = (company: Company, person: Person, at: string) =>
  company.begin(person, {
    day: at.slice(0, 10),
    shiftId: '1',
    timingId: person.shifts[0]?.timingIds[0] ?? '',
    status: 'Ontime',
    in: { at },
  });

const isGranted = (company: Company, { id }: Person) =>
  addRequest(company, {
    personId: id,
    typeId: NORMAL_LEAVES,
    status: 'Accepted',
    from: yesterday,
    to: yesterday,
  });

const isAdded = (person: Person) =>
  person.shifts.push({ ...dayShift, id: '9', configuration: 'exception', day: yesterday });

test.each<[string, Partial<Person>, string, string, string]>([
  ['the day’s work, still at it late', mona, `${today} 08:00:00`, `${today} 23:00:00`, 'Present'],
  ['yesterday’s work', mona, `${yesterday} 08:00:00`, `${today} 09:00:00`, 'Not signed in'],
  ['yesterday’s work, once today’s is missed', mona, `${yesterday} 08:00:00`, `${today} 11:00:00`, 'Absent'],
  [
    'a night shift under way',
    { shifts: shifts('3') },
    `${yesterday} 22:00:00`,
    `${today} 03:59:00`,
    'Present',
  ],
  [
    'a night shift that is over',
    { shifts: shifts('3') },
    `${yesterday} 22:00:00`,
    `${today} 04:01:00`,
    'Not signed in',
  ],
  ['flexible work into the night', karim, `${yesterday} 18:00:00`, `${today} 09:59:00`, 'Present'],
  ['flexible work of yesterday', karim, `${yesterday} 09:00:00`, `${today} 09:00:00`, 'Not signed in'],
])('whoever has not ended %s', (_, details, began, now, status) => {
  const { company, person } = companyOf({ ...mona, ...details }, now);
  begins(company, person, began);
  expect(workingStatus(company, person)).toBe(status);
});

test('whoever stays away while signed in to an old shift is absent in the month as on the board', () => {
  const { company, person } = companyOf(mona);
  begins(company, person, '2024-03-17 08:00:00');
  expect(workingStatus(company, person, '2024-03-18')).toBe('Absent');
  expect(monthFigures(company, person, '2024-03').absences).toBe(2);
});

test.each([
  ['started while the company kept records', '2024-03-18', 2],
  ['has been there since before', '2020-01-01', 0],
  ['starts today', today, 0],
])('the month of somebody who never came and %s', (_, startsAt, absences) => {
  const { company, person } = companyOf({ ...mona, startsAt });
  const other = makePerson({ id: '9', name: 'Sami' });
  company.people.push(other);
  begins(company, other, '2024-03-04 08:00:00');
  expect(monthFigures(company, person, '2024-03').absences).toBe(absences);
});

test('a leave over the end of a month takes from each what it takes from the balance', () => {
  const { company, person } = companyOf({ ...mona, daysOff: [0] });
  // The last day of March is a Sunday.
  addRequest(company, {
    personId: person.id,
    typeId: NORMAL_LEAVES,
    status: 'Accepted',
    from: '2024-03-31',
    to: '2024-04-02',
  });
  expect(['2024-03', '2024-04'].map((month) => monthFigures(company, person, month).annual)).toEqual([0, 2]);
});

test.each([mona, karim])('a past day with only fingerprints is no absence of $name anywhere', (who) => {
  const { company, person } = companyOf({ ...who, startsAt: '2024-03-18' });
  begins(company, makePerson({ id: '9', name: 'Sami' }), '2024-03-04 08:00:00');
  company.punches.push({ id: '7', personId: person.id, at: `${yesterday} 08:10:00`, workplaceId: '1' });
  const period = { from: '2024-03-01', to: '2024-03-31' };
  const absences = () =>
    person.isFlexible
      ? periodFigures(company, person, period).missedDays
      : monthFigures(company, person, '2024-03').absences;

  expect(workingStatus(company, person, yesterday)).toBe('Present');
  expect(cardsOf(company, person, yesterday).map(({ status }) => status)).toEqual([undefined]);
  if (!person.isFlexible) expect(shiftRows(company, person, yesterday)[0]?.sign_in_out_status).toBeNull();
  expect(absences(), 'the day before, without a fingerprint').toBe(1);
  historyOf(company, person, period);
  expect(absences(), 'after a look at the history').toBe(1);

  // What somebody wrote down about the day counts more.
  company.begin(person, { day: yesterday, shiftId: '1', timingId: '1', status: 'Absent' });
  expect(cardsOf(company, person, yesterday).map(({ status }) => status)).toEqual(['Absent']);
  expect(absences()).toBe(2);
});

test.each<[string, (company: Company, person: Person) => void, string[], number]>([
  ['nothing', () => undefined, ['Absent'], 1],
  ['a leave', isGranted, ['Leave'], 0],
  [
    'work that was added to a leave',
    (company, person) => {
      isGranted(company, person);
      isAdded(person);
    },
    ['Leave'],
    0,
  ],
  [
    'work that was added to a weekend',
    (_, person) => {
      person.daysOff = [weekdayOf(yesterday)];
      isAdded(person);
    },
    ['Absent'],
    1,
  ],
])('whoever stays away on flexible hours, with %s on that day', (_, happens, board, missed) => {
  const { company, person } = companyOf(karim);
  happens(company, person);
  expect(cardsOf(company, person, yesterday).map(({ status }) => status)).toEqual(board);
  expect(workingStatus(company, person, yesterday)).toBe(board[0]);
  expect(periodFigures(company, person, { from: yesterday, to: today }).missedDays).toBe(missed);
});
