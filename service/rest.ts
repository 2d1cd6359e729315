/*
 * Answers a small set of HTTP calls outside GraphQL, looked up by method and path in one table.
 * callRest finds the handler, makes sure that somebody is signed in and passes context and body
 * on; the handler reads or changes the company and wraps its result in a RestAnswer.
 */
import { dismissRemoteWork } from './attendance/shifts';
import type { Person } from './company';
import type { Context } from './context';

export class RestAnswer {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {}
}

interface SignedIn extends Context {
  person: Person;
}

type RestCall = (context: SignedIn, body: Record<string, unknown>) => RestAnswer;

const answer = (body: unknown, status = 200) => new RestAnswer(status, body);

/** The plain HTTP calls beside GraphQL, for signed-in users. */
const calls: Record<string, RestCall> = {
  'POST /api/remove_device_token': ({ company }, { device_token, user_id }) => {
    const isLeaving = ({ personId, deviceToken }: { personId: string; deviceToken: string }) =>
      personId === String(user_id) && deviceToken === device_token;
    company.sessions = company.sessions.filter((session) => !isLeaving(session));
    return answer({ status: 'success' });
  },
  'POST /api/sign_in_out/dismiss_work_from_home': ({ company, person }) => {
    dismissRemoteWork(company, person);
    return answer({ status: 'success' });
  },
  'GET /api/time': ({ company }) => answer({ time: company.now() }),
  'GET /api/employees_names': ({ company }) => answer(company.people.map(({ id, name }) => ({ id, name }))),
};

export function callRest(name: string, context: Context, body: Record<string, unknown>): RestAnswer {
  const call = calls[name];
  // Comes before the sign-in check, so an unknown name gets 404 even when nobody is signed in.
  if (!call) return answer({ message: 'Not Found' }, 404);
  const { person } = context;
  if (!person) return answer({ errors: { message: 'Unauthenticated.' } }, 401);
  // Putting the checked person back in makes the context a SignedIn, so handlers use person
  // without asking again.
  return call({ ...context, person }, body);
}
