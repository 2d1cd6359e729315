import { expect, test } from 'vitest';
import { applicableTimings, offersTimings, onlyShift, shiftKey, workStart } from './applicableTimings';
import { requestKind } from './requestKinds';

const early = { id: '70', name: 'Early', sign_in_start_time: '07:00:00' };
const late = { id: '71', name: 'Late', sign_in_start_time: '12:00:00' };

const choices = {
  WorkTiming: early,
  alternativeTiming: [{ work_timing: late }],
  alternativeTimingHavingHalf: [],
};

const scheduled = { __typename: 'ScheduleDetailEmployee' as const, id: '7', ScheduleDetail: choices };

const assigned = (employeeHasShift: string | null) => ({
  __typename: 'Exception' as const,
  id: '8',
  employeeHasShift,
  normalWorkTiming: early,
  assignment: choices,
});

const shiftsOf = (
  type: string,
  entry: { default?: typeof scheduled; exception?: ReturnType<typeof assigned> },
) =>
  applicableTimings(
    {
      employee: {
        applicableWorkTimings: {
          default: [entry.default ?? null],
          exceptions: [entry.exception ?? null],
        },
      },
    },
    requestKind(type),
  );

test.each([
  ['a permission can be for any timing of the shift', '2', true],
  ['half a day only for those that offer halves', '8', false],
  ['a leave takes the whole shift', '1', false],
])('%s', (_, type, isOffered) => {
  const [shift] = shiftsOf(type, { default: scheduled });
  expect(shift).toMatchObject({
    requestableId: '7',
    requestableType: 'ScheduleDetailEmployee',
    name: 'Early',
  });
  expect(offersTimings(requestKind(type), shift)).toBe(isOffered);
});

test('a timing that was worked already is the one that is meant', () => {
  const [shift] = shiftsOf('2', { exception: assigned('71') });
  expect(shift).toMatchObject({ requestableType: 'Exception', name: 'Late' });
  expect(offersTimings(requestKind('2'), shift)).toBe(false);
});

test.each([
  ['its main timing', {}, undefined, '07:00:00'],
  ['the chosen one', {}, '71', '12:00:00'],
  ['the one that was worked already', { exception: assigned('71') }, undefined, '12:00:00'],
])('work begins when %s does', (_, entry, work_timing_id, start) => {
  const shifts = shiftsOf('2', 'exception' in entry ? entry : { default: scheduled });
  expect(workStart(shifts, { requestable: onlyShift(shifts), work_timing_id })).toBe(start);
});

test('shifts of two types with one number are two', () => {
  const shifts = shiftsOf('1', { default: scheduled, exception: { ...assigned(null), id: scheduled.id } });
  expect(new Set(shifts.map(shiftKey)).size).toBe(2);
});

test('only the single shift of a day is taken without a choice', () => {
  expect(onlyShift(shiftsOf('8', { default: scheduled }))).toEqual({
    requestableId: '7',
    requestableType: 'ScheduleDetailEmployee',
  });
  expect(onlyShift(shiftsOf('8', { default: scheduled, exception: assigned(null) }))).toBeUndefined();
});

test.each([
  [
    'under its other name',
    'FLEX_SHIFT',
    [{ requestableId: '9', requestableType: 'FLEX_SHIFT', name: 'Harvest' }],
  ],
  ['of a type that nobody knows', 'TIDAL_SHIFT', []],
])('a flexible day %s', (_, __typename, shifts) => {
  const day = { __typename, id: '9', FlexScheduleDetail: { WorkDayTemplate: { name: 'Harvest' } } };
  const answer = JSON.parse(JSON.stringify({ employee: { applicableWorkTimings: { default: [day] } } }));
  expect(applicableTimings(answer, requestKind('1'))).toEqual(shifts);
});
