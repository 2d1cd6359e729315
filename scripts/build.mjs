// npm run build: the browser application, one page in `dist/`, for any web host.
import { buildBrowserApplication, installLibraries } from './prepare.mjs';

installLibraries();
const { passed, output } = await buildBrowserApplication({ forService: true });
console.log(output);
process.exit(passed ? 0 : 1);
