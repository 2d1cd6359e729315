import type { Context } from './context';

export class RestAnswer {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {}
}

type RestCall = (context: Context, body: Record<string, unknown>) => RestAnswer;

const answer = (body: unknown, status = 200) => new RestAnswer(status, body);

/** The plain HTTP calls beside GraphQL, for signed-in users. */
const calls: Record<string, RestCall> = {
  'POST /api/remove_device_token': ({ company }, { device_token, user_id }) => {
    const isLeaving = ({ personId, deviceToken }: { personId: string; deviceToken: string }) =>
      personId === String(user_id) && deviceToken === device_token;
    company.sessions = company.sessions.filter((session) => !isLeaving(session));
    return answer({ status: 'success' });
  },
  'GET /api/time': ({ company }) => answer({ time: company.now() }),
  'GET /api/employees_names': ({ company }) => answer(company.people.map(({ id, name }) => ({ id, name }))),
};

export function callRest(name: string, context: Context, body: Record<string, unknown>): RestAnswer {
  const call = calls[name];
  if (!call) return answer({ message: 'Not Found' }, 404);
  if (!context.person) return answer({ errors: { message: 'Unauthenticated.' } }, 401);
  return call(context, body);
}
