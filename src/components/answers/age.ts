/** For so many milliseconds an answer is taken as still true by whoever looks at it: others decide and work meanwhile. */
const OLD = 5 * 60_000;

/** Whether what was asked for at that moment has to be fetched anew for somebody who comes back to it. */
export const isOld = (askedAt = 0) => Date.now() - askedAt >= OLD;
