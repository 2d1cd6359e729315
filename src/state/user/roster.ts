import type { signOutMutation } from '@/api/documents/attendance';
import type { VariablesOf } from '@/api/graphql';
import type { Patches } from '../patches';
import { rosterFields } from './firstValues';

/** What a kiosk tells whoever has just been recorded there. */
export interface FaceSuccess {
  isOpen: boolean;
  /** A translation key. */
  message: string;
  face: { data: string; mime: string } | null;
  employeeName: string;
  actionType: 'IN' | 'OUT' | null;
}

/** An early sign-out as it will be sent, with whom it is about. */
export type ForcedSignOut = VariablesOf<typeof signOutMutation> & {
  sign_in?: { employee?: { name?: string | null } | null } | null;
  userImage?: { face: string; extension: string };
};

export interface RosterFields {
  /** By name. */
  rosterSearch: string;
  showSuccessSignInOutModal: FaceSuccess;
  rosterForceSignOutAlert: { data: ForcedSignOut | null; isQuickRoster: boolean };
}

const { showSuccessSignInOutModal } = rosterFields;

export const rosterPatches: Patches<RosterFields> = {
  CHANGE_ROSTER_SEARCH: ({ payload }) => ({ rosterSearch: payload }),
  SHOW_FACE_SWAL_SUCCESS: ({ payload }) => ({ showSuccessSignInOutModal: { isOpen: true, ...payload } }),
  HIDE_FACE_SWAL_SUCCESS: () => ({ showSuccessSignInOutModal }),
  TOGGLE_ROSTER_FORCE_SIGN_OUT_ALERT: ({ payload }) => ({ rosterForceSignOutAlert: payload }),
};
