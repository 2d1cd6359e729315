// npm run build: the browser application, one page in `dist/`, for any web host.
import { buildForService } from './application.mjs';
import { installLibraries } from './libraries.mjs';

await installLibraries();
const { passed, output } = await buildForService();
console.log(output);
process.exit(passed ? 0 : 1);
