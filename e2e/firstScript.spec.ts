/*
 * Checks how the page starts when its scripts or texts are late, lost, replaced or hanging. Most
 * tests put a route in front of certain files before the page opens, then let them through by
 * changing a flag or continuing the held routes. What the person sees in between, and whether
 * another try or a restart helps, is the result.
 */
import { brotliCompressSync } from 'node:zlib';
import type { Route } from '@playwright/test';
import { employee, expect, send, test, type Visitor } from './fixtures';

/**
 * Counts bytes after Brotli compression, summed over the scripts that the HTML names.
 */
const MOST_BYTES = 320_000;

test('the login needs no feature, and a script of at most 320 KB', async ({ person, page, service }) => {
  const html = await (await page.request.get(service.url)).text();
  const named = [...html.matchAll(/<script src="([^"]+)"/g)].map(([, address]) => `${service.url}${address}`);
  // Tells the cause if the pattern no longer fits the HTML; the sum below has no starting value
  // and would throw on an empty list.
  expect(named).not.toEqual([]);

  // Scripts that the HTML doesn't name are cut off, so a login that appears has managed without
  // them.
  await page.route(/\.js$/, (route) =>
    named.includes(route.request().url()) ? route.continue() : route.abort(),
  );
  await person.opens();
  await person.presses('login with your email');
  await expect(person.control('login')).toBeVisible();

  const scripts = await Promise.all(named.map(async (url) => (await page.request.get(url)).body()));
  // The body arrives already decoded, so it is compressed here to measure it.
  const sizes = scripts.map((script) => brotliCompressSync(script).length);
  expect(sizes.reduce((sum, size) => sum + size)).toBeLessThanOrEqual(MOST_BYTES);
});

test('what features share is asked for again after a lost connection', async ({ person, page }) => {
  let isLost = true;
  // The flag is read at each request, so changing it is enough to let the next try through.
  await page.route(/__common-/, (route) => (isLost ? route.abort() : route.continue()));
  await person.startsAs(employee);
  await person.sees('check your internet connection');
  isLost = false;
  await person.presses('please try again');
  await expect(person.control('sign in')).toBeEnabled();
});

/** Sees the wheel of a feature that doesn't come, until it is said what is wrong. */
async function waitsInVain(person: Visitor) {
  await expect(person.part('progressbar')).toBeVisible();
  await person.waits('00:31');
  await person.sees('check your internet connection');
}

test('a feature whose script hangs says so, and opens as soon as it comes', async ({ person, page }) => {
  const held: Route[] = [];
  // A route that is neither continued nor aborted leaves its request hanging. It is kept here to
  // be let through later.
  await page.route(/\/screens-[^/]*\.js/, (route) => void held.push(route));
  await person.startsAs(employee);
  // What stands around the feature has a script of its own.
  await expect(person.part('tab').first()).toBeVisible();
  await waitsInVain(person);
  await person.presses('please try again');
  await waitsInVain(person);
  // Nothing is pressed after this: the arrival of the script alone has to open the feature.
  await Promise.all(held.map((route) => route.continue()));
  await expect(person.control('sign in')).toBeEnabled();
});

test('another try asks anew for a script that hangs', async ({ person, page }) => {
  let isHanging = true;
  // Returning nothing leaves the first request hanging for good, so the screen can only open
  // through a second one.
  await page.route(/\/__common-[^/]*\.js/, (route) => (isHanging ? undefined : route.continue()));
  await person.startsAs(employee);
  await waitsInVain(person);
  isHanging = false;
  await person.presses('please try again');
  await expect(person.control('sign in')).toBeEnabled();
});

// Both orders are tried: index 0 lets the early download through and index 1 the later one, while
// the other keeps hanging.
for (const [index, which] of ['first', 'second'].entries()) {
  test(`whoever logs in on a slow line needs only the ${which} download to arrive`, async ({
    person,
    page,
  }) => {
    const downloads: Route[] = [];
    await page.route(/\/__common-[^/]*\.js/, (route) => void downloads.push(route));
    await person.opens();
    // The first download starts before anybody has logged in; logging in after the wait has to
    // start the second.
    await expect.poll(() => downloads.length).toBe(1);
    await person.waits('00:21');
    await person.logsIn(employee);
    await expect.poll(() => downloads.length).toBe(2);
    await downloads[index]?.continue();
    await expect(person.control('sign in')).toBeEnabled();
  });
}

test('a page from before a newer version can be loaded again', async ({ person, page }) => {
  let isReplaced = true;
  // Many hosts answer for missing files with the page itself.
  await page.route(/\/screens-[^/]*\.js$/, (route) =>
    isReplaced
      ? route.fulfill({ contentType: 'text/html', body: '<!doctype html><html></html>' })
      : route.continue(),
  );
  await person.startsAs(employee);
  await person.sees("If that doesn't help, there may be a new version: restart.");
  await person.presses('please try again');
  await person.sees('check your internet connection');
  isReplaced = false;
  // The flag has changed by now, so the restarted page gets the real script.
  await Promise.all([page.waitForEvent('load'), person.presses('restart')]);
  await expect(person.control('sign in')).toBeEnabled();
});

test('the page has its picture before its script, and can be loaded again where that is lost', async ({
  person,
  page,
  service,
}) => {
  let isLost = true;
  await page.route(/\/index-[^/]*\.js$/, (route) => (isLost ? route.abort() : route.continue()));
  await page.goto(service.url);
  // The script is cut off, so this picture has to come from the HTML itself.
  await expect(page.locator('#root svg').first()).toBeVisible();
  const reload = page.getByRole('link', { name: 'Reload' });
  await expect(reload).toBeHidden();
  // The link appears through a delayed animation. Finishing it saves the test the wait, and its
  // delay is still read in milliseconds: 60,000 gives 1. Without an animation the result is NaN
  // and the expectation fails.
  const minutes = await page.evaluate(() => {
    const [waiting] = document.getAnimations();
    waiting?.finish();
    return Number(waiting?.effect?.getTiming().delay) / 60_000;
  });
  expect(minutes).toBe(1);
  isLost = false;
  await reload.click();
  await expect(person.control('login')).toBeVisible();
  await expect(reload).toBeHidden();
});

test('where cookies are blocked, the page says that it needs them', async ({ page, service }) => {
  const words = page.getByText('This application needs cookies.');
  await page.goto(service.url);
  // Seeing the button first makes sure that the page has started before the words are expected to
  // be hidden.
  await expect(page.getByRole('button', { name: 'login with your email' })).toBeVisible();
  await expect(words).toBeHidden();
  // Runs before the page's own scripts, but only from the next load on, hence the reload. Merely
  // reading localStorage throws, as it does in browsers that block cookies.
  await page.addInitScript(() =>
    Object.defineProperty(window, 'localStorage', {
      get() {
        throw new DOMException('Access is denied for this document.', 'SecurityError');
      },
    }),
  );
  await page.reload();
  await expect(words).toBeVisible();
});

test.describe(() => {
  test.use({ isTranslated: true });

  test('the texts are asked for once, before the script has come', async ({ person, page }) => {
    const asked: string[] = [];
    page.on('request', (request) => asked.push(new URL(request.url()).pathname));
    // Holds the main script until the texts have been requested. If that script were what asks for
    // them, the poll would run out of time.
    await page.route(/\/index-[^/]*\.js$/, async (route) => {
      await expect.poll(() => asked).toContain('/locales/en-US/translation.json');
      await route.continue();
    });
    await person.opens();
    await person.sees('Log in with your email');
    // A single entry also shows that the script, once it runs, doesn't ask a second time.
    expect(asked.filter((path) => path.startsWith('/locales'))).toEqual(['/locales/en-US/translation.json']);
  });

  test('new texts are read at once, however long the host lets devices keep the old ones', {
    tag: '@ios',
  }, async ({ person, service }) => {
    const texts = '/locales/en-US/translation.json';
    // Allows the old texts to be kept for 86,400 seconds, a day, so a reload that trusted the
    // cache would show last week's words again.
    const lasting = '200 OK\r\nCache-Control: max-age=86400';
    service.answerOnce(texts, send({ 'login with your email': 'Words of last week' }, lasting));
    await person.opens();
    await person.sees('Words of last week');
    await person.reloads();
    await person.sees('Log in with your email');
  });

  test('texts that never come are asked for again', async ({ person, page }) => {
    let asked = 0;
    await page.route(/\/translation\.json$/, (route) => {
      asked += 1;
      // The first request hangs and later ones go through. Until then the key itself is shown,
      // "login with your email", instead of the text "Log in with your email".
      return asked === 1 ? undefined : route.continue();
    });
    await person.opens();
    await person.sees('login with your email');
    await person.waits('00:31');
    await person.waits('00:31');
    await person.sees('Log in with your email');
  });
});
