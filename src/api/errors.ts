import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors';
import { localizeFns } from '@/foundation/localize';
import { withinTime } from '@/platform/withinTime';

// An answer has three roads: data, a refusal inside the data, and an error.

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

const textOf = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

/** The service's first error; nothing for a failure without an answer. */
export const firstErrorOf = (error: unknown) =>
  CombinedGraphQLErrors.is(error) ? error.errors[0] : undefined;

/** The reason that the service itself gave; empty when it gave none or was never reached. */
export const serverReasonOf = (error: unknown) => textOf(firstErrorOf(error)?.extensions?.reason) ?? '';

/** What the service says about each refused value, under its own name for it, such as "input.reason". */
export function refusedValues(error: unknown): [name: string, messages: string[]][] {
  const validation = firstErrorOf(error)?.extensions?.validation;
  if (!isRecord(validation)) return [];

  return Object.entries(validation).flatMap(([name, told]) => {
    const messages = [told].flat().flatMap((message) => textOf(message) ?? []);
    return messages.length > 0 ? [[name, messages]] : [];
  });
}

/** The first message of each refused value. */
export const validationOf = (error: unknown): Record<string, string> =>
  Object.fromEntries(refusedValues(error).map(([name, [first = '']]) => [name, first]));

const joinedMessages = (error: unknown) =>
  refusedValues(error)
    .flatMap(([, messages]) => messages)
    .join(',');

/** The text for the user: the service's reason, else the message, which for refused values may be nothing but this word. */
export function reasonOf(error: unknown) {
  const message = firstErrorOf(error)?.message ?? (error instanceof Error ? error.message : '');
  return serverReasonOf(error) || (message === 'validation' && joinedMessages(error)) || message;
}

/** Every message about a refused value, joined by commas; without any the reason. */
export const allReasonsOf = (error: unknown) => joinedMessages(error) || reasonOf(error);

/** The members of an answer that refuse: the service names them so. */
type Exception = { __typename?: `${string}Exception` };

const SUCCESS = 'success';

const statusOf = (answer: object) =>
  'status' in answer && typeof answer.status === 'string' ? answer.status.toLowerCase() : undefined;

const messageIn = (answer: object) => ('message' in answer ? textOf(answer.message) : undefined);

function isException(answer: object, handled: readonly string[]) {
  if ('__typename' in answer) {
    const name = String(answer.__typename);
    return name.endsWith('Exception') && !handled.includes(name);
  }
  // Some documents don't ask for the type: a refusal then has a message, beside a status only where that says so.
  return 'status' in answer && 'message' in answer
    ? statusOf(answer) === 'fail'
    : messageIn(answer) !== undefined;
}

const refusal = (answer: object, options?: ErrorOptions) =>
  new Error(messageIn(answer) ?? localizeFns('Something went wrong'), options);

/** An answer that tells neither leaves open what the service did, as a lost one does. */
const unclear = (answer: object) => refusal(answer, { cause: 'The answer leaves it open' });

/**
 * What a change was answered with, unless that is a refusal, which is thrown with its reason. Everything else is a success, also what
 * the document doesn't name: that comes without any fields. An exception that the caller has an answer to is `handled` there.
 */
export function recordOf<Answer extends object, Handled extends string = never>(
  answer: Answer | null | undefined,
  ...handled: Handled[]
): Partial<Exclude<Answer, Exception>> | Extract<Answer, { __typename: Handled }> {
  if (answer && isException(answer, handled)) throw refusal(answer);
  return (answer ?? {}) as Partial<Exclude<Answer, Exception>>;
}

/** A record that was made or saved: it has an id. Without one nobody knows what became of it. */
export function savedOf<Answer extends object>(answer: Answer | null | undefined) {
  const record = recordOf(answer);
  const id = 'id' in record ? record.id : undefined;
  if (typeof id !== 'string' && typeof id !== 'number') throw unclear({});
  return { ...record, id: String(id) };
}

/**
 * The answer of a change that is done only where its status says "success". Every other one is thrown with its reason, and no status
 * leaves it open.
 */
export function successOf<Answer extends { status: string | null }>(
  answer: Answer | null | undefined,
): Answer {
  if (answer && statusOf(answer) === SUCCESS) return answer;
  const told = answer ?? {};
  throw statusOf(told) === undefined ? unclear(told) : refusal(told);
}

/** The record of a change that is done only where the answer is of one of these types. */
export function namedRecordOf<Answer extends { __typename?: string }, Name extends string>(
  answer: Answer | null | undefined,
  ...names: [Name, ...Name[]]
): Extract<Answer, { __typename?: Name }> {
  const isNamed = (one: Answer): one is Extract<Answer, { __typename?: Name }> =>
    names.some((name) => name === one.__typename);
  if (answer && isNamed(answer)) return answer;
  throw refusal(answer ?? {});
}

/**
 * Whether a failure leaves open what the service did: it was never reached, or its answer never arrived. Its own errors and
 * refusals are answers.
 */
export const isLost = (error: unknown) =>
  error instanceof Error && error.cause !== undefined && !CombinedGraphQLErrors.is(error);

/** The service was reached, and answered by a fault of its own. */
const isFault = (error: unknown) => error instanceof Error && ServerError.is(error.cause);

/** So long a change waits for a look at what the service has, in milliseconds. */
export const PATIENCE = 10_000;

/**
 * What a look at the service tells; nothing where that refuses it, can't answer or takes too long. One without a connection is thrown
 * on.
 */
export const unlessRefused = <Told>(look: () => Promise<Told>) =>
  withinTime(look(), PATIENCE, 'Nobody waits for a look').catch((error): undefined => {
    if (isLost(error) && !isFault(error)) throw error;
  });

/** The same after a lost answer, where the lost connection is told already. */
export const ifTold = <Told>(look: () => Promise<Told>) => unlessRefused(look).catch(() => undefined);

/** Whether the service said no inside its answer. */
export const isRefusal = (error: unknown) => !CombinedGraphQLErrors.is(error) && !isLost(error);
