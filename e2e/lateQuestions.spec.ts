import { at } from '../service/clock';
import { makePerson } from '../service/company';
import type { Reply } from '../service/replies';
import { addRequest, type FiledRequest } from '../service/requests/request';
import type { Service } from '../service/start';
import { expect, hold, refuse, test, unauthenticated, type Visitor, visitor } from './fixtures';
import type { Phone } from './phone/phone';
import { eman, farid, mai, playAmongRequesters } from './requesters';

// What the service asks after whoever sent has gone on to something else.

playAmongRequesters();

const day = '2025-03-04';

const asksFor = ({ company }: Service, typeId: string, details: Partial<FiledRequest> = {}) =>
  addRequest(company, { personId: eman.id, typeId, from: day, to: day, status: 'Pending', ...details });

/** Asks for a day off and leaves the form; gives the service's answer, which is still to come. */
async function leavesWhileAsking(person: Visitor, service: Service, answer?: Reply) {
  await person.startsAs(eman);
  await person.presses('my requests');
  await person.presses('new request');
  await person.chooses('request type', 'Day Off');
  const slow = hold(answer);
  service.answerOnce('day_off_request', slow);
  await person.presses('submit');
  await expect.poll(() => service.sent('leaveRequestMutation').length).toBe(1);
  await person.presses('back');
  return slow;
}

for (const answer of ['confirm', 'cancel']) {
  test(`a question finds whoever has left the form, and takes "${answer}"`, async ({ person, service }) => {
    asksFor(service, '3');
    const slow = await leavesWhileAsking(person, service);
    await person.isOn('my requests');
    slow.release();
    const alert = person.alert('Are you sure?');
    await expect(alert).toContainText('Day Off · 04 Mar 2025');
    await expect(alert).toContainText('There is another request on these days');
    await person.presses(answer, alert);
    await expect(person.row('Day Off')).toHaveCount(answer === 'confirm' ? 1 : 0);
    expect(service.company.requests).toHaveLength(answer === 'confirm' ? 2 : 1);
  });
}

/** The same, and locks the phone before the service asks. */
async function locksWhileAsking(person: Visitor, phone: Phone, service: Service) {
  asksFor(service, '3');
  const question = await leavesWhileAsking(person, service);
  const profile = hold(unauthenticated());
  service.answerOnce('profile', profile);
  await person.presses('menu');
  await person.isOn('menu');
  phone.surroundings.leave();
  await person.getsLate(question);
  return profile;
}

test('a question waits for whoever has locked the phone', { tag: '@ios' }, async ({
  person,
  phone,
  service,
}) => {
  await locksWhileAsking(person, phone, service);
  phone.surroundings.comeBack();
  await person.isTold('Are you sure?', 'Day Off · 04 Mar 2025', 'confirm');
  await expect.poll(() => service.company.requests.length).toBe(2);
});

test('nobody is asked whose session has ended meanwhile', async ({ person, phone, service }) => {
  const profile = await locksWhileAsking(person, phone, service);
  await person.getsLate(profile);
  phone.surroundings.comeBack();
  await person.sees(`Session Expired: ${eman.name}`);
  await expect(person.alert()).toHaveCount(0);
});

/** Accepts the overtime whose review is open and leaves; gives the service's question, which is still to come. */
async function leavesWhileAccepting(person: Visitor, service: Service) {
  await person.picks('payable at', '2025-03-31');
  const slow = hold(refuse('Max over time per day', { parameters: { force_confirm: true } }));
  service.answerOnce('accept_overtime', slow);
  await person.presses('save');
  await expect.poll(() => service.sent('acceptOvertimeRequest').length).toBe(1);
  await person.goesBack();
  return slow;
}

test('a refusal says which request it is about once another form is open', async ({ person, service }) => {
  const slow = await leavesWhileAsking(person, service, refuse('Limit reached'));
  await person.presses('new request');
  slow.release();
  await person.isTold('error', /Day Off · 04 Mar 2025\s*Limit reached/);
});

test('a manager who went to another tab is asked about the day off', async ({ person, service }) => {
  asksFor(service, '3');
  const dayOff = asksFor(service, '19');
  await person.startsAs(mai);
  await person.presses('requests');
  const slow = hold();
  service.answerOnce('accept_day_off_request', slow);
  await person.presses('approve', person.row('Day Off'));
  await person.presses('submit');
  await expect.poll(() => service.sent('acceptDayOff').length).toBe(1);
  await person.presses('menu');
  await person.isOn('menu');
  slow.release();
  const alert = person.alert('Are you sure?');
  await expect(alert).toContainText('Eman Adel · Day Off · 04 Mar 2025');
  await person.presses('confirm', alert);
  await expect.poll(() => dayOff.status).toBe('Accepted');
});

test('a late question about overtime says whose it is, over the next one’s dialog too', async ({
  person,
  service,
}) => {
  const overtime = { overtime: { hours: '02:30:00', payableHours: '02:30:00' } };
  const first = asksFor(service, '4', overtime);
  const second = asksFor(service, '4', { ...overtime, personId: farid.id });
  await person.startsAs(mai);
  await person.presses('requests');
  await person.presses('review', person.row('Eman Adel'));
  const slow = await leavesWhileAccepting(person, service);
  await person.presses('review', person.row('Farid Samir'));
  slow.release();
  const alert = person.alert('are you sure');
  await expect(alert).toContainText('Eman Adel · 04 Mar 2025');
  await person.presses('Cancel', alert);
  await expect(person.dialog(/Farid Samir/)).toBeVisible();
  expect([first.status, second.status]).toEqual(['Pending', 'Pending']);
});

test('the next account is not asked what the former one began', async ({ person, service }) => {
  const overtime = asksFor(service, '4', { overtime: { hours: '02:30:00', payableHours: '02:30:00' } });
  await person.startsAs(mai);
  await person.presses('requests');
  await person.presses('review');
  const slow = await leavesWhileAccepting(person, service);
  await person.presses('menu');
  await person.presses('log out');
  await person.logsIn(farid);
  await person.presses('my requests');
  slow.release();
  await person.waits('00:01');
  await person.isOn('my requests');
  await expect(person.alert()).toHaveCount(0);
  expect(service.sent('acceptOvertimeRequest')).toHaveLength(1);
  expect(overtime.status).toBe('Pending');
});

test('nor whether to check in where the former one has signed in', async ({ person, service }) => {
  const { company } = service;
  const next = makePerson({
    ...visitor,
    id: '33',
    name: 'Nadia Fouad',
    token: 'tF',
    email: 'nadia@work.test',
  });
  company.people = structuredClone([visitor, next]);
  const today = company.today();
  const shift = { day: today, shiftId: '1', timingId: '1', status: 'Ontime' } as const;
  company.begin(next, { ...shift, in: { at: at(today, '08:00'), workplaceId: '1', placeId: '11' } });
  await person.startsAs(visitor);
  const slow = hold();
  service.answerOnce('sign_in', slow);
  await person.presses('sign in');
  await expect.poll(() => service.sent('signIn').length).toBe(1);
  await person.presses('menu');
  await person.presses('log out');
  await person.logsIn(next);
  await expect(person.control('sign out')).toBeEnabled();
  slow.release();
  await person.waits('00:02');
  await expect(person.dialog()).toHaveCount(0);
  expect(company.attendance).toHaveLength(2);
});
