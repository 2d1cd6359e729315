// npm start: the browser application on the local service, with a small company in it.
import { buildBrowserApplication } from './application.mjs';
import { installLibraries } from './libraries.mjs';
import { start, tool } from './run.mjs';

await installLibraries();
console.log('Building the browser application ...');
const { passed, output } = await buildBrowserApplication();
if (!passed) {
  console.error(output);
  process.exit(1);
}
const service = start(tool('tsx'), ['service/main.ts']);
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => service.kill(signal));
service.on('close', (code) => process.exit(code ?? 0));
