// npm run bench: how much the first screen loads, how soon it stands, and how far it is from there to the shift card.
import { join } from 'node:path';
import { buildBrowserApplication, exportOf } from './application.mjs';
import { prepareChromium } from './chromium.mjs';
import { installLibraries } from './libraries.mjs';
import { root, run, tool } from './run.mjs';

const baseline = join(root, 'bench', 'baseline');

await installLibraries();
if (!(await prepareChromium())) process.exit(1);
console.log('Building the application and the one with a single text ...');
const { passed, output } = await buildBrowserApplication();
const [command, args, options] = exportOf(['web'], join(root, '.cache', 'baseline'));
if (!passed || !run(command, args, { ...options, cwd: baseline, stdio: ['ignore', 'ignore', 'inherit'] })) {
  console.error(output);
  process.exit(1);
}
process.exit(run(tool('tsx'), ['bench/measure.ts']) ? 0 : 1);
