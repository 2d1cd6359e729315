import { describe, expect, it, vi } from 'vitest';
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
    /** What reads come to. */
    reads: 'answer' as 'answer' | 'fail' | 'hang',
    async getItemAsync(name: string) {
      if (this.reads === 'fail') throw new Error('The device is locked');
      if (this.reads === 'hang') await new Promise(() => {});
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

    for (let run = 0; run < 80; run += 1) {
      const device = deviceStorage();
      await createPartedStorage(device).setItem('key', old);
      device.breakAfter(Math.floor(run / 2));
      device.reads = run % 2 ? 'fail' : 'answer';
      await createPartedStorage(device)
        .setItem('key', next)
        .catch(() => undefined);
      device.breakAfter(Number.POSITIVE_INFINITY);
      device.reads = 'answer';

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

  it('stores a value behind a read that is never answered', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    const device = deviceStorage();
    const storage = createPartedStorage(device);
    device.reads = 'hang';
    const lost = expect(storage.getItem('key')).rejects.toThrow('The storage does not answer');
    const stored = storage.setItem('key', 'value');
    await vi.advanceTimersByTimeAsync(10_000);
    await lost;
    device.reads = 'answer';
    await vi.advanceTimersByTimeAsync(10_000);
    await stored;
    expect(await storage.getItem('key')).toBe('value');
    vi.useRealTimers();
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
