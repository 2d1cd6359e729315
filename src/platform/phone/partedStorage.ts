import { withinTime } from '../withinTime';

/** The device's own encrypted storage: short names of plain letters, short values. */
interface SmallStorage {
  getItemAsync(name: string): Promise<string | null>;
  setItemAsync(name: string, value: string): Promise<void>;
  deleteItemAsync(name: string): Promise<void>;
}

const MAX_BYTES = 2048;

/** Each character that the device refuses in a name becomes its code: "persist:root" is "persist_3a_root". */
export const plainName = (name: string) =>
  name.replace(/[^A-Za-z0-9.-]/g, (character) => `_${character.charCodeAt(0).toString(16)}_`);

const bytesOf = (character: string) => {
  const code = character.codePointAt(0) ?? 0;
  if (code < 0x80) return 1;
  if (code < 0x800) return 2;
  return code < 0x10000 ? 3 : 4;
};

/** Cuts a text into parts of at most `maxBytes` bytes in UTF-8, never within a character. */
export function partsOf(text: string, maxBytes = MAX_BYTES): string[] {
  const parts: string[] = [];
  let start = 0;
  let end = 0;
  let bytes = 0;
  for (const character of text) {
    const more = bytesOf(character);
    if (bytes + more > maxBytes) {
      parts.push(text.slice(start, end));
      start = end;
      bytes = 0;
    }
    bytes += more;
    end += character.length;
  }
  return [...parts, text.slice(start)];
}

/** Where a value may stand: beside the one before, or beside both where nobody can tell which that is. */
const PLACES = ['a', 'b', 'c'] as const;

type Place = (typeof PLACES)[number];

/** Which of a value's places holds it, and in how many parts. */
interface Entry {
  place: Place;
  parts: number;
}

function readEntry(text: string | null): Entry | null {
  const [, letter, parts] = text?.match(/^([abc])(\d+)$/) ?? [];
  const place = PLACES.find((one) => one === letter);
  return place ? { place, parts: Number(parts) } : null;
}

/** The device may never answer a read, for which all later steps would wait. */
const PATIENCE = 10_000;

/**
 * Key-value storage for any name and any length. A value is written beside the old one, and one short entry then says
 * which of them holds: an interrupted write leaves the old value whole.
 */
export function createPartedStorage(device: SmallStorage) {
  let last: Promise<unknown> = Promise.resolve();

  /** One step after the other: a read must not meet a half-finished write. */
  function inTurn<Result>(step: () => Promise<Result>): Promise<Result> {
    const result = last.then(step);
    last = result.catch(() => undefined);
    return result;
  }

  const read = (name: string) =>
    withinTime(device.getItemAsync(name), PATIENCE, 'The storage does not answer');

  const partName = (name: string, place: Place, index: number) => `${name}.${place}${index}`;

  async function clear(name: string, place: Place) {
    let parts = 0;
    while ((await read(partName(name, place, parts))) !== null) parts += 1;
    // From the end, so that an interrupted clearing leaves no part behind a gap.
    while (parts > 0) {
      parts -= 1;
      await device.deleteItemAsync(partName(name, place, parts));
    }
  }

  return {
    getItem: (key: string): Promise<string | null> =>
      inTurn(async () => {
        const name = plainName(key);
        const entry = readEntry(await read(name));
        if (!entry) return null;
        const names = Array.from({ length: entry.parts }, (_, index) => partName(name, entry.place, index));
        const parts = await Promise.all(names.map(read));
        return parts.includes(null) ? null : parts.join('');
      }),

    setItem: (key: string, value: string): Promise<void> =>
      inTurn(async () => {
        const name = plainName(key);
        const place = await read(name).then(
          (old) => (readEntry(old)?.place === 'a' ? 'b' : 'a'),
          () => 'c' as const,
        );
        const parts = partsOf(value);
        for (const [index, part] of parts.entries()) {
          await device.setItemAsync(partName(name, place, index), part);
        }
        await device.setItemAsync(name, `${place}${parts.length}`);
        for (const old of PLACES) if (old !== place) await clear(name, old);
      }),

    removeItem: (key: string): Promise<void> =>
      inTurn(async () => {
        const name = plainName(key);
        await device.deleteItemAsync(name);
        for (const place of PLACES) await clear(name, place);
      }),
  };
}
