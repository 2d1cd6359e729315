/** Phones have no such key: there a long press offers the same. */
export const onDeleteKey = (_element: unknown, _remove: () => void): (() => void) | undefined => undefined;
