import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { beforeEach, expect, test, vi } from 'vitest';
import { isQuestion, sendAsking } from './questions';
import { sendChange } from './sendChange';
import { sendNew } from './sendNew';
import { sendOnce } from './sendOnce';

const session = vi.hoisted(() => ({ token: 'first' }));
vi.mock('@/foundation/session', () => ({ readToken: () => session.token, readProfile: () => undefined }));

beforeEach(() => {
  session.token = 'first';
});

const question = new CombinedGraphQLErrors({ errors: [{ message: 'swal' }] });

test('a question that comes after a logout is put to nobody', async () => {
  const ask = vi.fn(async () => true);
  const send = vi.fn(async () => {
    session.token = 'second';
    throw question;
  });
  await expect(sendAsking(send, [{ isAsked: isQuestion, ask, agreed: {} }])).rejects.toThrow();
  expect(ask).not.toHaveBeenCalled();
});

test('nobody says yes for the account before', async () => {
  const send = vi.fn(() => Promise.reject(question));
  const ask = async () => {
    session.token = 'second';
    return true;
  };
  await expect(sendAsking(send, [{ isAsked: isQuestion, ask, agreed: {} }])).rejects.toThrow();
  expect(send).toHaveBeenCalledOnce();
});

const sending = vi.fn(async () => ({ id: '1' }));

/** Each is about to look; somebody else is logged in before the answer comes. */
test.each([
  ['new', (look: () => Promise<[]>) => sendNew({}, { list: look, isSent: () => true, send: sending })],
  [
    'changed',
    (look: () => Promise<[]>) =>
      sendChange({ shown: [] }, { lookUp: look, isDone: () => false, send: sending }),
  ],
  [
    'in doubt',
    (look: () => Promise<[]>) =>
      sendOnce({ isOpen: true }, { isDone: async () => (await look()).length > 0, send: sending }),
  ],
])('what is %s is not sent by the next account', async (_, begin) => {
  const look = async (): Promise<[]> => {
    session.token = 'second';
    return [];
  };
  sending.mockClear();
  await expect(begin(look)).rejects.toThrow();
  expect(sending).not.toHaveBeenCalled();
});
