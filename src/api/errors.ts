import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { localizeFns } from '@/foundation/localize';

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
export function messagesOf(error: unknown): [name: string, messages: string[]][] {
  const validation = firstErrorOf(error)?.extensions?.validation;
  if (!isRecord(validation)) return [];

  return Object.entries(validation).flatMap(([name, told]) => {
    const messages = [told].flat().flatMap((message) => textOf(message) ?? []);
    return messages.length > 0 ? [[name, messages]] : [];
  });
}

/** The first message of each refused value. */
export const validationOf = (error: unknown): Record<string, string> =>
  Object.fromEntries(messagesOf(error).map(([name, [first = '']]) => [name, first]));

const joinedMessages = (error: unknown) =>
  messagesOf(error)
    .flatMap(([, messages]) => messages)
    .join(',');

/** The text for the user: the service's reason, else the message, which for refused values may be nothing but this word. */
export function reasonOf(error: unknown) {
  const message = firstErrorOf(error)?.message ?? (error instanceof Error ? error.message : '');
  return serverReasonOf(error) || (message === 'validation' && joinedMessages(error)) || message;
}

/** Every message about a refused value, joined by commas; without any the reason. */
export const allReasonsOf = (error: unknown) => joinedMessages(error) || reasonOf(error);

type TypeName<Answer> = Answer extends { __typename?: infer Name } ? NonNullable<Name> : never;

function isSuccess(answer: object, typeNames: string[]) {
  if ('__typename' in answer) return typeNames.some((name) => name === answer.__typename);
  // Some documents don't ask for the type: a refusal then has a message, or nothing at all.
  if ('message' in answer) return 'status' in answer && answer.status === 'success';
  return Object.keys(answer).length > 0;
}

/**
 * The record that a change was answered with, or the status that says "success". Every other answer is a refusal, with or
 * without a message, and is thrown with its reason. Where the service answers with one of several types, `typeNames` are
 * those of a success.
 */
export function recordOf<Answer extends object>(
  answer: Answer | null | undefined,
  ...typeNames: '__typename' extends keyof Answer ? [never] : []
): Answer;
export function recordOf<Answer extends { __typename?: string }, Name extends TypeName<Answer>>(
  answer: Answer | null | undefined,
  ...typeNames: [Name, ...Name[]]
): Extract<Answer, { __typename?: Name }>;
export function recordOf(answer: object | null | undefined, ...typeNames: string[]) {
  if (answer && isSuccess(answer, typeNames)) return answer;
  const message = answer && 'message' in answer ? textOf(answer.message) : undefined;
  throw new Error(message ?? localizeFns('Something went wrong'));
}

/**
 * Whether a failure leaves open what the service did: it was never reached, or its answer never arrived. Its own errors and
 * refusals are answers.
 */
export const isLost = (error: unknown) =>
  error instanceof Error && error.cause !== undefined && !CombinedGraphQLErrors.is(error);

/** What the service tells, or nothing where it refuses to. A lost answer is thrown on. */
export const unlessRefused = <Told>(ask: () => Promise<Told>) =>
  ask().catch((error): undefined => {
    if (isLost(error)) throw error;
  });

/** Whether the service said no inside its answer. */
export const isRefusal = (error: unknown) => !CombinedGraphQLErrors.is(error) && !isLost(error);
