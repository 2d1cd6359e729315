// Screen readers of phones find a new screen by themselves, and what was pressed on the one before.

export function focusOn(_view: unknown) {}
export function lendFocus(_dialog: unknown) {}
export function leaveFocus() {}
export function returnFocus(_view: unknown) {}
