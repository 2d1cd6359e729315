/*
 * Fetches two pages of the user's own claims through a running store, then has a cancellation
 * refused. The refusal comes as an ordinary answer with status 'error', and must still lead to an
 * alert, to no id left as being cancelled, and to a new fetch.
 */
import { expect } from 'vitest';
import { data } from '../../../../service/start';
import { march, page } from '../../claimPages';
import { test, until } from '../../runningStore';
import {
  cancelClaimRequestAction,
  fetchAllSelfClaimRequestsAction,
  fetchExtraSelfClaimRequestsAction,
} from '../actions/claims';

test('an own claim that can not be cancelled is told so, and the list fetched again', async ({
  store,
  service,
}) => {
  service.answerAlways('my_claims', page(['1', '2']));
  store.dispatch(fetchAllSelfClaimRequestsAction(march, 1));
  await until(() => !store.user().fetchingMyClaimRequestsStatus);
  service.answerAlways('my_claims', page(['3'], 2));
  store.dispatch(fetchExtraSelfClaimRequestsAction(march, 1, 2));
  await until(() => !store.user().fetchingMyClaimRequestsStatus);
  expect(store.user()).toMatchObject({
    myClaimRequests: [{ id: '1' }, { id: '2' }, { id: '3' }],
    myClaimRequestsPagination: { currentPage: 2 },
    totalMyClaimPendingRequests: 7,
  });

  service.answerOnce('cancel_claim', data({ status: 'error', message: 'Decided already' }));
  store.dispatch(cancelClaimRequestAction('2', march, 2));
  // Checked before anything is awaited: the reducer notes the id during the dispatch itself.
  expect(store.user().cancelSelectedClaimRequest).toEqual(['2']);
  expect(await store.alert()).toBe('Error / Decided already');
  await until(() => !store.user().fetchingMyClaimRequestsStatus);
  expect(store.user().cancelSelectedClaimRequest).toEqual([]);
  // This last fetch came from the cancellation: it carries that action's filter status 2, while
  // the fetches before it were dispatched with 1.
  expect(service.sent('fetchMyClaimRequests').at(-1)).toEqual({ input: { status: [2] } });
});
