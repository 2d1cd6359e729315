/** Has a browser ask before its page goes while that would lose something. A phone keeps the application. */
export const askBeforeUnload = (_wouldLose: () => boolean) => {};
