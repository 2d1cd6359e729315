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

/** Which of a value's two places holds it, and in how many parts. */
interface Entry {
  place: 'a' | 'b';
  parts: number;
}

function readEntry(text: string | null): Entry | null {
  const [, place, parts] = text?.match(/^([ab])(\d+)$/) ?? [];
  return place === 'a' || place === 'b' ? { place, parts: Number(parts) } : null;
}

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

  const partName = (name: string, place: Entry['place'], index: number) => `${name}.${place}${index}`;

  async function clear(name: string, place: Entry['place']) {
    let parts = 0;
    while ((await device.getItemAsync(partName(name, place, parts))) !== null) parts += 1;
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
        const entry = readEntry(await device.getItemAsync(name));
        if (!entry) return null;
        const names = Array.from({ length: entry.parts }, (_, index) => partName(name, entry.place, index));
        const parts = await Promise.all(names.map((part) => device.getItemAsync(part)));
        return parts.includes(null) ? null : parts.join('');
      }),

    setItem: (key: string, value: string): Promise<void> =>
      inTurn(async () => {
        const name = plainName(key);
        const old = readEntry(await device.getItemAsync(name));
        const place = old?.place === 'a' ? 'b' : 'a';
        const parts = partsOf(value);
        for (const [index, part] of parts.entries()) {
          await device.setItemAsync(partName(name, place, index), part);
        }
        await device.setItemAsync(name, `${place}${parts.length}`);
        if (old) await clear(name, old.place);
      }),

    removeItem: (key: string): Promise<void> =>
      inTurn(async () => {
        const name = plainName(key);
        await device.deleteItemAsync(name);
        await clear(name, 'a');
        await clear(name, 'b');
      }),
  };
}
