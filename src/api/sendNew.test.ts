import { beforeEach, expect, test, vi } from 'vitest';
import { type Attempts, sendNew } from './sendNew';
import { MayBeSaved } from './sendOnce';

const lost = () => new Error('Failed to fetch', { cause: 'offline' });
const refused = () => new Error('You do not have the right to do this');

const LOST = 'Failed to fetch';
const SAVED = 'Your first entry was saved after all. Look at it before you save again.';
const ASKED = 'It may have been saved already. Save it again?';

/** The first page of a list, by the ids and the amounts on it. */
const page = (amounts: Record<string, number>, hasMorePages: boolean | null = false) => ({
  data: Object.entries(amounts).map(([id, amount]) => ({ id, amount })),
  pagination: { hasMorePages },
});

type Look = ReturnType<typeof page> | Error | 'slow';

interface Press {
  /** In another form: the one before was given up. */
  anew?: boolean;
  /** In the form of the page before. */
  cameBack?: boolean;
  enters?: number;
  /** What the list doesn't tell. */
  photo?: string;
  /** What the list shows as somebody presses, and after a lost answer. */
  before?: Look;
  after?: Look;
  /** Whatever the service answers; without it nothing may be sent. */
  sent?: string | Error | Promise<never>;
  /** The answer, the row that was found, or what the user reads. */
  gets: string | { id: string };
}

/** What the list shows at present, whoever looks. */
let shown: Look;

async function press(
  attempts: Attempts,
  { anew, cameBack, enters = 100, photo, before = page({}), after = page({}), sent }: Press,
) {
  if (anew) attempts.form = `after ${attempts.form}`;
  if (cameBack) attempts.form = 'of the page before';
  shown = before;
  const outcome = await sendNew(attempts, {
    async list() {
      if (shown instanceof Error) throw shown;
      if (shown === 'slow') return new Promise<never>(() => {});
      return shown;
    },
    isSent: ({ amount }) => amount === enters,
    entered: [enters, photo],
    async send() {
      shown = after;
      if (sent === undefined) throw new Error('Nothing should have been sent');
      if (sent instanceof Error) throw sent;
      return sent;
    },
  }).catch((error: Error) => error);
  if (outcome instanceof MayBeSaved) outcome.agree();
  return outcome instanceof Error ? outcome.message : outcome;
}

async function pressInTurn(attempts: Attempts, presses: readonly Press[]) {
  for (const one of presses) {
    // Two looks at most stand between a press and what comes of it.
    const [outcome] = await Promise.all([press(attempts, one), vi.advanceTimersByTimeAsync(20_000)]);
    if (typeof one.gets === 'string') expect(outcome).toBe(one.gets);
    else expect(outcome).toMatchObject(one.gets);
  }
}

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

const old = page({ 1: 100 });
/** It needn't hold every record. */
const untold = page({ 1: 100 }, null);
const unseen: Press = { before: old, sent: lost(), after: lost(), gets: LOST };

const unclear: [string, Look][] = [
  ['a new row that is told in another way', page({ 1: 100, 2: 99.99 })],
  ['a list that goes on', page({ 1: 100 }, true)],
  ['a list that needn’t hold every record', untold],
  ['a look that is refused', refused()],
  ['a look that takes too long', 'slow'],
];

test.each<[string, Press[]]>([
  ['an answer', [{ before: old, sent: 'saved', gets: 'saved' }]],
  [
    'a refusal, which leaves nothing to look for',
    [
      { sent: refused(), gets: refused().message },
      { before: page({ 2: 100 }), sent: 'saved', gets: 'saved' },
    ],
  ],
  ['no connection', [{ before: lost(), gets: LOST }]],
  ['who may not list the records', [{ before: refused(), sent: 'saved', gets: 'saved' }]],
  ['a list that takes too long', [{ before: 'slow', sent: 'saved', gets: 'saved' }]],
  [
    'a lost answer: found, and not the old one or another',
    [{ before: old, sent: lost(), after: page({ 1: 100, 2: 70, 3: 100 }), gets: { id: '3' } }],
  ],
  [
    'a lost answer, and nothing new in the whole list: surely not made',
    [
      { before: old, sent: lost(), after: old, gets: LOST },
      { before: old, sent: 'saved', gets: 'saved' },
    ],
  ],
  [
    'a lost look: the next press looks before it sends',
    [unseen, { before: page({ 2: 100 }), gets: { id: '2' } }],
  ],
  [
    'another entry after one that counted',
    [unseen, { enters: 200, before: page({ 1: 100, 2: 100 }), gets: SAVED }],
  ],
  ...unclear.map(([what, later]): [string, Press[]] => [
    `${what} leaves it open: the user says`,
    [
      { before: old, sent: lost(), after: later, gets: LOST },
      { before: later, gets: ASKED },
      { before: later, sent: 'saved', gets: 'saved' },
    ],
  ]),
  [
    'what is open concerns nobody once something else was sent, but whoever enters the same',
    [
      { before: old, sent: lost(), after: untold, gets: LOST },
      { enters: 200, before: untold, sent: 'saved', gets: 'saved' },
      { enters: 300, before: page({ 1: 100, 2: 100, 3: 200 }), sent: 'saved', gets: 'saved' },
      { before: untold, gets: ASKED },
    ],
  ],
  ...['', 'taken anew'].map((photo): [string, Press[]] => [
    `the same in another form may be wanted twice, and is sent once in each: photo "${photo}"`,
    [
      { ...unseen, photo: '' },
      { anew: true, photo, before: page({ 1: 100, 2: 100 }), gets: ASKED },
      { ...unseen, photo, before: page({ 1: 100, 2: 100 }) },
      { photo, before: page({ 1: 100, 2: 100, 3: 100 }), gets: { id: '3' } },
    ],
  ]),
  [
    'something else in another form goes out, and the first is still asked about',
    [
      unseen,
      { anew: true, enters: 200, before: page({ 1: 100, 2: 100 }), sent: 'saved', gets: 'saved' },
      { anew: true, before: page({ 1: 100, 2: 100, 3: 200 }), gets: ASKED },
    ],
  ],
  [
    'what was surely not made goes out from another form, too',
    [unseen, { anew: true, photo: 'taken anew', before: old, sent: 'saved', gets: 'saved' }],
  ],
])('%s', (_, presses) => pressInTurn({}, presses));

const never = new Promise<never>(() => {});

/** What the next page knows of two attempts whose answers were lost, and of one of them sent again as the page went. */
async function lostBefore(): Promise<Attempts> {
  let kept = '';
  const attempts: Attempts = {
    form: 'of the page before',
    keep(sent) {
      kept = JSON.stringify(sent);
    },
  };
  const unclear: Press = { photo: 'first', before: untold, sent: lost(), after: untold, gets: LOST };
  await pressInTurn(attempts, [{ ...unclear, enters: 700 }, unclear, { ...unclear, gets: ASKED }]);
  void press(attempts, { ...unclear, sent: never });
  await vi.advanceTimersByTimeAsync(0);
  return { form: 'new', lost: JSON.parse(kept) };
}

const saved: Press = { sent: 'saved', gets: 'saved' };
const refusedAtFirst: Press = { sent: refused(), gets: refused().message };

test.each<[string, Press[], number?]>([
  [
    'the same is asked about once',
    [
      { photo: 'first', gets: ASKED },
      { photo: 'first', ...saved },
    ],
  ],
  [
    'what stands there already is asked about once, also where the service refuses it at first',
    [
      { photo: 'second', before: old, gets: ASKED },
      { photo: 'third', before: old, gets: ASKED },
      { photo: 'third', before: old, ...refusedAtFirst },
      { photo: 'third', before: old, ...saved },
      { anew: true, photo: 'first', gets: ASKED },
      { photo: 'first', enters: 700, gets: ASKED },
    ],
  ],
  ['what stands nowhere goes out', [{ enters: 200, before: old, ...saved }]],
  [
    'what stands there may be another one once something was sent',
    [
      { enters: 200, before: old, ...saved },
      { enters: 200, photo: 'of the way back', before: page({ 1: 100, 2: 200 }), ...saved },
    ],
  ],
  ['a list that is refused keeps nobody from it', [{ photo: 'second', before: refused(), ...saved }]],
  ['an hour later it is another one', [{ photo: 'second', before: old, ...saved }], 60],
  ['an hour later the same is asked about', [{ photo: 'first', gets: ASKED }], 60],
  [
    'an hour later the form that came back is asked about once, whatever it says by now',
    [
      { anew: true, enters: 300, before: old, ...saved },
      { cameBack: true, enters: 200, before: old, gets: ASKED },
      { enters: 200, before: old, ...refusedAtFirst },
      { photo: 'first', before: old, ...refusedAtFirst },
      { enters: 250, before: old, ...saved },
      { anew: true, photo: 'first', gets: ASKED },
    ],
    60,
  ],
])('lost with the page: %s', async (_, presses, minutes = 0) => {
  const attempts = await lostBefore();
  vi.setSystemTime(Date.now() + minutes * 60_000);
  await pressInTurn(attempts, presses);
});

test.each<[string, Look, number]>([
  ['knows of what is on its way', page({}), 1],
  ['has nothing to know of what still waits for a look at the list', 'slow', 0],
])('the next page %s', async (_, before, known) => {
  const keep = vi.fn();
  void press({ keep }, { before, sent: never, gets: '' });
  await vi.advanceTimersByTimeAsync(0);
  expect(keep.mock.lastCall?.[0]).toHaveLength(known);
});

test('what is on its way from another form is not sent beside it', async () => {
  const attempts: Attempts = {};
  const first = press(attempts, { sent: 'saved', gets: 'saved' });
  expect(await press(attempts, { gets: SAVED })).toBe(SAVED);
  expect(await first).toBe('saved');
  expect(await press(attempts, { sent: 'a second one', gets: 'a second one' })).toBe('a second one');
});

test('two on their way at once are both told as they end', async () => {
  const attempts: Attempts = {};
  let end = (_: string) => {};
  const slow = sendNew(attempts, {
    list: async () => page({}),
    isSent: () => false,
    entered: 71,
    send: () => new Promise<string>((answer) => (end = answer)),
  });
  expect(await press(attempts, { enters: 72, sent: 'saved', gets: 'saved' })).toBe('saved');
  end('saved late');
  expect(await slow).toBe('saved late');
});
