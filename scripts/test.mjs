// npm test: types, linter, unit tests, the builds, and the scenarios in the browser and on phones.
import { once } from 'node:events';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { buildBrowserApplication, buildPhoneScripts, exportOf, hasPhoneCompiler } from './application.mjs';
import { prepareChromium } from './chromium.mjs';
import { installLibraries } from './libraries.mjs';
import { root, runAside, start, surroundings, tool } from './run.mjs';

const reports = join(root, '.cache', 'reports');
const unitReport = join(reports, 'unit.json');
const scenarioReport = join(reports, 'scenarios.json');
const bytecode = join(root, '.cache', 'phone-bytecode');

await installLibraries();
const hasBrowser = await prepareChromium();
rmSync(reports, { recursive: true, force: true });
mkdirSync(reports, { recursive: true });

const checks = {
  types: () => runAside(tool('tsc'), ['--noEmit']),
  'types on phones': () => runAside(tool('tsc'), ['--noEmit', '--project', 'tsconfig.phone.json']),
  'types in browsers': () => runAside(tool('tsc'), ['--noEmit', '--project', 'tsconfig.browser.json']),
  linter: () => runAside(tool('biome'), ['check', '.']),
  'unit tests': () =>
    runAside(tool('vitest'), [
      'run',
      '--reporter=default',
      '--reporter=json',
      `--outputFile.json=${unitReport}`,
    ]),
};

const withoutScenarios = '. The scenarios were left out: no Chromium opens here. CHROMIUM_PATH can name one.';

let passed = 0;
// Whoever can't play the scenarios hasn't tested all.
let failed = hasBrowser ? 0 : 1;

/** Runs a check; the unit tests count themselves. */
async function perform(name, check) {
  const result = await check();
  console.log(`\n=== ${name}: ${result.passed ? 'passed' : 'FAILED'}\n${result.output.trim()}`);
  if (name === 'unit tests') return result.passed;
  if (result.passed) passed += 1;
  else failed += 1;
  return result.passed;
}

const builds = Promise.all([
  perform('browser build', buildBrowserApplication),
  perform('phone scripts', buildPhoneScripts),
]);
await Promise.all([builds, ...Object.entries(checks).map(([name, check]) => perform(name, check))]);
const isBuilt = (await builds).every(Boolean);

/** The form that phones run. Its compiler works beside the scenarios, which play the same scripts as text. */
const compiled = hasPhoneCompiler
  ? perform('phone bytecode', () => runAside(...exportOf(['android', 'ios'], bytecode)))
  : console.log(`\n=== phone bytecode: left out, as its compiler isn't made for Linux on ${process.arch}`);

/** What a runner reported; a runner that could not even report has failed once. */
function countOf(file, read) {
  try {
    const [ran, broken] = read(JSON.parse(readFileSync(file, 'utf8')));
    passed += ran;
    failed += broken;
  } catch {
    failed += 1;
  }
}

countOf(unitReport, (report) => [
  report.numPassedTests,
  Math.max(report.numFailedTests, report.success ? 0 : 1),
]);

/** Every run of a scenario in a suite of the report. */
const runsIn = ({ suites = [], specs = [] }) => [
  ...specs.flatMap(({ tests }) => tests),
  ...suites.flatMap(runsIn),
];

/** Says what happened in the browser and on each kind of phone. */
function printPlaces(report) {
  const runs = runsIn(report);
  console.log('\n=== scenarios');
  for (const { name } of report.config.projects) {
    const count = (...results) =>
      runs.filter(({ projectName, status }) => projectName === name && results.includes(status)).length;
    const skipped = count('skipped');
    const others = name === 'browser' ? 'phones' : 'browsers';
    const rest = skipped > 0 ? `, ${skipped} for ${others} only` : '';
    console.log(
      `${name.padEnd(8)} ${count('expected')} passed, ${count('unexpected', 'flaky')} failed${rest}`,
    );
  }
}

if (isBuilt && hasBrowser) {
  const scenarios = start(tool('playwright'), ['test', '--reporter=list,json'], {
    env: { ...surroundings(), PLAYWRIGHT_JSON_OUTPUT_NAME: scenarioReport },
  });
  await once(scenarios, 'close');
  countOf(scenarioReport, (report) => {
    printPlaces(report);
    const { stats, errors } = report;
    return [stats.expected, stats.unexpected + stats.flaky + errors.length];
  });
}

await compiled;
console.log(`\n${passed} passed, ${failed} failed${hasBrowser ? '' : withoutScenarios}`);
process.exit(failed === 0 ? 0 : 1);
