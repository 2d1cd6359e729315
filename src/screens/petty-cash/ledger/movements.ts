import type { pettyCashesQuery } from '@/api/documents/pay';
import type { ResultOf } from '@/api/graphql';
import { isDemoAddress, serverOf } from '@/api/servers';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { readProfile } from '@/foundation/session';
import type { Month } from '@/foundation/time';
import { showAlert } from '@/platform/alert';
import { openLink } from '@/platform/links';
import type { Owner } from '../useOwner';

type Page = NonNullable<ResultOf<typeof pettyCashesQuery>['petty_cashes']>;

/** Money that was added to the employee's petty cash, taken from it or spent. */
export type PettyCashMovement = NonNullable<NonNullable<Page['data']>[number]>;

export type StoredFile = NonNullable<NonNullable<PettyCashMovement['files']>[number]>;

const types = ['add', 'deduct', 'expense'];

/** What `pettyCashesQuery` is asked for: all that became of somebody's petty cash in these days. */
export const ledgerOf = (owner: Owner, days: Month) => ({
  emp_id: owner.emp_id,
  input: { ...days, type: types, ...owner },
});

/** Where a stored file can be opened: some paths are places in the public folder of the server. */
export function addressOf(path: string | null | undefined, server: string) {
  if (path?.startsWith('http')) return path;
  const [, place] = path?.match(/public(.*)/) ?? [];
  return place && server + place;
}

export const ownServer = () => serverOf(isDemoAddress(readProfile()?.email));

export async function handleDownloadAttachment({ path }: StoredFile) {
  const address = addressOf(path, ownServer());
  const isOpened =
    address !== undefined &&
    (await openLink(address).then(
      () => true,
      () => false,
    ));
  if (!isOpened) showAlert(localizeFns(textKey("can't open the url")));
}
