import { defineConfig } from 'vitest/config';

// Unit tests run on the browser's form of the device modules.
const extensions = ['.web.tsx', '.web.ts', '.tsx', '.ts', '.mjs', '.js', '.json'];

export default defineConfig({
  resolve: { alias: { 'react-native': 'react-native-web' }, extensions },
  define: { __DEV__: 'false' },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'service/**/*.test.ts', 'scripts/**/*.test.ts'],
    setupFiles: ['./vitest.setup.ts'],
    server: { deps: { inline: [/react-native/, /expo/] } },
  },
});
