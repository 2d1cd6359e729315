// npm start: the browser application on the local service, with a small company in it.
import { spawn } from 'node:child_process';
import { buildBrowserApplication, installLibraries, root, tool } from './prepare.mjs';

installLibraries();
console.log('Building the browser application ...');
const { passed, output } = await buildBrowserApplication();
if (!passed) {
  console.error(output);
  process.exit(1);
}
const service = spawn(tool('tsx'), ['service/main.ts'], { cwd: root, stdio: 'inherit' });
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => service.kill(signal));
service.on('close', (code) => process.exit(code ?? 0));
