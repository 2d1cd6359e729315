// npm run dev: the application as it is being written, on the local service. A change shows on the open screen.
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { installLibraries } from './libraries.mjs';
import { root, start, surroundings, tool } from './run.mjs';

const port = process.env.PORT ?? '8081';

await installLibraries();
mkdirSync(join(root, '.cache'), { recursive: true });

const service = ['watch', '--clear-screen=false', 'service/dev.ts', `http://localhost:${port}`];
const children = [
  // The keyboard is for the bundler, which opens phones and browsers.
  start(tool('tsx'), service, { stdio: ['ignore', 'inherit', 'inherit'] }),
  // Phones open the installed development build: Expo's own application lacks most of what this one uses.
  start(tool('expo'), ['start', '--port', port, '--dev-client', '--scheme', 'tolvane'], {
    // The settings of the .env files name another service.
    env: { ...surroundings(), EXPO_NO_DOTENV: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' },
  }),
];

const stop = () => children.forEach((child) => void child.kill());
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, stop);
for (const child of children) {
  child.on('close', (code) => {
    process.exitCode ??= code ?? 0;
    stop();
  });
}
