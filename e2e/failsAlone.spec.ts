/*
 * Feeds the application answers of an unexpected shape and checks that the damage stays within one
 * screen or dialog. Each prepared answer is given once, so another try reaches the service's real
 * data, which addRequest has put there beforehand.
 */
import { addRequest } from '../service/requests/request';
import { expect, send, test } from './fixtures';
import { eman, farid, playAmongRequesters } from './requesters';

playAmongRequesters();

const DAY = '2025-03-10';

const leave = { personId: eman.id, typeId: '1', from: DAY, to: DAY, status: 'Pending' } as const;

/**
 * The type is unknown so that a test can pass a shape that the application doesn't expect.
 */
const oneRequest = (requestType: unknown) =>
  send({ data: { requests: { data: [{ id: '1', requestType, employee: null }], pagination: null } } });

test('a screen that an answer breaks fails alone', { tag: '@ios' }, async ({ person, service }) => {
  addRequest(service.company, leave);
  // The name is a number where text belongs, which breaks the screen.
  service.answerOnce('requests', oneRequest({ id: '1', name: 7 }));
  await person.startsAs(eman);
  await person.presses('my requests');
  await person.sees('something went wrong');

  await person.presses('dashboard');
  await person.isOn('dashboard');

  // Coming back doesn't repair the screen by itself; it takes another try. From and to are the
  // same date, hence 1 day.
  await person.presses('my requests');
  await person.presses('please try again');
  await person.sees('10 Mar 2025 ( 1 day )');
});

test('a dialog that an answer breaks fails alone', { tag: '@ios' }, async ({ person, service }) => {
  const written = { id: '1', personId: eman.id, text: 'At the sea', fileIds: [], at: `${DAY} 08:00:00` };
  addRequest(service.company, { ...leave, comments: [written] });
  // The stored comment has its author, but this answer gives null for the user.
  const comment = { id: '1', user: null, comment: { text: 'At the sea' }, attachments: [] };
  service.answerOnce('get_request', send({ data: { get_request: { id: '1', comments: [comment] } } }));
  await person.startsAs(eman);
  await person.presses('my requests');
  await person.presses('comments: 1');
  await person.sees('something went wrong', person.dialog());
  await person.presses('please try again', person.dialog());
  await person.sees('At the sea', person.dialog());
  await person.presses('close');
  await person.sees('10 Mar 2025 ( 1 day )');
});

test('a flexible day can come under another name', async ({ person, service }) => {
  const day = {
    __typename: 'FLEX_SHIFT',
    id: '8',
    FlexScheduleDetail: { WorkDayTemplate: { name: 'Harvest' } },
  };
  // Both days share the id 8, so only the type shows which of them was sent.
  const other = { ...day, __typename: 'TIDAL_SHIFT' };
  service.answerOnce(
    'employee',
    send({ data: { employee: { applicableWorkTimings: { default: [day, other], exceptions: [] } } } }),
  );
  await person.startsAs(farid);
  await person.presses('my requests');
  await person.presses('new request');
  await person.chooses('request type', 'Normal Leaves');
  await person.picks('leave hours', '04:30');
  await person.presses('submit');
  // Polled because the request leaves some time after the press. The array must match in length,
  // so exactly one is sent, while further fields are ignored.
  await expect
    .poll(() => service.sent('leaveRequestMutation'))
    .toMatchObject([
      { flexAnnualFullDayRequestInput: { clockable: { clockableId: '8', clockableType: 'FLEX_SHIFT' } } },
    ]);
});
