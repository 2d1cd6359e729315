import { identityOf } from '@/foundation/eachOnce';

/** A key for each row that stays with it when rows above it go. Some rows have no id, and ids may repeat. */
export function rowKeys(rows: readonly unknown[]) {
  const seen = new Map<string, number>();
  return rows.map((row) => {
    const id = identityOf(row) ?? 'row';
    const times = (seen.get(id) ?? 0) + 1;
    seen.set(id, times);
    return `${id}/${times}`;
  });
}
