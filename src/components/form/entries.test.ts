import { beforeEach, expect, test, vi } from 'vitest';
import { attemptsOn, entriesOf, forgetEverywhere } from './entries';
import { type Entry, isTouched, type Subject, valuesOf, writersOf } from './entry';

const session = vi.hoisted(() => ({ number: 1, account: '7', token: 'first' }));

vi.mock('@/foundation/session', () => ({
  presentSession: () => session.number,
  readToken: () => session.token,
  readProfile: () => ({ id: session.account }),
}));

interface Wish {
  day: string;
  text: string;
  currency?: string;
}

const begun = (day = 'Monday'): Wish => ({ day, text: '' });

let wishes = entriesOf<Wish>('wish');

beforeEach(() => {
  const items = new Map<string, string>();
  vi.stubGlobal('sessionStorage', {
    getItem: (name: string) => items.get(name) ?? null,
    setItem: (name: string, text: string) => items.set(name, text),
    removeItem: (name: string) => items.delete(name),
  });
  session.token = 'first';
  wishes = entriesOf<Wish>('wish');
  return () => vi.useRealTimers();
});

/** Opens a form and types something into it. */
function write(text: string, subject: Subject = {}) {
  const entry = wishes.open(subject, begun());
  entry.change({ changes: { text } });
  return entry;
}

const textIn = (subject: Subject = {}) => valuesOf(wishes.open(subject, begun()).current()).text;

test('only what somebody has changed waits for the next opening', () => {
  const entry = write('Laptop');
  entry.change({ fills: { currency: 'EGP' } });
  wishes.close(entry);
  expect(valuesOf(wishes.open({}, begun('Wednesday')).current())).toEqual({
    day: 'Wednesday',
    text: 'Laptop',
  });
});

test.each<[string, Subject, Subject]>([
  ['for somebody else', { opensWith: { employee: '21' } }, {}],
  ['on another day', { opensWith: { day: 'Monday' } }, { opensWith: { day: 'Tuesday' } }],
  ['about another record', { edits: '4' }, { edits: '5' }],
])('what is entered %s stands apart', (_, one, other) => {
  write('Laptop', one);
  expect(textIn(other)).toBe('');
  expect(textIn(one)).toBe('Laptop');
});

const untouched = (entry: Entry<Wish>) => entry.change({ changes: { text: '' } });

test.each<[string, Subject, (entry: Entry<Wish>) => void, string]>([
  ['is new', {}, () => {}, 'Laptop'],
  ['was typed and taken back', {}, untouched, ''],
  ['changes a record', { edits: '4' }, () => {}, ''],
  [
    'changes a record whose screen was left',
    { edits: '4' },
    (entry) => entry.change({ isAside: true }),
    'Laptop',
  ],
  ['stands at a kiosk', { isKept: false }, () => {}, ''],
])('once its form is closed, what %s leaves "%s"', (_, subject, happens, left) => {
  const entry = write('Laptop', subject);
  happens(entry);
  wishes.close(entry);
  expect(textIn(subject)).toBe(left);
});

test('what is on its way stands beside the next one, and comes back after it', () => {
  const sent = write('Laptop');
  sent.change({ isSending: true });
  wishes.close(sent);
  const next = write('Phone');
  expect(next).not.toBe(sent);

  sent.change({ isSending: false });
  wishes.comeBack(sent);
  expect(textIn()).toBe('Phone');
  wishes.remove(next);
  expect(textIn()).toBe('Laptop');
  wishes.remove(sent);
  expect(textIn()).toBe('');
});

test('what was entered ends with the session; what is known of its attempts stays with the account', () => {
  write('Laptop');
  const known = attemptsOn('wish', 'office');
  session.number += 1;
  expect(textIn()).toBe('');
  expect(attemptsOn('wish', 'office')).toBe(known);
  session.account = '8';
  expect(attemptsOn('wish', 'office')).not.toBe(known);
});

test('what was half made of a record goes with it, but not what is on its way', () => {
  const aside = (subject: Subject) => write('Laptop', subject).change({ isAside: true });
  aside({ edits: '4' });
  aside({ edits: '5' });
  write('Sent', { edits: '4', opensWith: 'list' }).change({ isSending: true });
  wishes.forget('4');
  wishes.forget(null);
  expect(wishes.current().entries.map(({ edits, opensWith }) => [edits, opensWith])).toEqual([
    ['5', undefined],
    ['4', 'list'],
  ]);

  write('Laptop', { opensWith: ['Request', '4'] });
  write('Laptop', { edits: 'FlexRequest 4' });
  forgetEverywhere('Request 4');
  expect(textIn({ opensWith: ['Request', '4'] })).toBe('');
  expect(textIn({ edits: 'FlexRequest 4' })).toBe('Laptop');
});

test('what has parts counts by what they say, a file by itself', () => {
  const file = () => new File([], 'receipt.pdf');
  const entry = entriesOf<{ phone: object; files: File[] }>('call').open(
    {},
    {
      phone: { country: 'eg', number: '' },
      files: [file()],
    },
  );
  entry.change({ changes: { phone: { country: 'eg', number: '' } } });
  expect(isTouched(entry.current())).toBe(false);
  entry.change({ changes: { phone: { country: 'eg', number: '1' } } });
  expect(isTouched(entry.current())).toBe(true);
  entry.change({ changes: { files: [file()] } });
  expect(isTouched(entry.current())).toBe(true);
});

test('what a form fills in itself touches nothing', () => {
  const entry = wishes.open({}, begun());
  entry.change({ fills: { currency: 'EGP' }, changes: { currency: 'EGP' } });
  expect(isTouched(entry.current())).toBe(false);
  entry.change({ changes: { currency: 'USD' } });
  expect(isTouched(entry.current())).toBe(true);
});

/** What the form of the next page begins with. */
function afterReload(subject: Subject) {
  wishes = entriesOf<Wish>('wish', { outlivesPage: true });
  return textIn(subject);
}

const sends = (entry: Entry<Wish>) => entry.change({ isSending: true });

test.each<[string, string, Subject, (entry: Entry<Wish>) => void]>([
  ['stays', 'is new', { opensWith: { onBehalf: true } }, () => {}],
  ['stays', 'is new, behind a form that was closed', {}, (entry) => wishes.close(entry)],
  ['stays', 'is on its way', {}, sends],
  [
    'stays',
    'was refused',
    {},
    (entry) => {
      sends(entry);
      entry.change({ isSending: false });
    },
  ],
  [
    'goes',
    'was saved, while its comment is on its way',
    {},
    (entry) => {
      sends(entry);
      entry.change({ isSaved: true });
    },
  ],
  ['goes', 'was saved or given up', {}, (entry) => wishes.remove(entry)],
  ['goes', 'changes a record', { edits: '4' }, () => {}],
  ['goes', 'stands at a kiosk', { isKept: false }, () => {}],
  [
    'goes',
    'belongs to another login',
    {},
    () => {
      session.token = 'second';
    },
  ],
])('with the page %s what %s', (outcome, _, subject, happens) => {
  wishes = entriesOf<Wish>('wish', { outlivesPage: true });
  happens(write('Laptop', subject));
  expect(afterReload(subject)).toBe(outcome === 'stays' ? 'Laptop' : '');
});

const HOUR = 60 * 60_000;

/** It has left the device, and the page went before an answer came. */
const goesOut = ({ id }: Entry<Wish>) =>
  attemptsOn('wish').keep?.([{ entry: 1, form: id, sentAt: Date.now() }]);

test.each<[string, hours: number, outcome: string, (entry: Entry<Wish>) => void]>([
  ['what was never sent, or refused', 47, 'stays', () => {}],
  ['what was never sent, or refused', 49, 'goes', () => {}],
  ['what was sent, and has not left the device', 47, 'stays', sends],
  ['what went out without an answer', 0.4, 'stays', goesOut],
  ['what went out without an answer', 0.6, 'goes', goesOut],
  ['what went out before the clock was set back', -1, 'stays', goesOut],
  ['what was entered while the clock was days ahead', -49, 'goes', () => {}],
])('%s, %d hours after its last change, %s', (_, hours, outcome, happens) => {
  vi.useFakeTimers();
  wishes = entriesOf<Wish>('wish', { outlivesPage: true });
  const entry = write('Lap');
  happens(entry);
  vi.setSystemTime(Date.now() + HOUR);
  entry.change({ changes: { text: 'Laptop' } });
  vi.setSystemTime(Date.now() + hours * HOUR);
  expect(afterReload({})).toBe(outcome === 'stays' ? 'Laptop' : '');
});

test.each<[string, boolean, Subject, string]>([
  ['what would outlive the page', true, {}, ''],
  ['what would not', false, {}, 'Laptop'],
  ['what changes a record', true, { edits: '4' }, 'Laptop'],
])('days later a form on the same page finds of %s: "%s"', (_, outlivesPage, subject, found) => {
  vi.useFakeTimers();
  wishes = entriesOf<Wish>('wish', { outlivesPage });
  write('Laptop', subject);
  vi.setSystemTime(Date.now() + 49 * HOUR);
  expect(textIn(subject)).toBe(found);
  expect(wishes.current().entries).toHaveLength(1);
});

interface Claim {
  text: string;
  files: string[];
}

const nothing: Claim = { text: '', files: [] };

type Step = Partial<Claim> | 'the page goes' | 'goes without' | 'looks for a file' | 'looks in vain';

test.each<[string, Step[], boolean]>([
  ['files that went with the page', [{ files: ['receipt'] }, 'the page goes'], true],
  ['the same beside a text', [{ text: 'Taxi', files: ['receipt'] }, 'the page goes', { text: 'Bus' }], true],
  ['the same a second time', [{ files: ['receipt'] }, 'the page goes', 'the page goes'], true],
  [
    'files that were taken out before',
    [{ files: ['receipt'] }, { text: 'Taxi', files: [] }, 'the page goes'],
    false,
  ],
  [
    'files in place of which there are others',
    [{ files: ['receipt'] }, 'the page goes', { files: ['photo'] }],
    false,
  ],
  ['the same, taken out', [{ files: ['a'] }, 'the page goes', { files: ['b'] }, { files: [] }], false],
  [
    'files that nobody missed on the page before',
    [{ text: 'Taxi', files: ['a'] }, 'the page goes', 'goes without', 'the page goes'],
    true,
  ],
  ['a file that was still to come', ['looks for a file', 'the page goes'], true],
  ['one of two that were', ['looks for a file', 'looks in vain', 'the page goes'], true],
  ['a file that somebody looked for', [{ text: 'Taxi' }, 'looks in vain', 'the page goes'], false],
])('an entry lacks %s: %s', async (_, steps, lacks) => {
  let claims = entriesOf<Claim>('claim', { outlivesPage: true });
  for (const step of steps) {
    const entry = claims.open({}, nothing);
    if (step === 'the page goes') claims = entriesOf<Claim>('claim', { outlivesPage: true });
    else if (step === 'goes without') entry.change({ mayLackFiles: true });
    else if (step === 'looks for a file') void writersOf(entry).awaitFile(new Promise(() => {}));
    else if (step === 'looks in vain') await writersOf(entry).awaitFile(Promise.resolve(null));
    else entry.change({ changes: { ...entry.current().changes, ...step } });
  }
  expect(claims.open({}, nothing).current().lacksFiles).toBe(lacks);
});

test('each form finds its own entry after the page was loaded again, however often', () => {
  wishes = entriesOf<Wish>('wish', { outlivesPage: true });
  write('Laptop', { opensWith: 'me' });
  write('Phone', { opensWith: 'a colleague' });
  for (let loads = 0; loads < 2; loads += 1) expect(afterReload({ opensWith: 'me' })).toBe('Laptop');
  expect(afterReload({ opensWith: 'a colleague' })).toBe('Phone');
});

test('what was on its way comes back after what was begun since, as the same entry', () => {
  wishes = entriesOf<Wish>('wish', { outlivesPage: true });
  const sent = write('Laptop');
  sends(sent);
  write('Phone');
  expect(afterReload({})).toBe('Phone');
  wishes.remove(wishes.open({}, begun()));
  expect(textIn()).toBe('Laptop');
  expect(wishes.open({}, begun()).id).toBe(sent.id);
});
