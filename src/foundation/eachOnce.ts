/** By what a record is known among others; nothing where it has no id. Records of two types may share their numbers. */
export function identityOf(record: unknown) {
  if (typeof record !== 'object' || record === null || !('id' in record) || record.id == null)
    return undefined;
  return `${'__typename' in record ? record.__typename : ''} ${record.id}`;
}

/**
 * Joins the pages of a list. A record that was filed meanwhile pushes another one onto the next page too: it stands once, where it
 * stood first and as it was told last.
 */
export const eachOnce = <Row>(rows: readonly Row[]): Row[] => [
  ...new Map(rows.map((row, place) => [identityOf(row) ?? place, row])).values(),
];

/** Rows that were fetched anew take the place of as many as were `held` when they were asked for. Whoever has read on meanwhile keeps the rest. */
export const renewedRows = <Row>(rows: readonly Row[], present: readonly Row[], held: number) =>
  eachOnce([...rows, ...present.slice(held)]);
