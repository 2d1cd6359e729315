import { expect } from 'vitest';
import { addClaim, claimsOf, reject } from '../../../service/claims/claims';
import { breakConnection, data, hold, type Reply, refuse, type Service } from '../../../service/start';
import {
  acceptClaimRequestAction,
  fetchAllEmployeeClaimRequestsAction,
  fetchExtraEmployeeClaimRequestsAction,
  rejectClaimRequestAction,
  renewEmployeeClaimRequestsAction,
  upsertClaimRequestAction,
} from '../actions/claims';
import { march, page } from '../claimPages';
import { mona, type RunningStore, test, until } from '../runningStore';

test('a page joins only the list that asked for it', async ({ store, service }) => {
  const shown = () => store.user().employeeClaimRequests.map(({ id }) => id);
  service.answerAlways('claims', page(['1', '2']));
  store.dispatch(fetchAllEmployeeClaimRequestsAction(march, 2));
  await until(() => !store.user().fetchingEmployeeClaimRequestsStatus);
  expect(store.user()).toMatchObject({ totalEmployeeClaimPendingRequests: 7 });

  // Somebody has filed another one meanwhile, which moved "2" onto this page.
  service.answerAlways('claims', page(['2', '3'], 2));
  store.dispatch(fetchExtraEmployeeClaimRequestsAction(march, 2, [], 2));
  await until(() => !store.user().fetchingEmployeeClaimRequestsStatus);
  expect(shown()).toEqual(['1', '2', '3']);

  const late = hold(page(['4'], 3));
  service.answerAlways('claims', late);
  store.dispatch(fetchExtraEmployeeClaimRequestsAction(march, 2, [], 3));
  await until(() => service.sent('fetchEmployeeClaimRequests').length === 3);
  service.answerAlways('claims', refuse('Not now'));
  store.dispatch(fetchAllEmployeeClaimRequestsAction(march, 1));
  expect(shown()).toEqual([]);
  late.release();
  await until(() => !store.user().fetchingEmployeeClaimRequestsStatus);
  await new Promise((done) => setTimeout(done, 100));
  expect(shown()).toEqual([]);
  // The list says so itself.
  expect(store.isTold()).toBe(false);
  expect(store.user().employeeClaimRequestsError).toBeInstanceOf(Error);
});

test('claims that are renewed make nobody wait who reads on, and end with their list', async ({
  store,
  service,
}) => {
  const shown = () => store.user().employeeClaimRequests.map(({ id }) => id);
  const asked = () => service.sent('fetchEmployeeClaimRequests').length;
  service.answerAlways('claims', page(['1', '2']));
  store.dispatch(fetchAllEmployeeClaimRequestsAction(march, 2));
  await until(() => !store.user().fetchingEmployeeClaimRequestsStatus);

  const renewed = hold(page(['2']));
  service.answerAlways('claims', renewed);
  store.dispatch(renewEmployeeClaimRequestsAction());
  await until(() => asked() === 2);
  expect(store.user().fetchingEmployeeClaimRequestsStatus).toBe(false);
  service.answerAlways('claims', page(['3'], 2));
  store.dispatch(fetchExtraEmployeeClaimRequestsAction(march, 2, [], 2));
  await until(() => !store.user().fetchingEmployeeClaimRequestsStatus);
  expect(shown()).toEqual(['1', '2', '3']);
  renewed.release();
  await until(() => shown().length === 2);
  expect(shown()).toEqual(['2', '3']);
  expect(store.user().employeeClaimRequestsPagination).toMatchObject({ currentPage: 2 });

  const late = hold(page(['4']));
  service.answerAlways('claims', late);
  store.dispatch(renewEmployeeClaimRequestsAction());
  await until(() => asked() === 5);
  service.answerAlways('claims', page(['5']));
  store.dispatch(fetchAllEmployeeClaimRequestsAction(march, 1));
  await until(() => !store.user().fetchingEmployeeClaimRequestsStatus);
  late.release();
  await new Promise((done) => setTimeout(done, 100));
  expect(shown()).toEqual(['5']);
});

test('a decision frees its claim once the list that is looked at was fetched again', async ({
  store,
  service,
}) => {
  service.answerAlways('claims', page(['1', '2']));
  store.dispatch(fetchAllEmployeeClaimRequestsAction(march, 2));
  await until(() => !store.user().fetchingEmployeeClaimRequestsStatus);

  const accepted = hold(data({ id: '1' }));
  const refused = hold(refuse('Paid already'));
  service.answerOnce('claim_actions', accepted);
  store.dispatch(acceptClaimRequestAction('1', march, 2, null, true, null, 80));
  await until(() => service.sent('claim_actions').length === 1);
  service.answerOnce('claim_actions', refused);
  store.dispatch(rejectClaimRequestAction('2', march, 2, null, true));
  store.dispatch(fetchAllEmployeeClaimRequestsAction(march, 1, [3]));
  await until(() => !store.user().fetchingEmployeeClaimRequestsStatus);

  accepted.release();
  await until(() => store.user().acceptSelectedClaimRequest.length === 0);
  expect(store.user()).toMatchObject({ rejectSelectedClaimRequest: ['2'], rejectClaimRequestStatus: true });
  const paid = { input: { ...march, status: [1, 3] } };
  expect(service.sent('fetchEmployeeClaimRequests').slice(-2)).toEqual([paid, paid]);

  refused.release();
  expect(await store.alert()).toBe('Error / Karim\n30.00\nPaid already');
  await until(() => !store.user().rejectClaimRequestStatus);
});

/** Mona looks at two claims and accepts the first. What the list answers once that is done is up to the test. */
async function acceptsOne(store: RunningStore, service: Service, answer: Reply) {
  service.answerAlways('claims', page(['1', '2']));
  store.dispatch(fetchAllEmployeeClaimRequestsAction(march, 2));
  await until(() => !store.user().fetchingEmployeeClaimRequestsStatus);
  const accepted = hold(data({ id: '1' }));
  service.answerOnce('claim_actions', accepted);
  store.dispatch(acceptClaimRequestAction('1', march, 2, null, true, null));
  await until(() => service.sent('claim_actions').length === 1);
  service.answerAlways('claims', answer);
  accepted.release();
}

test.for([
  { what: 'has lost the claim', answer: page(['2']), left: ['2'] },
  { what: 'still has the claim', answer: page(['1', '2']), left: ['1', '2'] },
  { what: 'can’t be fetched', answer: refuse('Not now'), left: ['2'] },
])(
  'an accepted claim is free again without a word where the list $what',
  async (scene, { store, service }) => {
    await acceptsOne(store, service, scene.answer);
    await until(() => !store.user().acceptClaimRequestStatus);
    expect(store.user().employeeClaimRequests.map(({ id }) => id)).toEqual(scene.left);
    expect(store.user().fetchingEmployeeClaimRequestsStatus).toBe(false);
    expect(store.isTold()).toBe(false);
  },
);

test('no claim is free before an answer that was asked for after its decision', async ({
  store,
  service,
}) => {
  const asked = () => service.sent('fetchEmployeeClaimRequests').length;
  const present = () => {
    const { acceptSelectedClaimRequest, rejectSelectedClaimRequest, employeeClaimRequests } = store.user();
    const busy = [...acceptSelectedClaimRequest, ...rejectSelectedClaimRequest];
    return { busy, shown: employeeClaimRequests.map(({ id }) => id) };
  };
  const afterFirst = hold(page(['2']));
  await acceptsOne(store, service, afterFirst);
  // The first page, and a look at the claim that is decided.
  await until(() => asked() === 3);

  service.answerAlways('claims', page(['1', '2']));
  service.answerOnce('claim_actions', data({ id: '2' }));
  store.dispatch(rejectClaimRequestAction('2', march, 2, null, true));
  await until(() => service.sent('claim_actions').length === 2);
  const afterSecond = hold(page([]));
  service.answerAlways('claims', afterSecond);
  afterFirst.release();
  await until(() => asked() === 5);
  expect(present()).toEqual({ busy: ['2'], shown: ['2'] });

  // Somebody pulls the list down, which makes the answer on its way worthless.
  const pulled = hold(page([]));
  service.answerAlways('claims', pulled);
  store.dispatch(fetchAllEmployeeClaimRequestsAction(march, 2));
  await until(() => asked() === 6);
  afterSecond.release();
  await new Promise((done) => setTimeout(done, 100));
  expect(present()).toEqual({ busy: ['2'], shown: ['2'] });
  pulled.release();
  await until(() => !store.user().rejectClaimRequestStatus);
  expect(present()).toEqual({ busy: [], shown: [] });
});

test('a decision leaves a long list at its place, and passes nothing over', async ({ store, service }) => {
  const { company } = service;
  company.person(mona.id)?.rights.push('BUSINESS_PARTNER_PRIVILEGES');
  for (let amount = 1; amount <= 300; amount += 1)
    addClaim(company, { personId: mona.id, amount, day: '2024-03-05' });
  const waiting = () => claimsOf(company).flatMap(({ id, status }) => (status === 'Pending' ? id : []));
  const shown = () => store.user().employeeClaimRequests.map(({ id }) => id);
  const isFetched = () => until(() => !store.user().fetchingEmployeeClaimRequestsStatus);
  async function decides(place: number) {
    store.dispatch(rejectClaimRequestAction(shown()[place] ?? '', march, 2, null, true));
    await until(() => !store.user().rejectClaimRequestStatus);
  }

  store.dispatch(fetchAllEmployeeClaimRequestsAction(march, 2));
  await isFetched();
  for (let page = 2; page <= 20; page += 1) {
    store.dispatch(fetchExtraEmployeeClaimRequestsAction(march, 2, [], page));
    await isFetched();
  }
  for (const claim of claimsOf(company).slice(3, 6)) reject(company, claim);
  for (const place of [195, 0]) {
    await decides(place);
    expect(shown()).toEqual(waiting().slice(0, 200));
  }
  expect(store.user().employeeClaimRequestsPagination).toMatchObject({ currentPage: 20, hasMorePages: true });
});

test.for([
  { what: 'refused', reply: data({ __typename: 'GeneralException' }), told: 'Error / Something went wrong' },
  {
    what: 'lost',
    reply: breakConnection(),
    told: 'Error / Ensure that your internet connection is working properly',
  },
  {
    what: 'faulty',
    reply: refuse('validation', { validation: { 'input.amount': ['One'], 'input.reason': ['Two'] } }),
    told: 'Error / One,Two',
  },
])('a new claim that is $what stays the form’s', async ({ reply, told }, { store, service }) => {
  service.answerOnce('upsert_claim', reply);
  let saved = 0;
  const file = () =>
    store.dispatch(
      upsertClaimRequestAction('12.50', 'Taxi', '2024-03-05', [], () => {
        saved += 1;
      }),
    );
  file();
  expect(store.user().creatingClaimRequestsStatus).toBe(true);
  expect(await store.alert()).toBe(told);
  expect([store.user().creatingClaimRequestsStatus, saved]).toEqual([false, 0]);

  service.answerOnce('upsert_claim', data({ __typename: 'Claim', id: '9' }));
  file();
  await until(() => saved === 1);
  expect(store.user().creatingClaimRequestsStatus).toBe(false);
});
