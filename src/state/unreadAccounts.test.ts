/*
 * Runs the store against a simulated phone storage whose reads can fail or hang, and checks what
 * becomes of the saved accounts. Each test queues the outcomes of the next reads, starts the
 * store, moves the fake clock and compares the state with the stored entry, mostly as the short
 * text that `inUse` makes of both. A second start loads fresh modules while `device` keeps its
 * entry, like a restart of the app.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { addAccountToList, loginSuccessAction, logoutAction, resetCachedLocation, setMacId } from './actions';
import type { SavedAccount } from './types';

/** The storage of a phone, which may fail. */
const device = vi.hoisted(() => ({
  entry: '' as string | null,
  /** What the next reads come to; those after them answer. */
  reads: [] as ('fails' | 'hangs')[],
}));

vi.mock('@/platform/storage', () => ({
  storage: {
    // An empty queue gives undefined, so the read answers. A hanging read answers after 12
    // seconds, later than the ten that a start waits, and with the entry as it is by then.
    async getItem() {
      const read = device.reads.shift();
      if (read === 'fails') throw new Error('User interaction is not allowed.');
      if (read === 'hangs') await new Promise((late) => setTimeout(late, 12_000));
      return device.entry;
    },
    async setItem(_: string, entry: string) {
      device.entry = entry;
    },
    async removeItem() {
      device.entry = null;
    },
  },
  sharedItem: () => undefined,
  onOtherWindow: () => {},
}));

vi.mock('@/platform/lateStorage', () => vi.importActual('@/platform/lateStorage.ts'));

const accountOf = (id: string, access_token: string): SavedAccount => ({ access_token, user: { id } });
const mona = accountOf('7', 'tA');
const hala = accountOf('9', 'tC');

/** Who is signed in, and whose accounts are saved, by their tokens. */
const inUse = (auth: { token: string | null }, { usersList }: { usersList: SavedAccount[] }) =>
  `${auth.token}: ${usersList.map(({ access_token }) => access_token)}`;

/**
 * Parsed twice, as redux-persist serialises each slice on its own inside the entry.
 */
function stored() {
  const { auth, LoginUserList } = JSON.parse(device.entry ?? '');
  return inUse(JSON.parse(auth), JSON.parse(LoginUserList));
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  device.reads = [];
  device.entry = JSON.stringify({
    auth: JSON.stringify({ token: 'tA', userProfile: mona.user }),
    LoginUserList: JSON.stringify({ usersList: [mona, hala] }),
  });
  // Vitest runs the returned function after each test.
  return () => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  };
});

async function start() {
  // Without the reset the import would return the store of the previous start.
  vi.resetModules();
  const { Store, persistor } = await import('./store');
  return {
    dispatch: Store.dispatch,
    isReady: () => persistor.getState().bootstrapped,
    present: () => inUse(Store.getState().auth, Store.getState().LoginUserList),
    logIn({ access_token, user }: SavedAccount) {
      Store.dispatch(loginSuccessAction(access_token));
      Store.dispatch(addAccountToList({ access_token, user }));
    },
  };
}

const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);

const often = (count: number) => Array.from({ length: count }, () => 'fails' as const);

// The last column is the time by which the retries must have succeeded: 100 ms after one failure,
// 2600 ms after three.
test.each([
  ['is read at once', often(0), 0],
  ['can not be read once', often(1), 100],
  ['can not be read three times', often(3), 2600],
])('an entry that %s signs in as before', async (_, reads, within) => {
  device.reads = reads;
  const phone = await start();
  await pass(within);
  expect(phone.isReady()).toBe(true);
  expect(phone.present()).toBe('tA: tA,tC');
});

test.each([
  ['can not be read', often(4), 2600],
  ['is not read in ten seconds', ['hangs' as const], 10_000],
])(
  'an entry that %s stays for the next start, whatever changes without a login',
  async (_, reads, within) => {
    const { entry } = device;
    device.reads = reads;
    const phone = await start();
    // One millisecond earlier the start must still be waiting, which pins the limit exactly.
    await pass(within - 1);
    expect(phone.isReady()).toBe(false);
    await pass(1);
    expect([phone.isReady(), phone.present()]).toEqual([true, 'null: ']);
    phone.dispatch(setMacId('device'));
    // The late answer comes, too.
    await pass(5000);
    // By now a hanging read has answered, at 12 of 15 seconds, yet this change must neither
    // overwrite the entry nor bring its accounts in.
    phone.dispatch(resetCachedLocation());
    await pass(5000);
    expect([device.entry, phone.present()]).toEqual([entry, 'null: ']);

    const next = await start();
    await pass(0);
    expect(next.present()).toBe('tA: tA,tC');
  },
);

test.each<[string, SavedAccount, ('fails' | 'hangs')[], string]>([
  ['beside the others', accountOf('8', 'tB'), [], 'tB: tA,tC,tB'],
  ['in the place of an older login', accountOf('7', 'tB'), [], 'tB: tB,tC'],
  ['alone where they still can not be read', accountOf('8', 'tB'), ['fails'], 'tB: tB'],
])('whoever logs in after that is stored %s', async (_, account, reads, outcome) => {
  // The start uses up the four failures, so `reads` applies from the login on. The account with id
  // 7 takes the place of `tA`, giving `tB,tC`, while id 8 goes to the end.
  device.reads = [...often(4), ...reads];
  const phone = await start();
  await pass(2600);
  phone.logIn(account);
  await pass(0);
  expect([stored(), phone.present()]).toEqual([outcome, outcome]);
  phone.dispatch(setMacId('device'));
  await pass(1000);
  expect(stored()).toBe(outcome);
});

test('whoever has logged out before the others were read is signed out', async () => {
  device.reads = [...often(4), 'hangs'];
  const phone = await start();
  await pass(2600);
  phone.logIn(accountOf('8', 'tB'));
  await pass(1000);
  phone.dispatch(logoutAction());
  // The read after the login still hangs, so the old entry is untouched. Once it answers, the
  // token is null and `tB` has joined the list.
  expect(stored()).toBe('tA: tA,tC');
  await pass(12_000);
  expect([stored(), phone.present()]).toEqual(['null: tA,tC,tB', 'null: tA,tC,tB']);
});
