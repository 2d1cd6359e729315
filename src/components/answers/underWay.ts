import { useSyncExternalStore } from 'react';

interface Saving {
  kind: string;
  id: string | null;
}

let underWay: readonly Saving[] = [];
const listeners = new Set<() => void>();

function change(next: typeof underWay) {
  underWay = next;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Saves what a form makes of a record. Whoever leaves the form meanwhile finds the record's card busy until that has ended. */
export async function keepBusy(kind: string, id: string | null, save: () => Promise<unknown>) {
  const own = { kind, id };
  change([...underWay, own]);
  try {
    await save();
  } finally {
    change(underWay.filter((saving) => saving !== own));
  }
}

/** Tells of each record of a kind whether a form is saving it. */
export function useUnderWay(kind: string) {
  const present = useSyncExternalStore(subscribe, () => underWay);
  return (id: string | null) => present.some((saving) => saving.kind === kind && saving.id === id);
}
