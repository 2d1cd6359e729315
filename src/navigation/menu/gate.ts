import { passesGate } from '@/foundation/privileges';
import type { UserProfile } from '@/state/types';

/** Who is offered something; without conditions everybody. */
export interface Gate {
  /** Rights of which any one will do. */
  rights?: readonly string[];
  /** The company's business partner needs none of the rights. */
  allowBP?: boolean;
  /** What else must be true of the user. */
  when?: (user: UserProfile) => boolean;
}

export const isOpenTo = (user: UserProfile, { rights, allowBP, when }: Gate) =>
  (!rights || passesGate(user, { reqireMain: rights, allowBP })) && (!when || when(user));
