/*
 * Feeds `getReqData` one list of types, once for a new request and once for editing a day, and
 * compares the ids left and the flags.
 */
import { expect, test } from 'vitest';
import { getReqData } from './requestData';

/**
 * `7` is missing on purpose of the flags: it makes `isUnpaidLeave` the one that is false. `41` has
 * no constant in `requests`, and passes both filters because they name what to drop.
 */
const ids = '1 2 3 4 5 6 8 9 10 17 18 19 20 21 22 25 26 27 32 41'.split(' ');
const types = ids.map((id) => ({ id, name: `type ${id}` }));
const idsOf = (options: { id: string }[]) => options.map(({ id }) => id).join();

test('a new request leaves out the emergency types but knows of them', () => {
  const { availableRequestsOptions, reqFlags } = getReqData(types);
  expect(idsOf(availableRequestsOptions)).toBe('1,2,3,4,6,8,10,17,18,19,20,21,22,25,26,27,32,41');
  expect(reqFlags).toEqual({ isEmgNormal: true, isEmgHalf: true });
});

test('editing a day keeps the whole-day leaves, also those of the company', () => {
  const { availableRequestsOptions, reqFlags } = getReqData(types, 'edit_att');
  expect(idsOf(availableRequestsOptions)).toBe('1,5,6,41');
  expect(reqFlags).toEqual({
    isEmgNormal: true,
    isEmgHalf: true,
    isHome: true,
    isUnpaidLeave: false,
    isNormalLeave: true,
    isUnpaidHalf: true,
    isNormalHalf: true,
  });
});
