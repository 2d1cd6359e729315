import { isAlertOpen } from '@/platform/alert';
import { isPreparing } from '@/platform/preparing';
import { presentSession } from './session';

const kinds = new Set<() => boolean>();
/** What is on its way. */
const works = new Set<{ isWaitedFor: () => boolean }>();

/** Has a kind of entries tell whether one of them would be lost if the application went. */
export const countAsEntered = (isHeld: () => boolean) => void kinds.add(isHeld);

/** Whether somebody has entered something that is neither saved nor given up. */
export const isSomethingEntered = () => [...kinds].some((isHeld) => isHeld());

/** Something is on its way. The result ends it, and nothing else, however often or late it is called. */
export function beginWork(isWaitedFor = () => true) {
  const work = { isWaitedFor };
  works.add(work);
  return () => void works.delete(work);
}

/**
 * Counts as work until whoever waits for the result has gone on with it. Once they have logged out it doesn't count: it may never come.
 */
export async function asWork<Result>(result: Promise<Result>) {
  const session = presentSession();
  const end = beginWork(() => presentSession() === session);
  try {
    return await result;
  } finally {
    setTimeout(end);
  }
}

/** Whether somebody is in the middle of something, or still has something to read: a new start would take it from them. */
export const isUnfinished = () =>
  [...works].some((work) => work.isWaitedFor()) || isSomethingEntered() || isPreparing() || isAlertOpen();
