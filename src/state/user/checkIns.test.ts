import { expect, test } from 'vitest';
import type { StoreAction } from '../actions';
import {
  checkInLocationVerficationSuccess,
  checkInSuccess,
  checkOutSuccess,
  fetchCheckInOutsFailed,
  fetchCheckInOutsSuccess,
} from '../actions/checkIns';
import { applyPatches } from '../patches';
import { checkInPatches, openCheckInId } from './checkIns';
import { checkInFields } from './firstValues';

const after = (...actions: StoreAction[]) =>
  actions.reduce((state, action) => applyPatches(checkInPatches, state, action), checkInFields);

const day = { id: '1', sign_in_time: '08:00:00', checkIns: [{ id: '4' }, { id: '5' }] };
const atHeadOffice = checkInLocationVerficationSuccess('1', 'Head Office', [{ id: '11', name: 'Lobby' }]);

test.each([
  ['no record for today', fetchCheckInOutsSuccess(null), null],
  ['a failed fetch', fetchCheckInOutsFailed(), '5'],
])('%s leaves nothing of an earlier day, but the matched workplace', (_, answer, check_in_id) => {
  const { checkInOutsInfo } = after(fetchCheckInOutsSuccess(day), checkInSuccess('5'), atHeadOffice, answer);
  expect(checkInOutsInfo).toEqual({
    check_in_id,
    checkIns: [],
    closedIds: [],
    location_id: '1',
    location_name: 'Head Office',
    checkInOutLocations: [{ id: '11', name: 'Lobby' }],
  });
});

test('a failed fetch keeps the open check-in that only the list has told', () => {
  const { checkInOutsInfo } = after(fetchCheckInOutsSuccess(day), fetchCheckInOutsFailed());
  expect(checkInOutsInfo).toMatchObject({ check_in_id: '5', checkIns: [] });
});

test.each([
  ['the one made last', '4', [{ id: '4' }, { id: '5' }], '4'],
  [
    "the list's last when that one is closed",
    '4',
    [{ id: '4', check_out_time: '09:00:00' }, { id: '5' }],
    '5',
  ],
  ["the list's last after a restart", null, [{ id: '4' }, { id: '5' }], '5'],
  ['none where all are closed', null, [{ id: '4', check_out_time: '09:00:00' }], null],
  ['none without a list', null, [], null],
])('the check-in to close: %s', (_, check_in_id, checkIns, id) => {
  const { checkInOutsInfo } = after();
  expect(openCheckInId({ ...checkInOutsInfo, check_in_id, checkIns })).toBe(id);
});

test('what was closed since the list came is not closed again', () => {
  const list = fetchCheckInOutsSuccess({ ...day, checkIns: [{ id: '5' }] });
  const { checkInOutsInfo } = after(list, checkOutSuccess('5'), checkInSuccess('6'));
  expect(openCheckInId(checkInOutsInfo)).toBeNull();
});
