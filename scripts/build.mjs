// npm run build: the browser application, one page in `dist/`, for any web host.
import { buildForService, installLibraries } from './prepare.mjs';

installLibraries();
const { passed, output } = await buildForService();
console.log(output);
process.exit(passed ? 0 : 1);
