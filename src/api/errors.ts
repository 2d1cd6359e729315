import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { localizeFns } from '../foundation/localize';

// An answer has three roads: data, a refusal inside the data, and an error.

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

const textOf = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

/** The service's first error; nothing for a failure without an answer. */
export const firstErrorOf = (error: unknown) =>
  CombinedGraphQLErrors.is(error) ? error.errors[0] : undefined;

/** The reason that the service itself gave; empty when it gave none or was never reached. */
export const serverReasonOf = (error: unknown) => textOf(firstErrorOf(error)?.extensions?.reason) ?? '';

/** The text for the user: the service's reason, else the message. */
export function reasonOf(error: unknown) {
  return (
    serverReasonOf(error) || (firstErrorOf(error)?.message ?? (error instanceof Error ? error.message : ''))
  );
}

/** The first message of each refused value, under the service's name for it, such as "input.reason". */
export function validationOf(error: unknown): Record<string, string> {
  const validation = firstErrorOf(error)?.extensions?.validation;
  if (!isRecord(validation)) return {};

  return Object.fromEntries(
    Object.entries(validation).flatMap(([name, told]) => {
      const message = textOf(Array.isArray(told) ? told[0] : told);
      return message ? [[name, message]] : [];
    }),
  );
}

/** Every message about a refused value, joined by commas; without any the reason. */
export function allReasonsOf(error: unknown) {
  const validation = firstErrorOf(error)?.extensions?.validation;
  const messages = isRecord(validation) ? Object.values(validation).flat() : [];
  return messages.flatMap((message) => textOf(message) ?? []).join(',') || reasonOf(error);
}

/**
 * Why the service refused, when the answer to a mutation says so: an exception in place of the record, a status other than
 * "success", or no answer at all. Nothing when the answer is a success.
 */
export function refusalOf(member: object | null | undefined): string | undefined {
  const { message, status }: { message?: unknown; status?: unknown } = member ?? { message: null };
  if (message === undefined || status === 'success') return undefined;
  return textOf(message) ?? localizeFns('Something went wrong');
}
