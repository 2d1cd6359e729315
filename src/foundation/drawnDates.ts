import { createContext, useContext } from 'react';
import { c as useKept } from 'react/compiler-runtime';

declare module 'react/compiler-runtime' {
  export function c(size: number): unknown[];
}

/** The locale of the dates on the screen. With another one everything below is drawn anew, and nothing begins anew. */
export const DateLocale = createContext('en');

const EMPTY = Symbol.for('react.memo_cache_sentinel');

/**
 * What a component keeps from one drawing to the next: the compiler has each of them ask for it, under the name `c`. Texts of
 * dates are among it, and nothing else tells them that the names of days and months have changed. So is what follows from the
 * present day, which is another one after midnight.
 */
function useMemory(size: number) {
  'use no memo';
  const locale = useContext(DateLocale);
  const day = new Date().setHours(0, 0, 0, 0);
  const memory = useKept(size + 2);
  if (memory[size] !== locale || memory[size + 1] !== day) {
    memory.fill(EMPTY);
    memory[size] = locale;
    memory[size + 1] = day;
  }
  return memory;
}

export { useMemory as c };
