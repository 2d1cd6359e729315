// npm test: types, linter, unit tests, the browser build and the browser scenarios.
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import {
  buildBrowserApplication,
  installChromium,
  installLibraries,
  root,
  run,
  runAside,
  tool,
} from './prepare.mjs';

const reports = join(root, '.cache', 'reports');
const unitReport = join(reports, 'unit.json');
const scenarioReport = join(reports, 'scenarios.json');

installLibraries();
installChromium();
rmSync(reports, { recursive: true, force: true });
mkdirSync(reports, { recursive: true });

const checks = {
  types: () => runAside(tool('tsc'), ['--noEmit']),
  'types on phones': () => runAside(tool('tsc'), ['--noEmit', '--project', 'tsconfig.phone.json']),
  linter: () => runAside(tool('biome'), ['check', '.']),
  'unit tests': () =>
    runAside(tool('vitest'), [
      'run',
      '--reporter=default',
      '--reporter=json',
      `--outputFile.json=${unitReport}`,
    ]),
};

let passed = 0;
let failed = 0;

/** Runs a check; the unit tests count themselves. */
async function perform(name, check) {
  const result = await check();
  console.log(`\n=== ${name}: ${result.passed ? 'passed' : 'FAILED'}\n${result.output.trim()}`);
  if (name === 'unit tests') return result.passed;
  if (result.passed) passed += 1;
  else failed += 1;
  return result.passed;
}

const [isBuilt] = await Promise.all([
  perform('browser build', buildBrowserApplication),
  ...Object.entries(checks).map(([name, check]) => perform(name, check)),
]);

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

if (isBuilt) {
  console.log('\n=== browser scenarios');
  run(tool('playwright'), ['test', '--reporter=list,json'], {
    env: { ...process.env, PLAYWRIGHT_JSON_OUTPUT_NAME: scenarioReport },
  });
  countOf(scenarioReport, ({ stats, errors }) => [
    stats.expected,
    stats.unexpected + stats.flaky + errors.length,
  ]);
}

console.log(`\n${passed} passed, ${failed} failed`);
process.exit(failed === 0 ? 0 : 1);
