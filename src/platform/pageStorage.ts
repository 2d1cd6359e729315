import { File } from 'expo-file-system';
import { cacheDirectory } from 'expo-file-system/legacy';

/** As the files say. Each is read once. */
const held = new Map<string, string | null>();

const fileOf = (name: string) => new File(`${cacheDirectory}${name}.json`);

function read(name: string) {
  try {
    const text = fileOf(name).textSync();
    JSON.parse(text);
    return text;
  } catch {
    // There is none, or the application ended while it was written.
    return null;
  }
}

/** A text that outlives the application: phones end one in the background where memory is short. */
export function readForPage(name: string): string | null {
  if (!held.has(name)) held.set(name, read(name));
  return held.get(name) ?? null;
}

/** Written at once, since nobody hears of the end. */
export function keepForPage(name: string, text: string | null) {
  if (text === readForPage(name)) return;
  held.set(name, text);
  try {
    fileOf(name).writeSync(text ?? '');
  } catch (error) {
    console.log('What was typed ends with the application', error);
  }
}
