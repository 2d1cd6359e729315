import { describe, expect, it } from 'vitest';
import { createPartedStorage, partsOf, plainName } from './partedStorage';

/** The device's storage with its limits; it can break down before the next writing steps are done. */
function deviceStorage() {
  const entries = new Map<string, string>();
  let stepsLeft = Number.POSITIVE_INFINITY;

  function step(name: string) {
    if (!/^[\w.-]+$/.test(name)) throw new Error(`Invalid name ${name}`);
    if (stepsLeft === 0) throw new Error('The application was ended');
    stepsLeft -= 1;
  }

  return {
    entries,
    breakAfter(steps: number) {
      stepsLeft = steps;
    },
    async getItemAsync(name: string) {
      return entries.get(name) ?? null;
    },
    async setItemAsync(name: string, value: string) {
      step(name);
      if (new TextEncoder().encode(value).length > 2048) throw new Error('The value is too long');
      entries.set(name, value);
    },
    async deleteItemAsync(name: string) {
      step(name);
      entries.delete(name);
    },
  };
}

const long = (word: string) => word.repeat(2000);

describe('encrypted storage on phones', () => {
  it.each([
    ['short', '{"token":"null"}'],
    ['empty', ''],
    ['long', long('{"name":"Mona"}')],
    ['long, with letters of several bytes', long('منى 👩🏽‍💼')],
  ])('gives back a value that is %s', async (_, value) => {
    const storage = createPartedStorage(deviceStorage());
    await storage.setItem('persist:attendance_root', value);
    expect(await storage.getItem('persist:attendance_root')).toBe(value);
  });

  it('keeps similar names apart', () => {
    const names = ['a:b', 'a_b', 'a_3a_b', 'a b', 'a.b', 'ab'];
    expect(new Set(names.map(plainName)).size).toBe(names.length);
  });

  it('never cuts a character', () => {
    expect(partsOf('a👋b👋', 5)).toEqual(['a👋', 'b👋']);
  });

  it('holds the old value or the new one wherever a write is interrupted, and leaves no rest behind', async () => {
    const old = long('old');
    const next = long('new, and longer');
    const outcomes = new Set<string | null>();

    for (let steps = 0; steps < 40; steps += 1) {
      const device = deviceStorage();
      await createPartedStorage(device).setItem('key', old);
      device.breakAfter(steps);
      await createPartedStorage(device)
        .setItem('key', next)
        .catch(() => undefined);
      device.breakAfter(Number.POSITIVE_INFINITY);

      const afterRestart = createPartedStorage(device);
      const value = await afterRestart.getItem('key');
      expect([old, next]).toContain(value);
      outcomes.add(value);

      await afterRestart.setItem('key', 'short');
      await afterRestart.removeItem('key');
      expect([...device.entries.keys()]).toEqual([]);
    }
    expect(outcomes.size).toBe(2);
  });

  it('answers a read between two writes with a whole value', async () => {
    const storage = createPartedStorage(deviceStorage());
    const values = ['a', 'b', 'c'].map(long);
    const reads = values.map((value) => {
      storage.setItem('key', value);
      return storage.getItem('key');
    });
    expect(await Promise.all(reads)).toEqual(values);
  });
});
