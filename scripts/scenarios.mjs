// What Playwright does before the first scenario: an old build is never tried.
import { buildBrowserApplication, buildPhoneScripts } from './application.mjs';

const places = process.argv.flatMap((word) => word.match(/^--project=(\w+)$/)?.[1] ?? []);
const playsOnPhones = places.length === 0 || places.some((place) => place !== 'browser');

/** Builds what has changed, unless DIST names a build of one's own. */
export default async function prepareScenarios() {
  if (process.env.DIST) return;
  const builds = await Promise.all([
    buildBrowserApplication(),
    ...(playsOnPhones ? [buildPhoneScripts()] : []),
  ]);
  const failed = builds.find(({ passed }) => !passed);
  if (failed) throw new Error(`The build failed:\n${failed.output}`);
}
