import { withoutGaps } from '@/foundation/withoutGaps';

interface Page<Row> {
  data: readonly (Row | null)[] | null;
  pagination: { hasMorePages: boolean | null } | null;
}

/** Looks for one record where the service tells only a list, page by page. */
export async function findInPages<Row>(
  ask: (page: number) => Promise<Page<Row> | null | undefined>,
  isMeant: (row: Row) => boolean,
): Promise<Row | undefined> {
  for (let page = 1; ; page += 1) {
    const answer = await ask(page);
    const found = withoutGaps(answer?.data).find(isMeant);
    if (found || !answer?.pagination?.hasMorePages) return found;
  }
}
