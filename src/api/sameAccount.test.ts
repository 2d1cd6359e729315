import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { beforeEach, expect, test, vi } from 'vitest';
import { isQuestion, sendAsking } from './questions';
import { sendNew } from './sendNew';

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

test('what an account was about to send is not sent by the next one', async () => {
  const send = vi.fn(async () => ({ id: '1' }));
  const list = async () => {
    session.token = 'second';
    return [];
  };
  await expect(sendNew({}, { list, isSent: () => true, send })).rejects.toThrow();
  expect(send).not.toHaveBeenCalled();
});
