/*
 * Drives request-filing actions through a running store against a scripted service and checks both
 * ends: what was sent, and what the service then holds. The table takes eight kinds of request
 * through a refusal and a second dispatch of the same action, while the last test loses answers
 * instead of refusing. In both, creatingRequestsStatus falling back to false marks the end of a
 * filing. An alert has to be read with store.alert() before isTold() can be expected to be false.
 */
import { expect } from 'vitest';
import {
  EMERGENCY_HALF_DAY,
  EMERGENCY_LEAVES,
  HOME,
  NORMAL_LEAVES,
  PERMISSIONS,
  SICK_LEAVES,
  UNPAID_LEAVES,
} from '@/foundation/requests';
import { breakConnection, data } from '../../../../service/start';
import { dayShift } from '../../../../service/testCompany';
import { test as base, until } from '../../runningStore';
import {
  createEmergencyLeavesAction,
  createFlexHomeAction,
  createHalfDayLeaveAction,
  createInsteadHomeAction,
  createNormalLeavesAction,
  createPermissionAction,
  createUnpaidLeavesAction,
  upsertSickRequestAction,
} from '../actions/requests';

/**
 * Changes the first person before the test body runs, because the filings below rely on that
 * person's right and shift.
 */
const test = base.extend('store', async ({ store, service }) => {
  const [mona] = service.people;
  Object.assign(mona ?? {}, { rights: ['APPLY_FOR_REQUESTS'], shifts: [dayShift] });
  return store;
});

/**
 * Two days in a row, so that a swap of the first and last day shows in both `sent` and `filed`.
 */
const from = '2030-03-11';
const to = '2030-03-12';
const shift = { requestableId: '1', requestableType: 'AttendanceProfileWorkTiming' };
/** The same under the names that some callers have. */
const timing = { id: shift.requestableId, typename: shift.requestableType };

// A row ties an action to the service field it must call, the variables sent and the request that
// results. The half-day row also covers two conversions: 'Second' is sent as 'second', and the
// flag true is filed as EMERGENCY_HALF_DAY. Both kinds of work from home are filed as HOME.
test.for([
  {
    field: 'createPermission',
    action: createPermissionAction(`${from} 12:00`, `${from} 13:00`, from, timing),
    sent: { from: `${from} 12:00`, to: `${from} 13:00`, requestDay: from, ...shift },
    filed: { typeId: PERMISSIONS, from, start: `${from} 12:00:00` },
  },
  {
    field: 'annualFullDayRequest',
    action: createNormalLeavesAction(from, to, undefined, timing),
    sent: { from, to, deducted_from_emergency: false, requestable: shift },
    filed: { typeId: NORMAL_LEAVES, from, to },
  },
  {
    field: 'emergency_request',
    action: createEmergencyLeavesAction(from, to),
    sent: { from, to },
    filed: { typeId: EMERGENCY_LEAVES, from, to },
  },
  {
    field: 'unpaidLeaveRequest',
    action: createUnpaidLeavesAction(from, to, shift),
    sent: { from, to, requestable: shift },
    filed: { typeId: UNPAID_LEAVES, from, to },
  },
  {
    field: 'annualHalfDayRequest',
    action: createHalfDayLeaveAction(from, 'Second', true, shift),
    sent: { half_day: from, half: 'second', deducted_from_emergency: true, ...shift },
    filed: { typeId: EMERGENCY_HALF_DAY, from, half: 'second' },
  },
  {
    field: 'homeFlexRequest',
    action: createFlexHomeAction(from, shift),
    sent: { req_day: from, ...shift },
    filed: { typeId: HOME, from },
  },
  {
    field: 'homeExchangeRequest',
    action: createInsteadHomeAction(from, to, timing),
    sent: { req_day: from, ex_day: to, ...shift },
    filed: { typeId: HOME, from },
  },
  {
    field: 'sickLeaveRequest',
    action: upsertSickRequestAction({ sick_from: from, sick_to: to, files: [], requestable: shift }),
    sent: { input: { timeFrom: from, timeTo: to, files: [], requestable: shift } },
    filed: { typeId: SICK_LEAVES, from, to },
  },
])(
  '$field: what was refused can be filed again, once',
  async ({ field, action, sent, filed }, { store, service }) => {
    // The refusal comes as ordinary data with a __typename of its own, so the call itself
    // succeeds. It is used up by the first dispatch, and the second gets the service's usual
    // answer.
    service.answerOnce(field, data({ __typename: 'GeneralException', message: 'Day is locked' }));
    store.dispatch(action);
    // Checked without waiting: the mark has to be up as soon as dispatch returns.
    expect(store.user().creatingRequestsStatus).toBe(true);
    expect(await store.alert()).toBe('Error / Day is locked');
    expect(store.user().creatingRequestsStatus).toBe(false);

    // The very same action goes out again. A plain refusal must not be taken for something that
    // may have been saved, or this one would be held back.
    store.dispatch(action);
    await until(() => !store.user().creatingRequestsStatus);
    expect(store.isTold()).toBe(false);
    // Two sent but one filed, since the first was refused. The array in toMatchObject has to match
    // in length too, so a duplicate would fail here.
    expect(service.sent(field)).toEqual([expect.objectContaining(sent), expect.objectContaining(sent)]);
    expect(service.company.requests).toMatchObject([{ ...filed, status: 'Pending', personId: '7' }]);
  },
);

test('a leave whose answer was lost is not filed again', async ({ store, service }) => {
  const leave = createNormalLeavesAction(from, to, false, shift);
  // The connection breaks after the service has filed the leave. The loss stays unseen by the user
  // because the leave is then found among the requests.
  service.answerOnce('annualFullDayRequest', breakConnection('after'));
  store.dispatch(leave);
  await until(() => !store.user().creatingRequestsStatus);
  expect(store.isTold()).toBe(false);

  const another = createNormalLeavesAction('2030-03-18', '2030-03-18', false, shift);
  // The lookup is set to break from inside the handler, so it is a query made after this leave
  // reached the service that fails. With both answers gone the user has to be told.
  service.answerOnce('annualFullDayRequest', async (proceed, connection) => {
    // Nor can anybody look for it.
    service.answerOnce('requests', breakConnection());
    return breakConnection('after')(proceed, connection);
  });
  store.dispatch(another);
  expect(await store.alert()).toBe('Error / Ensure that your internet connection is working properly');
  // This time the lookup works and finds the leave, so the filing succeeds without another
  // mutation.
  store.dispatch(another);
  await until(() => !store.user().creatingRequestsStatus);
  expect(store.isTold()).toBe(false);
  // Three dispatches, two mutations and two requests: the last dispatch added neither.
  expect(service.sent('annualFullDayRequest')).toHaveLength(2);
  expect(service.company.requests).toHaveLength(2);
});
