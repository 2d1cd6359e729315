import { addClaim, approve } from '../service/claims/claims';
import { at } from '../service/clock';
import { notify } from '../service/notifications/notifications';
import { addAdjustment, FIXED_AMOUNT } from '../service/pay/adjustments/adjustments';
import { accept } from '../service/requests/deciding';
import { addRequest, type FiledRequest } from '../service/requests/request';
import type { Service } from '../service/start';
import { addTask } from '../service/tasks/tasks';
import { breakConnection, expect, hold, refuse, test, type Visitor } from './fixtures';
import { middleOf } from './middleOf';
import { eman, mai, playAmongRequesters } from './requesters';

// Whoever takes the phone up later finds what holds by then, and is told nothing of how it came.

playAmongRequesters();

const files = ({ company }: Service, day: string, details: Partial<FiledRequest> = {}) =>
  addRequest(company, { personId: eman.id, typeId: '1', from: day, to: day, status: 'Pending', ...details });

async function opensRequests(person: Visitor) {
  await person.startsAs(eman);
  await person.presses('my requests');
}

test('a leave that was accepted at noon reads so without a press', { tag: '@ios' }, async ({
  person,
  service,
}) => {
  const leave = files(service, '2025-03-10');
  await opensRequests(person);
  await person.sees('10 Mar 2025 ( 1 day )');
  await person.presses('accepted');
  await person.sees('no requests');
  accept(service.company, leave, mai);
  await person.returnsAt('2025-03-04 12:30:00');
  await expect(person.row('10 Mar 2025')).toContainText(/accepted/i);

  await person.presses('pending');
  await person.sees('no requests');
  const late = files(service, '2025-03-11');
  await person.returnsAt('2025-03-04 14:00:00');
  await person.sees('11 Mar 2025 ( 1 day )');
  accept(service.company, late, mai);
  await person.returnsAt('2025-03-04 15:00:00');
  await person.sees('no requests');
});

test('a list stays as it is, with its place and its buttons, until the new one is there', async ({
  person,
  service,
}) => {
  const days = Array.from({ length: 15 }, (_, index) => `2025-04-${index + 10}`);
  const requests = days.map((day) => files(service, day));
  const asked = () => service.sent('fetchRequests').length;
  await opensRequests(person);
  const last = person.row('10 Apr 2025');
  await person.scrollsTo(last);
  const before = asked();
  await person.returnsAt('2025-03-04 09:04:00');
  await person.presses('cancel', last);
  await person.presses('cancel', person.dialog());
  expect(asked()).toBe(before);

  const slow = [hold(), hold()];
  for (const answer of slow) service.answerOnce('requests', answer);
  if (requests[1]) requests[1].status = 'Accepted';
  await person.returnsAt('2025-03-04 12:00:00');
  await expect.poll(asked).toBe(before + 2);
  await expect(person.part('progressbar')).toHaveCount(0);
  await expect(last).toBeInViewport();
  await person.presses('cancel', last);
  await person.presses('cancel', person.dialog());
  await person.device.atOnce(async () => {
    for (const answer of slow) answer.release();
    await expect(person.row('11 Apr 2025')).toHaveCount(0);
    // Another row may lie under the finger by now.
    await person.device.tap(...(await middleOf(person.control('cancel', last))));
  });
  await expect(last).toBeInViewport();
  await person.waits('00:01');
  await expect(person.dialog()).toHaveCount(0);
  await person.presses('cancel', last);
  await expect(person.dialog()).toHaveCount(1);
});

test('nobody hears of a list that could not be renewed, and the next time it is', async ({
  person,
  service,
}) => {
  const leave = files(service, '2025-03-10');
  await opensRequests(person);
  await person.sees('10 Mar 2025 ( 1 day )');
  leave.status = 'Accepted';
  service.answerOnce('requests', refuse('Not now'));
  await person.returnsAt('2025-03-04 12:00:00');
  await expect.poll(() => service.sent('fetchRequests')).toHaveLength(2);
  await person.waits('00:02');
  await expect(person.alert()).toHaveCount(0);
  await person.sees('10 Mar 2025 ( 1 day )');
  await person.returnsAt('2025-03-04 12:01:00');
  await person.sees('no requests');
});

test('whoever reads on in a list that is being renewed waits for neither', async ({ person, service }) => {
  const days = Array.from({ length: 15 }, (_, index) => `2025-04-${index + 10}`);
  const requests = days.map((day) => files(service, day));
  await opensRequests(person);
  await person.sees('24 Apr 2025 ( 1 day )');
  const slow = hold();
  service.answerOnce('requests', slow);
  if (requests[13]) requests[13].status = 'Accepted';
  await person.returnsAt('2025-03-04 12:00:00');
  await expect.poll(() => service.sent('fetchRequests')).toHaveLength(2);
  const last = person.row('10 Apr 2025');
  await person.scrollsTo(last);
  await person.scrollsToEnd();
  await expect(person.row('23 Apr 2025')).toHaveCount(0);
  slow.release();
  await person.waits('00:01');
  await expect(last).toBeInViewport();
});

test('an accepted leave is no failure where the balance above it can’t be fetched', async ({
  person,
  service,
}) => {
  service.company.person(mai.id)?.rights.push('VIEW_LEAVE_BALANCE_HISTORY');
  const leave = files(service, '2025-03-03');
  await person.startsAs(mai);
  await person.presses('requests');
  await person.presses(/^Eman Adel/);
  await person.isOn('schedule history');
  await person.presses('requests', person.part('tablist').first());
  await person.sees('21', person.row('employee balance'));
  service.answerOnce('userWithWorkingStatus', breakConnection());
  await person.presses('approve');
  await person.presses('submit');
  await person.sees('no requests');
  await person.waits('00:02');
  await expect(person.alert()).toHaveCount(0);
  expect(leave.status).toBe('Accepted');
  // It is out of date at once, not only in five minutes.
  await person.returnsAt('2025-03-04 09:02:00');
  await person.sees('20', person.row('employee balance'));
});

const lists: Record<
  string,
  { who: typeof eman; answer: string; adds: (service: Service, name: string) => unknown }
> = {
  'Employee Claims': {
    who: mai,
    answer: 'claims',
    adds: ({ company }, reason) =>
      addClaim(company, { personId: eman.id, amount: 30, day: '2025-03-03', reason }),
  },
  notifications: {
    who: mai,
    answer: 'user_notifications_history',
    adds: ({ company }, body) => notify(company, { to: mai, title: 'Late sign in', body }),
  },
  tasks: {
    who: eman,
    answer: 'myTasks',
    adds: ({ company }, title) =>
      addTask(company, mai.id, { title, priority: 'low', status: 'to_do', assigneeId: eman.id }),
  },
  'my adjustments': {
    who: eman,
    answer: 'profile',
    adds: ({ company }, name) =>
      addAdjustment(company, {
        kind: 'bonus',
        personId: eman.id,
        name,
        factorId: FIXED_AMOUNT,
        value: 50,
        payrollAt: '2025-03-31',
        fileIds: [],
        createdById: mai.id,
      }),
  },
  'open Check-ins': {
    who: eman,
    answer: 'profile',
    adds: ({ company }, name) =>
      company.openCheckIns.push({
        id: company.nextId(),
        personId: eman.id,
        at: name === 'First' ? '2025-03-03 10:00:00' : '2025-03-04 11:00:00',
        position: { lat: 30, lng: 31 },
        answers: [],
        fileIds: [],
      }),
  },
};

for (const [name, { who, answer, adds }] of Object.entries(lists)) {
  test(`${name}: the list is renewed without a word`, async ({ person, service }) => {
    for (const { rights } of service.company.people)
      rights.push(
        'VIEW_EMPLOYEE_CLAIMS',
        'VIEW_NOTIFICATIONS_HISTORY',
        'VIEW_MY_TASKS',
        'SEND_OPEN_CHECK_IN',
      );
    const [first, second] =
      name === 'open Check-ins' ? ['03 March 2025', '04 March 2025'] : ['First', 'Second'];
    adds(service, 'First');
    await person.startsAs(who);
    await person.presses('menu');
    await person.presses(name);
    await person.sees(first);

    adds(service, 'Second');
    const refused = hold(refuse('Not now'));
    const asked = service.requests.length;
    service.answerOnce(answer, refused);
    await person.returnsAt('2025-03-04 12:00:00');
    await expect.poll(() => service.requests.length).toBeGreaterThan(asked);
    await person.getsLate(refused);
    await expect(person.alert()).toHaveCount(0);
    await person.doesNotSee(second);

    const slow = hold();
    service.answerOnce(answer, slow);
    await person.returnsAt('2025-03-04 12:02:00');
    await person.waits('00:01');
    await expect(person.part('progressbar')).toHaveCount(0);
    await person.sees(first);
    slow.release();
    await person.sees(second);
  });
}

test('whoever decides on a long list of claims finds it renewed where they were', async ({
  person,
  service,
}) => {
  const { company } = service;
  company.person(mai.id)?.rights.push('VIEW_EMPLOYEE_CLAIMS', 'MANAGE_CLAIM_REQUESTS');
  const claims = Array.from({ length: 15 }, (_, index) =>
    addClaim(company, { personId: eman.id, amount: 30, day: '2025-03-03', reason: `Taxi ${index + 1}.` }),
  );
  await person.startsAs(mai);
  await person.presses('menu');
  await person.presses('Employee Claims');
  const last = person.row('Taxi 1.');
  await person.scrollsTo(last);
  await person.scrollsToEnd();
  await expect(last).toBeInViewport();
  if (claims[1]) approve(company, claims[1], { amount: 30, payableAt: '2025-03-31', isInPayroll: true });
  await person.returnsAt('2025-03-04 12:00:00');
  await expect(person.row('Taxi 2.')).toHaveCount(0);
  await expect(last).toBeInViewport();
  await person.waits('00:01');
  await person.presses('approve', last);
  await expect(person.dialog()).toHaveCount(1);
});

test('figures and months are renewed, the choices of a form are not', async ({ person, service }) => {
  const { company } = service;
  company.person(eman.id)?.rights.push('VIEW_PROFILE', 'VIEW_ATTENDANCE_HISTORY');
  const mark = { day: '2025-03-03', shiftId: '7', timingId: '1', status: 'Ontime' };
  const record = company.begin(eman, { ...mark, in: { at: at(mark.day, '08:00') } });
  record.out = { at: at(mark.day, '12:30') };
  await person.startsAs(eman);
  await person.presses('dashboard');
  await person.sees(/^4.50\//);
  record.out = { at: at(mark.day, '13:00') };
  await person.returnsAt('2025-03-04 17:00:00');
  await person.sees(/^5.00\//);

  await person.presses('schedule');
  await person.presses('profile');
  await person.sees(/01:00:00\sPM/);
  record.out = { at: at(mark.day, '14:00') };
  await person.returnsAt('2025-03-04 17:04:00');
  await person.sees(/01:00:00\sPM/);
  service.answerOnce('profile', refuse('Not now'));
  await person.returnsAt('2025-03-04 17:10:00');
  await person.waits('00:02');
  await expect(person.alert()).toHaveCount(0);
  const slow = hold();
  service.answerOnce('profile', slow);
  await person.returnsAt('2025-03-04 17:11:00');
  await person.waits('00:01');
  await expect(person.part('progressbar')).toHaveCount(0);
  slow.release();
  await person.sees(/02:00:00\sPM/);

  await person.presses('schedule');
  await person.presses('quick actions');
  await person.presses('New Request');
  await person.chooses('request type', 'Normal Leaves');
  await expect.poll(() => service.sent('applicableWorktimings')).toHaveLength(1);
  const asked = service.requests.length;
  await person.returnsAt('2025-03-04 20:00:00');
  await person.waits('00:02');
  expect(service.requests.slice(asked).map(({ operation }) => operation)).toEqual([]);
});

test('after a journey the days are those of the new place', { tag: '@ios' }, async ({ person, phone }) => {
  const opensRequest = async () => {
    await person.presses('quick actions');
    await person.presses('New Request');
  };
  await person.startsAs(eman);
  await opensRequest();
  await person.sees('Tue 04 Mar');
  await person.presses('schedule');
  phone.timeZone.enter('Pacific/Auckland');
  await person.returnsAt('2025-03-04 14:00:00');
  await opensRequest();
  await person.sees('Wed 05 Mar');
  await person.presses('schedule');
  phone.timeZone.enter('Africa/Cairo');
  await person.returnsAt('2025-03-04 20:00:00');
  await opensRequest();
  await person.sees('Tue 04 Mar');
});
