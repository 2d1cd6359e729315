import { addRequest } from '../service/requests/request';
import { expect, hold, refuse, test, user7 } from './fixtures';
import { eman, farid, mai } from './requesters';

// What floats above the screens, on phones in windows of their own.

test('one reason after the other can be read', { tag: '@ios' }, async ({ person, service }) => {
  const first = hold(refuse('broken', 'No company'));
  const second = hold(refuse('validation', 'Not allowed'));
  await person.startsAs(user7);
  service.answerOnce('canAddNewEmployee', first);
  service.answerOnce('logoutFromAllDevices', second);
  await person.presses('menu');
  await person.presses('accounts');
  await person.presses('logout other devices');
  first.release();
  await expect(person.alert()).toContainText('No company');
  second.release();
  await person.waits('00:01');
  await person.presses('OK', person.alert());
  await person.isTold('error', 'Not allowed');
});

test('a select opened from within a list scrolls by itself', { tag: '@ios' }, async ({ person, service }) => {
  service.company.people = structuredClone([eman, farid, mai]);
  addRequest(service.company, {
    personId: eman.id,
    typeId: '1',
    from: '2024-03-21',
    to: '2024-03-21',
    status: 'Pending',
  });
  await person.startsAs(mai);
  await person.presses('requests');
  await person.presses(/^Eman Adel/);
  await person.presses('requests', person.part('tablist').first());
  await person.presses('filter');
  await person.presses(/^status:/);
  await expect(person.dialog('status')).toBeVisible();
  await person.scrollsToEnd();
  await person.presses('accepted');
});
