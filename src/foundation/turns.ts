import { PRIVILEGES, passesGate } from './privileges';
import type { SessionProfile } from './session';

type Acceptors = readonly (string | number | null)[] | null | undefined;

const businessPartner = { reqireMain: [PRIVILEGES.BUSINESS_PARTNER_PRIVILEGES] };

/**
 * Whether the user's word is awaited. Managers decide in turn: nobody named means any of them, and without a list only a
 * business partner may, who needn't wait at all. Ids come as numbers with requests, as texts with loans.
 */
export function isAwaited(user: SessionProfile, acceptors: Acceptors) {
  if (passesGate(user, businessPartner)) return true;
  return acceptors?.length === 0 || Boolean(acceptors?.some((id) => String(id) === String(user.id)));
}

/** Whether somebody else is named whose word is awaited now, and not the user's. */
export const isOthersTurn = (user: SessionProfile, acceptors: Acceptors) =>
  Boolean(acceptors?.some((id) => id !== null)) && !isAwaited(user, acceptors);
