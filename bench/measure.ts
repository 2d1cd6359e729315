import { type Browser, type CDPSession, chromium, type Page, type Request } from '@playwright/test';
import { browserApplication } from '../scripts/application.mjs';
import { findChromium } from '../scripts/chromium.mjs';
import { sampleCompany, samplePassword } from '../service/sample/company';
import { type Service, startService } from '../service/start';
import { packWell } from '../service/static';

const dist = process.env.DIST ?? browserApplication;
const ROUNDS = 25;
/** Long enough that two requests in a row can be told from two at the same time. */
const ANSWER_TIME = 60;
/** Bytes a second: 300 kbit/s, as in a warehouse. */
const WEAK_LINE = 37_500;

const kilobytes = (bytes: number) => `${Math.round(bytes / 1000)} KB`;
const hundredths = (value: number) => value.toFixed(2);
const thousandths = (value: number) => value.toFixed(3);

/** The mean of the lower half: what else the machine does only ever adds. */
function leastDisturbed(values: number[]) {
  const lower = [...values].sort((one, other) => one - other).slice(0, Math.ceil(values.length / 2));
  return lower.reduce((sum, value) => sum + value, 0) / lower.length;
}

async function openPage(browser: Browser) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    geolocation: { latitude: 30.05, longitude: 31.25 },
    permissions: ['geolocation'],
  });
  return context.newPage();
}

/** A connection as weak as people have: every answer takes its time, and large files take theirs. */
async function slowDown(page: Page, bytesPerSecond = -1) {
  const session = await page.context().newCDPSession(page);
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: ANSWER_TIME,
    downloadThroughput: bytesPerSecond,
    uploadThroughput: -1,
  });
}

const loginForm = (page: Page) => page.getByRole('button', { name: /^log ?in$/i });
const shiftCard = (page: Page) => page.getByRole('button', { name: /^sign in$/i }).first();

async function fillIn(page: Page, email: string) {
  await page.getByRole('button', { name: /log ?in with your email/i }).click();
  await page
    .getByLabel(/^email/i)
    .first()
    .fill(email);
  await page
    .getByLabel(/^password/i)
    .first()
    .fill(samplePassword);
}

interface Showing {
  /** Seconds that the page has kept the processor busy, on all its threads. */
  work: number;
  /** Bytes of the scripts that had arrived by then, as they were sent. */
  scripts: number;
}

/** What the processor has done so far for each process that draws pages. */
async function workOfPages(session: CDPSession) {
  const { processInfo } = await session.send('SystemInfo.getProcessInfo');
  return new Map(
    processInfo.filter(({ type }) => type === 'renderer').map(({ id, cpuTime }) => [id, cpuTime]),
  );
}

/**
 * What it took until an element was there. The page stands still from that moment on, as it does before any alert, until the
 * processor's account has been read. Time would tell more of what else the machine does.
 */
async function firstShowing(browser: Browser, url: string, selector: string): Promise<Showing> {
  const page = await openPage(browser);
  const session = await browser.newBrowserCDPSession();
  await page.addInitScript((wanted) => {
    new MutationObserver((_, observer) => {
      if (!document.querySelector(wanted)) return;
      observer.disconnect();
      let scripts = 0;
      for (const entry of performance.getEntriesByType('resource')) {
        if (!(entry instanceof PerformanceResourceTiming) || entry.initiatorType !== 'script') continue;
        scripts += entry.encodedBodySize;
      }
      alert(scripts);
    }).observe(document, { childList: true, subtree: true });
  }, selector);

  const before = await workOfPages(session);
  const stop = page.waitForEvent('dialog');
  await page.goto(url, { waitUntil: 'commit' });
  const dialog = await stop;
  let work = 0;
  for (const [id, total] of await workOfPages(session)) work += total - (before.get(id) ?? 0);
  await dialog.dismiss();
  await session.detach();
  await page.context().close();
  return { work, scripts: Number(dialog.message()) };
}

/** The login form and, for comparison, the single text; in turns, so that both meet the same machine. */
async function measureStart(browser: Browser, application: Service, baseline: Service) {
  const forms: Showing[] = [];
  const texts: Showing[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    texts.push(await firstShowing(browser, baseline.url, '#root [dir="auto"]'));
    forms.push(await firstShowing(browser, application.url, 'input[type="password"]'));
  }
  const typical = (showings: Showing[]) => leastDisturbed(showings.map(({ work }) => work));
  return { size: Math.max(...forms.map(({ scripts }) => scripts)), ratio: typical(forms) / typical(texts) };
}

/** How far the first screen moves once it is there: 1 stands for all of it by its whole height. */
async function measureShift(browser: Browser, { url }: Service) {
  const page = await openPage(browser);
  // The fonts arrive well after the texts.
  await slowDown(page, 200_000);
  await page.goto(url);
  await loginForm(page).waitFor();
  await page.waitForLoadState('networkidle');
  const shift = await page.evaluate(async (timeForReports) => {
    let total = 0;
    new PerformanceObserver((list) => {
      for (const entry of list.getEntries()) {
        if ('value' in entry && typeof entry.value === 'number') total += entry.value;
      }
    }).observe({ type: 'layout-shift', buffered: true });
    await new Promise((resolve) => setTimeout(resolve, timeForReports));
    return total;
  }, 500);
  await page.context().close();
  return shift;
}

interface Span {
  from: number;
  to: number;
}

/** The most requests of which each began after the one before had ended. */
function longestChain(spans: Span[]) {
  const byEnd = [...spans].sort((one, other) => one.to - other.to);
  let last = Number.NEGATIVE_INFINITY;
  let length = 0;
  for (const { from, to } of byEnd) {
    if (from < last) continue;
    last = to;
    length += 1;
  }
  return length;
}

/** What a phone on a weak line has loaded, from the page on, until the login stands in its words, and until the shift card does. */
async function loadedUntil(browser: Browser, { url }: Service, email: string) {
  const page = await openPage(browser);
  await slowDown(page, WEAK_LINE);
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  let loaded = 0;
  session.on('Network.loadingFinished', ({ encodedDataLength }) => {
    loaded += encodedDataLength;
  });
  await page.goto(url, { waitUntil: 'commit' });
  await page.getByText('Log in with your email', { exact: true }).waitFor();
  const login = loaded;
  await fillIn(page, email);
  await loginForm(page).click();
  await shiftCard(page).waitFor();
  const firstScreen = loaded;
  await page.context().close();
  return { login, firstScreen };
}

async function requestsToShiftCard(browser: Browser, { url }: Service, email: string) {
  const page = await openPage(browser);
  await slowDown(page);
  await page.goto(url);
  await fillIn(page, email);

  const spans = new Map<Request, Span>();
  page.on('request', (request) => {
    if (!/\/(graphql|api)\b/.test(request.url())) return;
    spans.set(request, { from: performance.now(), to: Number.POSITIVE_INFINITY });
  });
  page.on('requestfinished', (request) => {
    const span = spans.get(request);
    if (span) span.to = performance.now();
  });
  await loginForm(page).click();
  await shiftCard(page).waitFor();
  const answered = [...spans.values()].filter(({ to }) => Number.isFinite(to));
  await page.context().close();
  return { count: spans.size, chain: longestChain(answered) };
}

interface Figure {
  what: string;
  value: number;
  /** The bar to hold. */
  most?: number;
  write?: (value: number) => string;
}

/** Prints the figures; one above its bar fails the run. */
function report(figures: Figure[]) {
  for (const { what, value, most = Number.POSITIVE_INFINITY, write = String } of figures) {
    const bar = Number.isFinite(most) ? `${value > most ? 'TOO MUCH, ' : ''}at most ${write(most)}` : '';
    console.log(`${what.padEnd(75)}${write(value).padEnd(9)}${bar}`);
    if (value > most) process.exitCode = 1;
  }
}

async function main() {
  const { company, accounts } = sampleCompany();
  const employee = accounts[0]?.person;
  if (!employee) throw new Error('The sample company has nobody to log in with');

  await packWell(dist);
  const application = await startService({ company, dist });
  const baseline = await startService({ dist: '.cache/baseline' });
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    const { size, ratio } = await measureStart(browser, application, baseline);
    const shift = await measureShift(browser, application);
    const loaded = await loadedUntil(browser, application, employee.email);
    const { count, chain } = await requestsToShiftCard(browser, application, employee.email);
    report([
      { what: 'script loaded before the login form shows', value: size, most: 320_000, write: kilobytes },
      {
        what: 'everything loaded until the login stands',
        value: loaded.login,
        most: 360_000,
        write: kilobytes,
      },
      {
        what: 'everything loaded until the first screen after it stands',
        value: loaded.firstScreen,
        most: 700_000,
        write: kilobytes,
      },
      {
        what: 'work of the processor until it shows, against one text',
        value: ratio,
        most: 1.5,
        write: hundredths,
      },
      { what: 'layout shift until it stands still', value: shift, most: 0.01, write: thousandths },
      { what: 'requests from "login" to the shift card', value: count },
      { what: 'the longest chain of them', value: chain, most: 3 },
    ]);
  } finally {
    await browser.close();
    await application.close();
    await baseline.close();
  }
}

main().catch((error) => {
  console.error(error);
  process.exit(1);
});
