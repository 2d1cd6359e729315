function idOf(row: unknown) {
  return typeof row === 'object' && row !== null && 'id' in row ? String(row.id) : 'row';
}

/**
 * A key for each row that stays with it when rows above it go. Ids alone may repeat: records of two kinds share
 * their numbers, and a row may move onto the next page while that is fetched.
 */
export function rowKeys(rows: readonly unknown[]) {
  const seen = new Map<string, number>();
  return rows.map((row) => {
    const id = idOf(row);
    const times = (seen.get(id) ?? 0) + 1;
    seen.set(id, times);
    return `${id}/${times}`;
  });
}
