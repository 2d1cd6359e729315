/** Tells texts apart where they themselves must not be kept. */
export function markOf(text: string) {
  let mark = 0;
  for (let place = 0; place < text.length; place += 1)
    mark = (Math.imul(mark, 31) + text.charCodeAt(place)) | 0;
  return mark;
}

/** In letters. Whatever is longer is a file, which travels as text. */
const LONGEST_TYPED = 100_000;
const SAMPLES = 1000;

/** Of a file its length and some of its letters: all of them would take a weak phone a second. */
function sampled(_: string, value: unknown) {
  if (typeof value !== 'string' || value.length <= LONGEST_TYPED) return value;
  const step = Math.floor(value.length / SAMPLES);
  return [value.length, ...Array.from({ length: SAMPLES }, (_, sample) => value.charCodeAt(sample * step))];
}

/** The same for all that somebody has entered. */
export const markOfEntry = (entered: unknown) => markOf(JSON.stringify(entered, sampled) ?? '');
