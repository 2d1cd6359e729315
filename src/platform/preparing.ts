let inWork = 0;
const listeners = new Set<() => void>();

function count(change: number) {
  inWork += change;
  for (const listener of listeners) listener();
}

/** Marks the time in which a file that the user has picked is still read or made smaller. */
export async function preparing<Prepared>(work: Promise<Prepared>): Promise<Prepared> {
  count(1);
  try {
    return await work;
  } finally {
    // Whoever waits for the file has it by then.
    setTimeout(() => count(-1));
  }
}

export const isPreparing = () => inWork > 0;

/** The listener is called whenever `isPreparing()` may have changed; the result ends the subscription. */
export function subscribeToPreparing(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}
