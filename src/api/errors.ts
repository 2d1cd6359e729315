import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { localizeFns } from '../foundation/localize';

/*
 * An answer has three roads: data, a refusal inside the data, and an error. An error can also be a question of the service,
 * which is answered by sending the same again with one value changed.
 */

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

const textOf = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

/** The service's first error; nothing for a failure without an answer. */
const firstOf = (error: unknown) => (CombinedGraphQLErrors.is(error) ? error.errors[0] : undefined);

/** The reason that the service itself gave; empty when it gave none or was never reached. */
export const serverReasonOf = (error: unknown) => textOf(firstOf(error)?.extensions?.reason) ?? '';

/** The text for the user: the service's reason, else the message. */
export function reasonOf(error: unknown) {
  return serverReasonOf(error) || (firstOf(error)?.message ?? (error instanceof Error ? error.message : ''));
}

/** The first message of each refused value, under the service's name for it, such as "input.reason". */
export function validationOf(error: unknown): Record<string, string> {
  const validation = firstOf(error)?.extensions?.validation;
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
  const validation = firstOf(error)?.extensions?.validation;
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

const parametersOf = (error: unknown) => {
  const parameters = firstOf(error)?.extensions?.parameters;
  return isRecord(parameters) ? parameters : {};
};

/** The service asks whether to do it all the same; `reasonOf` gives its question. */
export const isQuestion = (error: unknown) => firstOf(error)?.message === 'swal';

/** A sign-out before the working hours are complete. */
export const isEarlySignOutQuestion = (error: unknown) => parametersOf(error).workhoursExceed === false;

/** Overtime above a limit. */
export const isOvertimeQuestion = (error: unknown) => Boolean(parametersOf(error).force_confirm);

/** An e-mail address that another employee has. */
export const isEmailQuestion = (error: unknown) =>
  Object.keys(validationOf(error)).some((name) => name.endsWith('force_email'));

export interface ServerQuestion<Values> {
  /** Recognises the question, such as `isQuestion`. */
  isAsked: (error: unknown) => boolean;
  /** Puts it to the user. */
  ask: (reason: string) => Promise<boolean>;
  /** What the request carries after a yes. */
  agreed: Partial<Values>;
}

/**
 * Sends; where the service asks first, asks the user and sends the same again with what was agreed. Answers nothing when the
 * user declines.
 */
export async function sendAsking<Values extends object, Answer>(
  send: (agreed: Partial<Values>) => Promise<Answer>,
  questions: ServerQuestion<Values>[],
): Promise<Answer | undefined> {
  let agreed: Partial<Values> = {};
  for (;;) {
    try {
      return await send(agreed);
    } catch (error) {
      const question = questions.find(({ isAsked }) => isAsked(error));
      if (!question) throw error;
      if (!(await question.ask(reasonOf(error)))) return undefined;
      agreed = { ...agreed, ...question.agreed };
    }
  }
}
