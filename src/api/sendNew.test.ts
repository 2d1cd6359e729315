import { expect, test } from 'vitest';
import { saysWhatWasSent } from './alike';
import { type Attempts, sendNew } from './sendNew';
import { MayBeSaved } from './sendOnce';

interface Row {
  id: string;
  amount: number;
}

const lost = () => new Error('Failed to fetch', { cause: 'offline' });

/** A service with one old record of the same amount, and somebody else's that comes in between. */
function cashier() {
  const rows: Row[] = [{ id: '1', amount: 100 }];
  let reachable = true;
  const make = (amount: number) => {
    rows.push({ id: String(rows.length + 1), amount });
    return rows.at(-1);
  };
  return {
    rows,
    make,
    list: async () => {
      if (!reachable) throw lost();
      return { data: [...rows] };
    },
    breaks: () => {
      reachable = false;
    },
    mends: () => {
      reachable = true;
    },
  };
}

const sent = (amount: number) => (row: Row) => row.amount === amount;

test('a record whose answer was lost is found, not an old one or another', async () => {
  const { rows, make, list } = cashier();
  const made = await sendNew(
    {},
    {
      list,
      isSent: sent(100),
      send: async () => {
        make(70);
        make(100);
        throw lost();
      },
    },
  );
  expect(made).toEqual({ id: '3', amount: 100 });
  expect(rows).toHaveLength(3);
});

test('where the look is lost too, the next attempt looks before it sends', async () => {
  const { rows, make, list, breaks, mends } = cashier();
  const attempts: Attempts = {};
  const press = (reaches: boolean) =>
    sendNew(attempts, {
      list,
      isSent: sent(100),
      send: async () => {
        make(100);
        if (reaches) return;
        breaks();
        throw lost();
      },
    });
  await expect(press(false)).rejects.toThrow('Failed to fetch');
  await expect(press(true), 'still no connection').rejects.toThrow('Failed to fetch');
  mends();
  await expect(press(true)).resolves.toEqual({ id: '2', amount: 100 });
  expect(rows).toHaveLength(2);
});

test('another amount after a lost answer is not sent beside the first unasked', async () => {
  const { rows, make, list, breaks, mends } = cashier();
  const attempts: Attempts = {};
  const send = async () => {
    make(100);
    breaks();
    throw lost();
  };
  await expect(sendNew(attempts, { list, isSent: sent(100), send })).rejects.toThrow();
  mends();
  const changed = { list, isSent: sent(200), send: async () => make(200) };
  await expect(sendNew(attempts, changed)).rejects.toThrow('saved after all');
  expect(rows).toHaveLength(2);
  await sendNew(attempts, changed);
  expect(rows.at(-1)).toEqual({ id: '3', amount: 200 });
});

test('a refusal is told, and leaves nothing to look for', async () => {
  const { list } = cashier();
  const attempts: Attempts = {};
  const send = () => Promise.reject(new Error('Limit reached'));
  await expect(sendNew(attempts, { list, isSent: sent(100), send })).rejects.toThrow('Limit reached');
  expect(attempts.lost ?? []).toEqual([]);
});

test('a form that was changed since is another one, also where the records tell less', async () => {
  const { rows, make, list, breaks, mends } = cashier();
  const attempts: Attempts = {};
  const press = (entered: string) =>
    sendNew(attempts, {
      list,
      isSent: sent(100),
      entered: { entered },
      send: async () => {
        make(100);
        breaks();
        throw lost();
      },
    });
  await expect(press('lunch')).rejects.toThrow('Failed to fetch');
  mends();
  await expect(press('dinner')).rejects.toThrow('saved after all');
  expect(rows).toHaveLength(2);
});

const forbidden = () => new Error('You do not have the right to do this');
const ASKED = 'It may have been saved already. Save it again?';

test.each([
  ['may no longer be seen', [forbidden()]],
  ['go on on further pages', [{ data: [], pagination: { hasMorePages: true } }]],
  ['lack what would tell it', [{ data: [{ id: '7', amount: null }] }]],
  ['are read to their end', [{ data: [] }], 'sent'],
])('where the records %s after a lost answer', async (_, later, outcome = ASKED) => {
  const answers = [{ data: [] }, ...later];
  const list = async () => {
    const [answer] = answers.length > 1 ? answers.splice(0, 1) : answers;
    if (answer instanceof Error) throw answer;
    return answer;
  };
  const attempts: Attempts = {};
  const press = (amount: number, answers: boolean) =>
    sendNew(attempts, {
      list,
      isSent: (row: { id: string; amount: number | null }) => saysWhatWasSent([row.amount, amount]),
      entered: amount,
      async send() {
        if (!answers) throw lost();
        return 'sent';
      },
    }).catch((error: unknown) => error);
  await press(100, false);
  await expect(press(200, true), 'something else').resolves.toBe('sent');
  const again = await press(100, true);
  expect(again instanceof Error ? again.message : again).toBe(outcome);
  if (!(again instanceof MayBeSaved)) return;
  again.agree();
  await expect(press(100, true), 'agreed').resolves.toBe('sent');
});

test('who may not list the records still makes one', async () => {
  const send = async () => ({ id: '9' });
  const list = () => Promise.reject(forbidden());
  await expect(sendNew({}, { list, isSent: () => true, send })).resolves.toEqual({ id: '9' });
});

test('what is on its way from another form is not sent beside it', async () => {
  const { rows, make, list } = cashier();
  const attempts: Attempts = {};
  const press = (entered: number) =>
    sendNew(attempts, { list, entered, isSent: sent(entered), send: async () => make(entered) });
  const first = press(100);
  await expect(press(100)).rejects.toThrow('Your first entry was saved after all');
  await expect(first).resolves.toEqual({ id: '2', amount: 100 });
  await press(100);
  expect(rows, 'whoever wants a second one may have it').toHaveLength(3);
});
