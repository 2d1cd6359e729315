import type { signOutMutation } from '../../api/documents/attendance';
import type { VariablesOf } from '../../api/graphql';
import type { Patches } from '../patches';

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

interface RosterFields {
  rosterSearch: string;
  showSuccessSignInOutModal: FaceSuccess;
  rosterForceSignOutAlert: { data: ForcedSignOut | null; isQuickRoster: boolean };
}

export const rosterFields: RosterFields = {
  rosterSearch: '',
  showSuccessSignInOutModal: { isOpen: false, message: '', face: null, employeeName: '', actionType: null },
  rosterForceSignOutAlert: { data: null, isQuickRoster: false },
};

const { showSuccessSignInOutModal } = rosterFields;

export const rosterPatches: Patches<RosterFields> = {
  CHANGE_ROSTER_SEARCH: ({ payload }) => ({ rosterSearch: payload }),
  SHOW_FACE_SWAL_SUCCESS: ({ payload }) => ({ showSuccessSignInOutModal: { isOpen: true, ...payload } }),
  HIDE_FACE_SWAL_SUCCESS: () => ({ showSuccessSignInOutModal }),
  TOGGLE_ROSTER_FORCE_SIGN_OUT_ALERT: ({ payload }) => ({ rosterForceSignOutAlert: payload }),
};
