import { expect, test } from 'vitest';
import { type Flow, type FlowContext, type Outcome, runFlow } from './flow';

type Context = FlowContext<Record<string, never>>;
type Answers = Record<string, Partial<Context> | undefined>;

const attempt = {
  ask: async () => undefined,
  canPhotograph: () => true,
  restart: () => {},
  handleShowMessage: () => {},
  isAbandoned: () => false,
};

/** A flow with the questions of a sign-in that notes what it does; what isn't answered otherwise is agreed to. */
function notingFlow(answers: Answers = {}, sendings: (Partial<Context> | Error | undefined)[] = []) {
  const done: string[] = [];
  const take = (name: string) => async () => {
    done.push(name);
    return name in answers ? answers[name] : {};
  };
  const flow: Flow<Context> = {
    steps: [
      { while: 'hasRequests', take: take('requests') },
      { while: 'hasRemoteRequest', take: take('remote') },
      { while: 'withWorkplace', take: take('place') },
      { until: 'hasLocation', take: take('position') },
      { until: 'skipFace', take: take('face') },
    ],
    async send() {
      done.push('send');
      const answer = sendings.shift();
      if (answer instanceof Error) throw answer;
      return answer;
    },
    refused: () => ({ hasRequests: true }),
  };
  return { flow, done };
}

const everything = { hasRequests: true, hasRemoteRequest: true, withWorkplace: true };
const nothing = { hasLocation: true, skipFace: true };
const variables = {};

test.each<{ name: string; start: Partial<Context>; answers?: Answers; order: string; outcome: Outcome }>([
  {
    name: 'asks in order',
    start: everything,
    order: 'requests remote place position face send',
    outcome: 'recorded',
  },
  { name: 'sends at once', start: nothing, order: 'send', outcome: 'recorded' },
  {
    name: 'lets an answer settle a later question',
    start: everything,
    answers: { remote: { skipFace: true } },
    order: 'requests remote place position send',
    outcome: 'recorded',
  },
  {
    name: 'ends where the user gives up',
    start: everything,
    answers: { place: undefined },
    order: 'requests remote place',
    outcome: 'left open',
  },
])('$name', async ({ start, answers, order, outcome }) => {
  const { flow, done } = notingFlow(answers);
  expect(await runFlow(flow, { variables, ...start }, attempt)).toBe(outcome);
  expect(done.join(' ')).toBe(order);
});

test('settles what the service asks, then sends again without repeating the rest', async () => {
  const { flow, done } = notingFlow({}, [{ withWorkplace: true }, new Error('swal')]);
  expect(await runFlow(flow, { variables }, attempt)).toBe('recorded');
  expect(done.join(' ')).toBe('position face send place send requests send');
});

test('sends nothing once another account is signed in', async () => {
  const { flow, done } = notingFlow();
  const isAbandoned = () => done.includes('position');
  expect(await runFlow(flow, { variables, skipFace: true }, { ...attempt, isAbandoned })).toBe('left open');
  expect(done.join(' ')).toBe('position');
});
