import { addRequest, type FiledRequest } from '../service/requests/request';
import type { Service } from '../service/start';
import { breakConnection, data, expect, refuse, test, type Visitor } from './fixtures';
import { eman, farid, playAmongRequesters } from './requesters';

playAmongRequesters();

const files = (service: Service, from: string, details: Partial<FiledRequest> = {}) =>
  addRequest(service.company, { personId: '21', typeId: '1', from, to: from, status: 'Pending', ...details });

async function opensRequests(person: Visitor, owner = eman) {
  await person.startsAs(owner);
  await person.presses('my requests');
  await person.isOn('my requests');
}

/** Cancels a request, and says yes to the question. */
async function takesBack(person: Visitor, day: string) {
  await person.presses('cancel', person.row(day));
  await person.presses('confirm');
}

test('requests are listed by status, decided ones of a period', { tag: '@ios' }, async ({
  person,
  service,
}) => {
  files(service, '2025-05-10');
  files(service, '2025-03-11', { status: 'Accepted' });
  files(service, '2025-02-12', { status: 'Accepted' });
  await opensRequests(person);
  await person.sees(/10 May 2025/);
  await person.sees(eman.name, person.row('10 May'));
  await expect(person.control(/^Eman Adel/)).toHaveCount(0);
  await expect(person.control('filter')).toHaveCount(0);

  await person.presses('accepted');
  await person.sees(/^11 Mar 2025/);
  await person.doesNotSee(/10 May 2025/);
  await person.sees('01 Mar 2025 ~ 31 Mar 2025');
  await person.presses('filter');
  await person.picks('from', '2025-02-01');
  await person.presses('apply');
  await person.sees(/12 Feb 2025/);
  await person.sees('01 Feb 2025 ~ 31 Mar 2025');
  await person.presses('rejected');
  await person.sees('no requests');
  await person.sees('01 Feb 2025 ~ 31 Mar 2025');
  await person.presses('pending');
  await person.sees(/10 May 2025/);
  await person.doesNotSee(/ ~ /);
  expect(service.sent('fetchRequests')).toEqual([
    { page: 1, input: { status: 2 } },
    { page: 1, input: { status: 1, dateRange: { from: '2025-03-01', to: '2025-03-31' } } },
    { page: 1, input: { status: 1, dateRange: { from: '2025-02-01', to: '2025-03-31' } } },
    { page: 1, input: { status: 0, dateRange: { from: '2025-02-01', to: '2025-03-31' } } },
    { page: 1, input: { status: 2 } },
  ]);
});

test('days are counted by the calendar, also where the clocks go forward', async ({ person, service }) => {
  files(service, '2027-04-30', { to: '2027-05-02' });
  await opensRequests(person);
  await person.sees('30 Apr 2027 ~ 02 May 2027 ( 3 days )');
});

test('a leave of one day is taken back after one question, also when the answer is lost', async ({
  person,
  service,
}) => {
  for (const day of ['2025-03-10', '2025-03-11', '2025-03-12']) files(service, day);
  await opensRequests(person);
  service.answerOnce(
    'cancel_request',
    data({ __typename: 'PaidPayrollException', message: 'March is paid' }),
  );
  await person.presses('cancel', person.row('10 Mar'));
  await person.sees('Eman Adel · Normal Leaves · 10 Mar 2025', person.dialog('Are you sure?'));
  await person.presses('cancel', person.dialog());
  await expect(person.control('cancel', person.row('10 Mar'))).toBeEnabled();
  expect(service.sent('cancelRequest')).toEqual([]);

  await takesBack(person, '10 Mar');
  await person.isTold('Error', 'March is paid');
  await expect(person.row('10 Mar')).toBeVisible();

  await person.control('cancel', person.row('10 Mar')).dblclick();
  await person.control('confirm').dblclick();
  await expect(person.row('10 Mar')).toHaveCount(0);
  service.answerOnce('cancel_request', breakConnection('after'));
  await takesBack(person, '11 Mar');
  await expect(person.row('11 Mar')).toHaveCount(0);
  await expect(person.alert()).toHaveCount(0);
  expect(service.sent('cancelRequest').map(({ id }) => id)).toEqual(['1', '1', '2']);

  service.answerOnce('get_request', (proceed) => proceed());
  service.answerOnce('cancel_request', breakConnection('after'));
  service.answerOnce('get_request', breakConnection());
  service.answerOnce('requests', refuse('Not now'));
  await takesBack(person, '12 Mar');
  await person.isTold('something went wrong', 'internet connection');
  await person.isTold('something went wrong', 'Not now');
  await takesBack(person, '12 Mar');
  await person.sees('no requests');
  await expect(person.alert()).toHaveCount(0);
});

test('a longer leave is ended within its days, and what is left is told', async ({ person, service }) => {
  files(service, '2025-03-10', { to: '2025-03-14' });
  await opensRequests(person);
  await person.presses('cancel', person.row('10 Mar'));
  await person.picks('end date', '2025-03-20');
  await person.presses('submit');
  await person.isTold('Error', 'End date must fall within the start and end of request period');
  await person.picks('end date', '2025-03-12');
  await person.control('submit').dblclick();
  await person.isTold('what is left of the request', /10 Mar 2025 ~ 12 Mar 2025 \( 3 days \)\s*pending/);
  await expect(person.dialog()).toHaveCount(0);
  expect(service.sent('cancelRequest')).toEqual([{ id: '1', end_date: '2025-03-12' }]);
});

for (const { owner, isFlexible, record, field } of [
  { owner: eman, isFlexible: false, record: 'get_request', field: 'cancel_request' },
  { owner: farid, isFlexible: true, record: 'flex_request', field: 'cancel_flex_request' },
]) {
  test(`${owner.name} shortens a leave once, whatever becomes of the answers`, async ({
    person,
    service,
  }) => {
    files(service, '2025-03-10', { personId: owner.id, isFlexible, to: '2025-03-14' });
    await opensRequests(person, owner);
    await person.presses('cancel');
    await person.picks('end date', '2025-03-12');
    service.answerOnce(record, (proceed) => proceed());
    service.answerOnce(field, breakConnection('after'));
    service.answerOnce(record, breakConnection());
    await person.presses('submit');
    await person.isTold('something went wrong');
    await person.presses('submit');
    await expect(person.dialog()).toHaveCount(0);
    await person.sees(/10 Mar 2025 ~ 12 Mar 2025/);
    expect(service.company.requests).toMatchObject([{ to: '2025-03-12' }]);
  });
}

test('what others have made of a request meanwhile is not taken back unseen', async ({ person, service }) => {
  const changed = 'Somebody else has changed it meanwhile';
  const day = files(service, '2025-03-05');
  const leave = files(service, '2025-03-10', { to: '2025-03-14' });
  await opensRequests(person);
  await person.presses('cancel', person.row('10 Mar'));
  await person.picks('end date', '2025-03-12');
  leave.to = '2025-03-13';
  await person.presses('submit');
  await person.isTold('something went wrong', changed);
  await expect(person.dialog()).toHaveCount(0);
  await person.sees(/10 Mar 2025 ~ 13 Mar 2025/);

  day.status = 'Accepted';
  await takesBack(person, '05 Mar');
  await person.isTold('Error', changed);
  await expect(person.row('05 Mar')).toHaveCount(0);
  expect(service.company.requests).toEqual([day, leave]);
  expect(service.sent('cancelRequest')).toEqual([]);
});

test('a comment is written to a request without any, and not again after a lost answer', async ({
  person,
  service,
}) => {
  files(service, '2025-03-10');
  await opensRequests(person);
  await person.presses('comments', person.row('10 Mar'));
  await person.sees('no comments');
  expect(service.sent('gqlFetchRequestCommentsData')).toEqual([]);
  await person.types('Write your comment here', 'Back on Monday');
  service.answerOnce('upsert_comment', breakConnection('after'));
  await person.presses('send');
  await person.sees('Back on Monday');
  await expect(person.field('Write your comment here')).toHaveValue('');
  expect(service.company.requests).toMatchObject([{ comments: [{ text: 'Back on Monday' }] }]);
  await person.presses('close');
  await expect(person.control('comments: 1', person.row('10 Mar'))).toBeVisible();
});

test('the screen comes by itself with a connection that was lost', async ({ person }) => {
  await person.startsAs(eman);
  await person.sees('Day shift');
  await person.losesConnection();
  await person.presses('my requests');
  await person.sees('please try again');
  await person.regainsConnection();
  await person.sees('no requests');
});
