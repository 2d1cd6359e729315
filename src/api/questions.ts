import { firstErrorOf, isRecord, reasonOf, validationOf } from './errors';
import { accountCheck } from './sameAccount';

// An error can be a question of the service, which is answered by sending the same again with one value changed.

const parametersOf = (error: unknown) => {
  const parameters = firstErrorOf(error)?.extensions?.parameters;
  return isRecord(parameters) ? parameters : {};
};

/** The service asks whether to do it all the same; `reasonOf` gives its question. */
export const isQuestion = (error: unknown) => firstErrorOf(error)?.message === 'swal';

/** A sign-out before the working hours are complete. */
export const isEarlySignOutQuestion = (error: unknown) => parametersOf(error).workhoursExceed === false;

/** Overtime above a limit. */
export const isOvertimeQuestion = (error: unknown) => Boolean(parametersOf(error).force_confirm);

/** An e-mail address that another employee has. */
export const isEmailQuestion = (error: unknown) =>
  Object.keys(validationOf(error)).some((name) => name.endsWith('force_email'));

interface ServerQuestion<Values> {
  /** Recognises the question, such as `isQuestion`. */
  isAsked: (error: unknown) => boolean;
  /** Puts it to the user. */
  ask: (reason: string) => Promise<boolean>;
  /** What the request carries after a yes. */
  agreed: Partial<Values>;
}

/**
 * Sends; where the service asks first, asks the user and sends the same again with what was agreed. Answers nothing when the
 * user declines. Nobody is asked, and nothing sent again, once another account is in use.
 */
export async function sendAsking<Values extends object, Answer>(
  send: (agreed: Partial<Values>) => Promise<Answer>,
  questions: ServerQuestion<Values>[],
): Promise<Answer | undefined> {
  const checkAccount = accountCheck();
  let agreed: Partial<Values> = {};
  for (;;) {
    try {
      return await send(agreed);
    } catch (error) {
      const question = questions.find(({ isAsked }) => isAsked(error));
      if (!question) throw error;
      checkAccount();
      if (!(await question.ask(reasonOf(error)))) return undefined;
      checkAccount();
      agreed = { ...agreed, ...question.agreed };
    }
  }
}
