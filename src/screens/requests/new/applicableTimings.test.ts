import { expect, test } from 'vitest';
import { applicableTimings, meantShift, offersTimings, shiftKey } from './applicableTimings';
import { requestKind } from './requestKinds';

const early = { id: '70', name: 'Early' };
const late = { id: '71', name: 'Late' };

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

test('shifts of two types with one number are two', () => {
  const shifts = shiftsOf('1', { default: scheduled, exception: { ...assigned(null), id: scheduled.id } });
  expect(new Set(shifts.map(shiftKey)).size).toBe(2);
});

test('only the single shift of a day is taken without a choice', () => {
  expect(meantShift(shiftsOf('8', { default: scheduled }))).toEqual({
    requestableId: '7',
    requestableType: 'ScheduleDetailEmployee',
  });
  const both = shiftsOf('8', { default: scheduled, exception: assigned(null) });
  expect(meantShift(both)).toBeUndefined();
  expect(meantShift(both, { requestableId: '8', requestableType: 'Exception' })).toBe(both[1]);
  expect(meantShift(both, { requestableId: '9', requestableType: 'Exception' })).toBeUndefined();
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
