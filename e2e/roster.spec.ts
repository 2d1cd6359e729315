import { expect, hold, test } from './fixtures';
import { desk, fillOffice } from './office';

test('the roster of an office is read, searched and signed in', { tag: '@ios' }, async ({
  person,
  service,
}) => {
  fillOffice(service);
  await person.startsAs(desk);
  await person.presses('roster');
  await person.sees('Nour 2');
  for (const name of ['Nour 30', 'Nour 40']) {
    await expect(async () => {
      await person.scrollsToEnd();
      await expect(person.row(name)).toBeVisible({ timeout: 500 });
    }).toPass();
  }
  expect(service.sent('roasterEmployees')).toMatchObject([{ first: 15 }, { page: 2 }, { page: 3 }]);

  await person.presses('search');
  const late = hold();
  service.answerOnce('roasterEmployees', late);
  await person.types('Search By Name', 's');
  await expect.poll(() => service.sent('roasterEmployees')).toHaveLength(4);
  await person.types('Search By Name', 'sa');
  await person.doesNotSee('Nour 2');
  late.release();
  expect(service.sent('roasterEmployees').slice(3)).toMatchObject([
    { page: 1, name: 's' },
    { page: 1, name: 'sa' },
  ]);

  const answer = hold();
  service.answerOnce('sign_in', answer);
  await person.presses('sign in short', person.row('Samir 6'));
  await person.takesPhoto();
  await person.isKeptWaitingBy('sign in short', person.row('Samir 6'));
  await expect(person.control('sign in short', person.row(/Samir 1\D/))).toBeDisabled();
  answer.release();
  await person.sees('sign out short', person.row('Samir 6'));
  await expect(person.control('sign in short', person.row(/Samir 1\D/))).toBeEnabled();
  expect(service.sent('signIn')).toMatchObject([{ userId: '106', face: expect.stringMatching(/./) }]);
  expect(service.sent('roasterEmployees').at(-1)).toEqual({ page: 1, name: 'sa', first: 8 });

  await person.presses('clear');
  await person.sees('Nour 2');
});
