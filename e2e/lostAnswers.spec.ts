import { addRequest } from '../service/requests/request';
import type { Service } from '../service/start';
import { breakConnection, expect, hold, test, type Visitor } from './fixtures';
import { eman, mai, playAmongRequesters } from './requesters';

// Shifts of others: what was recorded although its answer never came.

playAmongRequesters();

const shift = { timingId: '1', signIn: { setting: 'default_office_location', workplaceIds: [] } };

for (const title of ['change shift', 'additional shift']) {
  test(`one "${title}" stands, whatever becomes of the answers`, async ({ person, service }) => {
    service.company.person(mai.id)?.rights.push('CHANGE_SHIFT', 'VIEW_EMPLOYEES');
    await person.startsAs(mai);
    if (title === 'change shift') {
      await person.presses('quick actions');
      await person.presses('change shifts');
      await person.chooses('employee', eman.name);
      await person.picks('date', '2025-03-11');
    } else {
      await person.presses('employees');
      await person.presses('more actions', person.row(eman.name));
      await person.presses('Add Shift');
    }
    await person.isOn(title);
    await person.chooses('normal work timing', /^Late shift/);
    service.answerOnce('updateOrCreateAssignment', breakConnection('after'));
    service.answerOnce('Assignments', (proceed) => proceed());
    service.answerOnce('Assignments', breakConnection());
    await person.presses('save');
    await person.isTold('something went wrong');
    await person.isOn(title);
    await person.presses('save');
    await expect(person.part('heading', { name: title, exact: true })).toHaveCount(0);
    expect(service.company.assignments).toHaveLength(1);
  });
}

test('a correction that was lost is not taken for the shift it corrects', async ({ person, service }) => {
  service.company.person(mai.id)?.rights.push('CHANGE_SHIFT');
  await person.startsAs(mai);
  const plans = async (timing: RegExp) => {
    await person.presses('quick actions');
    await person.presses('change shifts');
    await person.chooses('employee', eman.name);
    await person.picks('date', '2025-03-11');
    await person.chooses('normal work timing', timing);
    await person.presses('save');
  };
  const slow = hold();
  service.answerOnce('updateOrCreateAssignment', slow);
  await plans(/^Late shift/);
  await expect.poll(() => service.sent('changeShift')).toHaveLength(1);
  service.answerOnce('updateOrCreateAssignment', async (...request) => {
    slow.release();
    await expect.poll(() => service.company.assignments).toHaveLength(1);
    return breakConnection()(...request);
  });
  await plans(/^Night shift/);
  await person.isTold('Your last entry was saved', /Eman Adel\s*Late shift/);
  await person.isTold('something went wrong');
  await person.isOn('change shift');
  await person.presses('save');
  await person.isAskedAgain('confirm');
  await expect
    .poll(() => service.company.assignments.map(({ input }) => input))
    .toMatchObject([{ normal_work_timing_id: '2' }, { normal_work_timing_id: '3' }]);
});

test('a field that was missing is no longer marked once it is filled in', async ({ person, service }) => {
  service.company.person(mai.id)?.rights.push('CHANGE_SHIFT');
  await person.startsAs(mai);
  await person.presses('quick actions');
  await person.presses('change shifts');
  await person.presses('save');
  await person.isTold('warning');
  await expect(person.text('This Field is required')).toHaveCount(3);
  await person.chooses('employee', eman.name);
  await expect(person.text('This Field is required')).toHaveCount(2);
});

/** Opens the wish for another shift that an employee has sent. */
async function reviewsWish(person: Visitor, service: Service) {
  const request = addRequest(service.company, {
    personId: eman.id,
    typeId: '20',
    from: '2025-03-10',
    to: '2025-03-10',
    status: 'Pending',
    shift,
  });
  await person.startsAs(mai);
  await person.presses('requests');
  await person.presses('approve');
  await person.isOn('change shift request');
  await expect(person.control(/^normal work timing: Day shift/)).toBeVisible();
  return request;
}

test('a wished shift that was changed meanwhile is shown anew', async ({ person, service }) => {
  const request = await reviewsWish(person, service);
  request.shift = { ...shift, timingId: '2' };
  await person.presses('accept');
  await person.isTold('something went wrong', /Eman Adel\s*Somebody else has changed it meanwhile/);
  await person.isOn('inbound requests');
  await person.presses('approve');
  await expect(person.control(/^normal work timing: Late shift/)).toBeVisible();
  await person.presses('accept');
  await person.isOn('inbound requests');
  expect(request.status).toBe('Accepted');
});

test('a shift that was saved behind another tab leaves an empty form', async ({ person, service }) => {
  service.company.person(mai.id)?.rights.push('CHANGE_SHIFT');
  await person.startsAs(mai);
  await person.presses('quick actions');
  await person.presses('change shifts');
  await person.chooses('employee', eman.name);
  await person.picks('date', '2025-03-11');
  await person.chooses('normal work timing', /^Late shift/);
  const answer = hold();
  service.answerOnce('updateOrCreateAssignment', answer);
  await person.presses('save');
  await person.presses('dashboard');
  await person.getsLate(answer);
  await expect.poll(() => service.company.assignments).toHaveLength(1);
  await person.goesBack();
  await person.isTold('Your last entry was saved');
  await expect(person.control(/^employee: select employee/)).toBeVisible();
});

for (const { decision, status, field } of [
  { decision: ['accept'], status: 'Accepted', field: 'accept_change_shift_request' },
  { decision: ['reject', 'confirm'], status: 'Rejected', field: 'reject_request' },
]) {
  test(`the request itself tells whether "${decision[0]}" on a wished shift counted`, async ({
    person,
    service,
  }) => {
    const request = await reviewsWish(person, service);

    service.answerOnce(field, breakConnection());
    for (const button of decision) await person.presses(button);
    await person.isTold('something went wrong');
    expect(request.status).toBe('Pending');
    service.answerOnce(field, breakConnection('after'));
    for (const button of decision) await person.presses(button);
    await person.isOn('inbound requests');
    expect(request.status).toBe(status);
  });
}
