import { expect, test } from 'vitest';
import { type Attempts, sendNew } from './sendNew';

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
      return [...rows];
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
  expect(attempts.lookForLost).toBeUndefined();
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

test('where the records may no longer be seen, the next attempt sends', async () => {
  const { make } = cashier();
  const attempts: Attempts = {};
  const answers = [[], lost(), new Error('You do not have the right to do this')];
  const list = async () => {
    const answer = answers.length > 1 ? answers.shift() : answers[0];
    if (answer instanceof Error) throw answer;
    return answer ?? [];
  };
  const send = () => Promise.reject(lost());
  await expect(sendNew(attempts, { list, isSent: sent(100), send })).rejects.toThrow('Failed to fetch');
  const again = { list, isSent: sent(100), send: async () => make(100) };
  await expect(sendNew(attempts, again)).resolves.toEqual({ id: '2', amount: 100 });
});

test('who may not list the records still makes one', async () => {
  const send = async () => ({ id: '9' });
  const list = () => Promise.reject(new Error('You do not have the right to do this'));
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
