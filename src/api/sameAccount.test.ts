/*
 * Checks that work begun in one session doesn't go on in another. The mocked `presentSession`
 * gives a number, which tests raise from 1 to 2 in the middle of an action as a logout or another
 * login would. The helpers compare the number taken at the start with the present one, and throw
 * or stay silent where they differ.
 */
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { beforeEach, expect, test, vi } from 'vitest';
import { isQuestion, sendAsking } from './questions';
import { unlessLoggedOut } from './sameAccount';
import { sendChange } from './sendChange';
import { sendNew } from './sendNew';
import { sendOnce } from './sendOnce';

const session = vi.hoisted(() => ({ number: 1 }));
vi.mock('@/foundation/session', () => ({
  presentSession: () => session.number,
  readProfile: () => undefined,
}));

beforeEach(() => {
  session.number = 1;
});

const question = new CombinedGraphQLErrors({ errors: [{ message: 'swal' }] });

test('a question that comes after a logout is put to nobody', async () => {
  const ask = vi.fn(async () => true);
  const send = vi.fn(async () => {
    // Changes while the request is under way, so the check before `ask` is the one that throws.
    session.number = 2;
    throw question;
  });
  await expect(sendAsking(send, [{ isAsked: isQuestion, ask, agreed: {} }])).rejects.toThrow();
  expect(ask).not.toHaveBeenCalled();
});

test('nobody says yes for the account before', async () => {
  const send = vi.fn(() => Promise.reject(question));
  const ask = async () => {
    session.number = 2;
    return true;
  };
  await expect(sendAsking(send, [{ isAsked: isQuestion, ask, agreed: {} }])).rejects.toThrow();
  // The yes did come, but the check after it throws before a second request.
  expect(send).toHaveBeenCalledOnce();
});

const sending = vi.fn(async () => ({ id: '1' }));

/** Each is about to look; somebody else is logged in before the answer comes. */
test.each([
  [
    'new',
    (look: () => Promise<[]>) =>
      sendNew(
        {},
        { list: async () => ({ data: await look() }), isSent: () => true, entered: 1, send: sending },
      ),
  ],
  [
    'changed',
    (look: () => Promise<[]>) =>
      sendChange({ shown: [] }, { of: ['list', 1], lookUp: look, isDone: () => false, send: sending }),
  ],
  [
    'in doubt',
    (look: () => Promise<[]>) =>
      sendOnce({ doubt: {} }, { isDone: async () => (await look()).length > 0, send: sending }),
  ],
])('what is %s is not sent by the next account', async (_, begin) => {
  // For `sendChange` the empty list is just what was shown, so only the account check keeps the
  // change from going out.
  const look = async (): Promise<[]> => {
    session.number = 2;
    return [];
  };
  sending.mockClear();
  await expect(begin(look)).rejects.toThrow();
  expect(sending).not.toHaveBeenCalled();
});

test.each([
  ['an answer', () => Promise.resolve('signed in')],
  ['a failure', () => Promise.reject(question)],
])('%s is heard by whoever asked, and by nobody after them', async (_, ask) => {
  const heard = vi.fn();
  await unlessLoggedOut(ask()).then(heard, heard);
  expect(heard).toHaveBeenCalledOnce();

  unlessLoggedOut(ask()).then(heard, heard);
  // Callbacks of a promise run later even if it is settled, so this still comes before the answer
  // is heard.
  session.number = 2;
  // Lets the waiting promise callbacks run first; a count still at 1 then means silence, not
  // haste.
  await new Promise((resolve) => setTimeout(resolve));
  expect(heard).toHaveBeenCalledOnce();
});
