import { randomId } from './randomId';
import { storage } from './storage';

const ids = new Map<string, Promise<string>>();

async function readOrMake(name: string) {
  const kept = await storage.getItem(name);
  if (kept) return kept;
  const id = randomId();
  await storage.setItem(name, id);
  return id;
}

/** A random id that this device keeps from its first use on. */
export function keptId(name: string): Promise<string> {
  // Two first uses at once must not make two ids.
  const id = ids.get(name) ?? readOrMake(name);
  ids.set(name, id);
  id.catch(() => ids.delete(name));
  return id;
}
