import type { ResultOf } from '@/api/graphql';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { getSignInInfo } from './onBehalfDocuments';

type SignInInfo = NonNullable<ResultOf<typeof getSignInInfo>['get_sign_in_info']>;

export type Workplaces = SignInInfo['allowed_locations'] | undefined;

/** Where somebody is said to be; what was not chosen is null. */
export interface ToldPlace {
  workplaceId: string | null;
  placeId: string | null;
}

export const placesIn = (workplaces: Workplaces, id: string | null) =>
  withoutGaps(withoutGaps(workplaces).find((workplace) => workplace.id === id)?.locations);

/** A workplace with a single place in it needs no second choice. */
export function atWorkplace(workplaces: Workplaces, workplaceId: string): ToldPlace {
  const [first, ...others] = placesIn(workplaces, workplaceId);
  return { workplaceId, placeId: others.length === 0 ? (first?.id ?? null) : null };
}

/** "YYYY-MM-DD HH:mm" with another day or time of day. */
export function changedMoment(moment: string, picked: string, part: 'day' | 'time') {
  const [day, time] = moment.split(' ');
  return part === 'day' ? `${picked} ${time}` : `${day} ${picked}`;
}
