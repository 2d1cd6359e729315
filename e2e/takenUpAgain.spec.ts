import { at } from '../service/clock';
import { accept } from '../service/requests/deciding';
import { addRequest, type FiledRequest } from '../service/requests/request';
import type { Service } from '../service/start';
import { expect, hold, refuse, test, type Visitor } from './fixtures';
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
  await person.returnsAt('2025-03-04 17:11:00');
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
