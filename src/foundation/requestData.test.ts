import { expect, test } from 'vitest';
import { getReqData } from './requestData';

const types = ['1', '2', '3', '5', '6', '8', '9', '10', '17', '18', '19', '20', '21', '25', '27', '32'].map(
  (id) => ({ id, name: `type ${id}` }),
);
const idsOf = (options: { id: string }[]) => options.map(({ id }) => id).join();

test('a new request leaves out the emergency types but knows of them', () => {
  const { availableRequestsOptions, reqFlags } = getReqData(types);
  expect(idsOf(availableRequestsOptions)).toBe('1,2,3,6,8,10,17,18,19,20,21,25,27,32');
  expect(reqFlags).toEqual({ isEmgNormal: true, isEmgHalf: true });
});

test('editing a day keeps the whole-day leaves', () => {
  const { availableRequestsOptions, reqFlags } = getReqData(types, 'edit_att');
  expect(idsOf(availableRequestsOptions)).toBe('1,5,6,32');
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
