// How the commands of package.json run others. Plain JavaScript without packages, as all that runs before anything is installed.
import { spawn, spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** A program that a package brings. */
export const tool = (name) => join(root, 'node_modules', '.bin', name);

/** What the terminal has set, but for the application's settings: those may well be another project's. */
export const surroundings = () =>
  Object.fromEntries(Object.entries(process.env).filter(([name]) => !name.startsWith('EXPO_PUBLIC_')));

const shown = () => ({ cwd: root, env: surroundings(), stdio: 'inherit' });

/** Starts a command, its output shown as it comes. */
export const start = (command, args, options = {}) => spawn(command, args, { ...shown(), ...options });

/** Runs a command to its end; answers whether it succeeded. */
export function run(command, args, options = {}) {
  const { status } = spawnSync(command, args, { ...shown(), ...options });
  return status === 0;
}

/** Runs a command beside others; its output is kept together. */
export function runAside(command, args, options = {}) {
  return new Promise((done) => {
    const child = start(command, args, { stdio: ['ignore', 'pipe', 'pipe'], ...options });
    let output = '';
    child.stdout.on('data', (part) => {
      output += part;
    });
    child.stderr.on('data', (part) => {
      output += part;
    });
    child.on('error', (error) => done({ passed: false, output: `${output}${error.message}\n` }));
    child.on('close', (code) => done({ passed: code === 0, output }));
  });
}
