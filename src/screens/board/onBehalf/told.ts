import { saysWhatWasSent } from '@/api/alike';
import type { ResultOf } from '@/api/graphql';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { DayRecord } from '../entry';
import type { getSignInInfo } from './onBehalfDocuments';

type SignInInfo = NonNullable<ResultOf<typeof getSignInInfo>['get_sign_in_info']>;

export type Workplaces = SignInInfo['allowed_locations'] | undefined;

/** Where somebody is said to be; what was not chosen is null. */
export interface ToldPlace {
  workplaceId: string | null;
  placeId: string | null;
}

/** What the manager says of somebody else. */
export interface Told extends ToldPlace {
  /** "YYYY-MM-DD HH:mm"; null for what the service proposes. */
  time: string | null;
  isRemote: boolean;
}

export const placesIn = (workplaces: Workplaces, id: string | null) =>
  withoutGaps(withoutGaps(workplaces).find((workplace) => workplace.id === id)?.locations);

/** A workplace with a single place in it needs no second choice. */
export function atWorkplace(workplaces: Workplaces, workplaceId: string): ToldPlace {
  const [first, ...others] = placesIn(workplaces, workplaceId);
  return { workplaceId, placeId: others.length === 0 ? (first?.id ?? null) : null };
}

/** Where somebody is said to be. Without a choice it is the only workplace, unless they work remotely. */
export function toldPlace({ workplaceId, placeId }: ToldPlace, workplaces: Workplaces, isRemote: boolean) {
  const [only, ...others] = withoutGaps(workplaces);
  const isMeant = !workplaceId && !isRemote && others.length === 0;
  return isMeant && only?.id ? atWorkplace(workplaces, only.id) : { workplaceId, placeId };
}

export type Step = 'sign_in' | 'sign_out';

type Mark = Pick<DayRecord, `${Step}_${'time' | 'location_name'}` | 'from_home'>;

/** Whether a record says what was told. It names a workplace or a place in it, and for remote work maybe none. */
export function saysSo(record: Mark, step: Step, told: Told, workplaces: Workplaces) {
  const workplace = withoutGaps(workplaces).find(({ id }) => id === told.workplaceId);
  const place = placesIn(workplaces, told.workplaceId).find(({ id }) => id === told.placeId);
  const named = record[`${step}_location_name`];
  const isThere =
    Number(record.from_home) === 1 || [workplace?.name, place?.name].includes(named ?? undefined);
  return saysWhatWasSent(
    [record[`${step}_time`], told.time],
    [isThere ? told.workplaceId : named, told.workplaceId],
  );
}
