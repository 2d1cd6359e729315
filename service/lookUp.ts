import { groupBy } from '@/foundation/groups';

/**
 * Finds the rows of a list by a key without reading all of them each time: a company may have thousands of people. The list
 * may grow or be replaced; a row never changes its key.
 */
export function lookUpBy<Row>(keyOf: (row: Row) => string) {
  const known = new WeakMap<readonly Row[], { length: number; last?: Row; groups: Map<string, Row[]> }>();

  return (rows: readonly Row[], key: string): readonly Row[] => {
    const last = rows.at(-1);
    let index = known.get(rows);
    if (index?.length !== rows.length || index.last !== last) {
      index = { length: rows.length, last, groups: groupBy(rows, keyOf) };
      known.set(rows, index);
    }
    return index.groups.get(key) ?? [];
  };
}
