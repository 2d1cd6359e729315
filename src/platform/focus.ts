/** Screen readers of phones find a new screen by themselves. */
export function focusOn(_view: unknown) {}
