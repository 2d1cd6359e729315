/*
 * Runs the real `i18n` module, and `localizeFns` on top of it, against a stubbed `fetch` that
 * answers from a small table of files. Every test calls `start` for a new translator with new
 * module state, and later imports within that test share it. Only `setTimeout` is faked, so
 * time-outs and retries come as a test moves the clock. A `Once` mock takes the next request,
 * whichever that is, so the order of requests matters.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

// Every test loads its modules anew, which takes its time on a busy machine.
vi.setConfig({ testTimeout: 30_000 });
vi.mock('@/platform/settings', () => ({ settings: { localesUrl: 'http://app.test/locales' } }));

const files: Record<string, unknown> = {
  'en-US': {
    'my requests': 'My requests',
    'No data available.': 'No data yet.',
    'only english': 'Only in English',
    sidebar: { home: 'Home page' },
    'late by {{tier}}': 'Late by {{tier}}',
  },
  'ar-EG': { 'my requests': 'طلباتي', 'Sure? Yes: go': 'نعم' },
  'ur-PK': { 'my requests': 'میری درخواستیں' },
};

const fetchFile = vi.fn(async (address: string, _options?: RequestInit) => {
  const file = files[address.split('/').at(-2) ?? ''];
  return file ? Response.json(file) : new Response('<html>');
});

const asked = () => fetchFile.mock.calls.map(([address]) => address.split('/').slice(-2).join('/'));

/** The translator is configured when its module is loaded. */
async function start() {
  vi.resetModules();
  const { i18n } = await import('./i18n');
  return i18n;
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  vi.stubGlobal('fetch', fetchFile);
  fetchFile.mockClear();
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
  localStorage.clear();
});

test('shows the keys until the files arrive, then looks up whole phrases', async () => {
  fetchFile.mockImplementationOnce(async () => {
    await new Promise((resolve) => setTimeout(resolve, 500));
    return Response.json(files['en-US']);
  });
  const i18n = await start();
  expect(i18n.t('my requests')).toBe('my requests');
  await vi.advanceTimersByTimeAsync(500);

  await i18n.changeLanguage('ar-EG');

  // `sidebar` comes back as its key because groups are dropped on loading, and `sidebar.home`
  // because a dot is no path here. Phrases that Arabic lacks fall back to English, and `{{tier}}`
  // stays as written.
  const cases = [
    ['my requests', 'طلباتي'],
    ['Sure? Yes: go', 'نعم'],
    ['No data available.', 'No data yet.'],
    ['only english', 'Only in English'],
    ['unheard of: a key.', 'unheard of: a key.'],
    ['home', 'home'],
    ['sidebar', 'sidebar'],
    ['sidebar.home', 'sidebar.home'],
    ['late by {{tier}}', 'Late by {{tier}}'],
    ['', ''],
  ];
  expect(cases.map(([key = '']) => i18n.t(key))).toEqual(cases.map(([, text]) => text));

  // English was loaded as the fallback at the start, so going back to it sends no third request.
  await i18n.changeLanguage('en-US');
  expect(asked()).toEqual(['en-US/translation.json', 'ar-EG/translation.json']);
  expect(fetchFile.mock.calls.map(([, options]) => options?.cache)).toEqual(['no-cache', 'no-cache']);
});

test('starts in Arabic after a right-to-left run and knows the direction of every language', async () => {
  localStorage.setItem('layout_right_to_left', 'true');
  const i18n = await start();

  expect(i18n.language).toBe('ar-EG');
  expect(i18n.dir()).toBe('rtl');
  expect(['en-US', 'ar-EG', 'ur-PK', 'bn-BD', 'hi-IN'].map((code) => i18n.dir(code))).toEqual([
    'ltr',
    'rtl',
    'rtl',
    'ltr',
    'ltr',
  ]);
});

test('the first texts are over once they have arrived or failed', async () => {
  let fail = (_reason: Error) => {};
  fetchFile.mockImplementationOnce(() => new Promise((_, reject) => (fail = reject)));
  await start();
  const { firstTexts } = await import('./i18n');
  const isOver = vi.fn();
  firstTexts.then(isOver);
  await vi.advanceTimersByTimeAsync(1000);
  expect(isOver).not.toHaveBeenCalled();
  fail(new TypeError('Failed to fetch'));
  await firstTexts;
});

test('changes the language although its file fails, and asks for the file again later', async () => {
  const i18n = await start();
  // The English file has been asked for during `start`, so this failure falls on the Urdu one.
  fetchFile.mockRejectedValueOnce(new TypeError('Failed to fetch'));

  await i18n.changeLanguage('ur-PK');
  expect(i18n.language).toBe('ur-PK');
  expect(i18n.t('my requests')).toBe('My requests');

  await vi.advanceTimersByTimeAsync(30_000);
  await vi.waitFor(() => expect(i18n.t('my requests')).toBe('میری درخواستیں'));
});

// A rejected request becomes `Unreached`, which also listens for the next answer to anything. A
// page instead of texts is an ordinary error and waits out the 30 seconds. The test moves the
// clock by one second after that answer, too little for the ordinary retry to bring the texts.
test.each<[string, () => Promise<Response>, string]>([
  [
    'lost texts come with the next answer',
    () => Promise.reject(new TypeError('Failed to fetch')),
    'میری درخواستیں',
  ],
  ['texts that the host lacks do not', async () => new Response('<html>'), 'My requests'],
])('%s to anything', async (_, fails, text) => {
  const i18n = await start();
  const { fetchWithin } = await import('./fetchWithin');
  await vi.waitFor(() => expect(i18n.t('my requests')).toBe('My requests'));
  fetchFile.mockImplementationOnce(fails);
  await i18n.changeLanguage('ur-PK');
  await fetchWithin(1000, 'http://app.test/graphql', {});
  await vi.advanceTimersByTimeAsync(1000);
  expect(i18n.t('my requests')).toBe(text);
});

test('texts that fall silent in the middle are given up, and asked for again later', async () => {
  fetchFile.mockImplementationOnce(async (_address, options) => {
    const file = new ReadableStream({
      start(pieces) {
        pieces.enqueue(new TextEncoder().encode('{"my req'));
        // The body never closes by itself, so only the abort after 20 seconds ends the reading.
        // Without this listener the stream would hang and `firstTexts` with it.
        options?.signal?.addEventListener('abort', () => pieces.error(new Error('aborted')));
      },
    });
    return new Response(file);
  });
  const i18n = await start();
  const { firstTexts } = await import('./i18n');
  await vi.advanceTimersByTimeAsync(20_000);
  await firstTexts;
  expect(i18n.t('my requests')).toBe('my requests');
  await vi.advanceTimersByTimeAsync(30_000);
  await vi.waitFor(() => expect(i18n.t('my requests')).toBe('My requests'));
});

test('draws all texts anew only for another language, and keeps to the last one chosen', async () => {
  const i18n = await start();
  const { speak } = await import('./i18n');
  const onChange = vi.fn();
  await vi.waitFor(() => expect(i18n.t('my requests')).toBe('My requests'));
  i18n.on('languageChanged', onChange);

  await speak('en-US');
  expect(onChange).not.toHaveBeenCalled();

  // `speak` notes the language before it waits. The second call therefore compares with `ar-EG`,
  // not with the English still shown, and goes through instead of returning early.
  await Promise.all([speak('ar-EG'), speak('en-US')]);
  expect(i18n.t('my requests')).toBe('My requests');
  await speak('ar-EG');
  expect(i18n.t('my requests')).toBe('طلباتي');
});

test('translates outside screens in the language of the account in use', async () => {
  const i18n = await start();
  // Both files must be loaded beforehand, because `localizeFns` looks texts up at once and waits
  // for no file.
  await i18n.changeLanguage('ur-PK');
  await i18n.changeLanguage('ar-EG');
  const { localizeFns } = await import('./localize');
  const { signInAs } = await import('./signInAs');
  expect(localizeFns('my requests')).toBe('طلباتي');

  const userProfile = { locale: 'ur-PK' };
  signInAs(userProfile);
  expect(localizeFns('my requests')).toBe('میری درخواستیں');
  // The locale is read from the profile at each call, so a change shows without another sign-in.
  userProfile.locale = 'en-US';
  expect(localizeFns('my requests')).toBe('My requests');
  expect(localizeFns(null)).toBe('');
});
