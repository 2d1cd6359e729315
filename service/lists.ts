/** One page of a list, as every paged answer gives it; pages count from 1. */
export function pageOf<Item>(
  items: Item[],
  size: number | null | undefined,
  page: number | null | undefined,
) {
  const perPage = Math.max(1, size ?? 10);
  const currentPage = Math.max(1, page ?? 1);
  const start = (currentPage - 1) * perPage;
  const data = items.slice(start, start + perPage);
  const lastPage = Math.max(1, Math.ceil(items.length / perPage));
  return {
    data,
    paginatorInfo: {
      total: items.length,
      count: data.length,
      perPage,
      currentPage,
      lastPage,
      firstItem: data.length > 0 ? start + 1 : null,
      lastItem: data.length > 0 ? start + data.length : null,
      hasMorePages: currentPage < lastPage,
    },
  };
}

/** The id and name of one record of a list. */
export function nameIn(
  records: readonly { id: string; name: string }[],
  id: string | number | null | undefined,
) {
  const found = records.find((known) => known.id === String(id));
  return found && { id: found.id, name: found.name };
}
