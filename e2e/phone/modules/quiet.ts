const nothing = () => {};

/** Functions that have nothing to do on a phone without a body. */
export const quiet = (...names: string[]) => Object.fromEntries(names.map((name) => [name, nothing]));

/** What every module that tells of events has. */
export const emitter = quiet('addListener', 'removeListeners');
