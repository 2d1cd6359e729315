import type { FilePlace } from './types';

/** Nobody waits for longer to send what they have. */
const PATIENCE = 2 * 60_000;

const coming = new Set<{ into?: FilePlace; isLate: boolean }>();
const listeners = new Set<() => void>();

function tell() {
  for (const listener of listeners) listener();
}

/** Marks the time in which a file that the user picks is on its way, also while it is read or made smaller. */
export async function preparing<Prepared>(work: Promise<Prepared>, into?: FilePlace): Promise<Prepared> {
  const file = { into, isLate: false };
  coming.add(file);
  tell();
  const patience = setTimeout(() => {
    file.isLate = true;
    tell();
  }, PATIENCE);
  try {
    return await work;
  } finally {
    clearTimeout(patience);
    // Whoever waits for the file has it by then.
    setTimeout(() => {
      coming.delete(file);
      tell();
    });
  }
}

/** Whether somebody waits for a file. */
export const isPreparing = () => [...coming].some(({ isLate }) => !isLate);

/** Whether what a form sends waits for a file. */
export const lacksFile = (form: string) =>
  [...coming].some(({ into, isLate }) => !isLate && into?.form === form);

/** Whether a file is still to come, however late. */
export const isComingInto = (box: string) => [...coming].some(({ into }) => into?.box === box);

/** The listener is called whenever one of these answers may have changed; the result ends the subscription. */
export function subscribeToPreparing(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}
