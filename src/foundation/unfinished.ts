import { isAlertOpen } from '@/platform/alert';
import { isPreparing } from '@/platform/preparing';

const kinds = new Set<() => boolean>();
let works = 0;

/** Has a kind of entries tell whether one of them would be lost if the application went. */
export const countAsEntered = (isHeld: () => boolean) => void kinds.add(isHeld);

/** Whether somebody has entered something that is neither saved nor given up. */
export const isSomethingEntered = () => [...kinds].some((isHeld) => isHeld());

/** Something is on its way, from the press on; the result ends it. */
export function beginWork() {
  works += 1;
  return () => {
    works -= 1;
  };
}

/** Counts as work until whoever waits for the result has gone on with it. */
export async function asWork<Result>(result: Promise<Result>) {
  const end = beginWork();
  try {
    return await result;
  } finally {
    setTimeout(end);
  }
}

/** Whether somebody is in the middle of something, or still has something to read: a new start would take it from them. */
export const isUnfinished = () => works > 0 || isSomethingEntered() || isPreparing() || isAlertOpen();
