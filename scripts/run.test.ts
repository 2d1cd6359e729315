import { expect, onTestFinished, test, vi } from 'vitest';
import { exportOf } from './application.mjs';
import { runAside } from './run.mjs';

test('what another project has set in the terminal reaches no command and no build of this checkout', async () => {
  vi.stubEnv('EXPO_PUBLIC_API_URL', 'https://foreign.test');
  vi.stubEnv('PORT', '4100');
  onTestFinished(() => void vi.unstubAllEnvs());
  const { output } = await runAside('node', ['-p', 'process.env.EXPO_PUBLIC_API_URL + process.env.PORT']);
  expect(output).toBe('undefined4100\n');
  const options = exportOf(['web'], 'dist').at(-1);
  expect(options).toHaveProperty('env.PORT', '4100');
  expect(options).not.toHaveProperty('env.EXPO_PUBLIC_API_URL');
});
