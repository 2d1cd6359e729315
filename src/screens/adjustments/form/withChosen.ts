import { withoutGaps } from '@/foundation/withoutGaps';

interface Named {
  id: string | null;
  name: string | null;
}

/** A menu with what a record already names, which may have left it since: what is sent must be read. */
export function withChosen(
  menu: readonly (Named | null)[] | null | undefined,
  chosen: Named | null | undefined | false,
): Named[] {
  const offered = withoutGaps(menu);
  return chosen && !offered.some(({ id }) => id === chosen.id) ? [...offered, chosen] : offered;
}
