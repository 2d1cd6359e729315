import { expect, test } from 'vitest';
import { begunAt, type EnteredRequest, formAt, nothingEntered } from './requestEntries';
import { newRequestForm, startDayOf } from './requestForm';

const at = (moment: string) => new Date(`2025-03-${moment}`).getTime();
const evening = at('04T23:30');
const leave = { form: { ...newRequestForm('2025-03-04'), requestType: '6' } };

test.each<[string, Partial<EnteredRequest>, at: number, day: string]>([
  ['a type', leave, at('05T00:10'), '2025-03-04'],
  ['a comment', { comment: 'Fever today' }, at('05T11:59'), '2025-03-04'],
  ['a comment, until noon', { comment: 'Fever today' }, at('05T12:00'), '2025-03-05'],
  ['a comment, days ago', { comment: 'Fever today' }, at('07T08:00'), '2025-03-07'],
  ['a comment that was taken away', { comment: ' ' }, at('05T07:00'), '2025-03-05'],
  ['a picked day', { ...leave, isDayPicked: true }, at('07T08:00'), '2025-03-04'],
])('a request that was begun in the evening with %s', (_, entered, now, day) => {
  const request = begunAt(evening, { ...nothingEntered(), ...entered });
  expect(startDayOf(formAt(now, request))).toBe(day);
});

test('the first word counts for the day, and after its noon the next one', () => {
  const begun = begunAt(evening, { ...nothingEntered(), ...leave });
  const inTheMorning = begunAt(at('05T07:00'), { ...begun, comment: 'Fever' });
  expect(startDayOf(formAt(at('05T08:00'), inTheMorning))).toBe('2025-03-04');
  const inTheAfternoon = begunAt(at('05T14:00'), inTheMorning);
  expect(startDayOf(formAt(at('06T08:00'), inTheAfternoon))).toBe('2025-03-05');
});
