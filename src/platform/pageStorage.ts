/** A phone keeps what the application holds. */
export const readForPage = (_name: string): string | null => null;

export const keepForPage = (_name: string, _text: string | null) => {};
