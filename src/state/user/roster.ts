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

export interface RosterFields {
  /** By name. */
  rosterSearch: string;
  showSuccessSignInOutModal: FaceSuccess;
}

const { showSuccessSignInOutModal } = rosterFields;

export const rosterPatches: Patches<RosterFields> = {
  CHANGE_ROSTER_SEARCH: ({ payload }) => ({ rosterSearch: payload }),
  SHOW_FACE_SWAL_SUCCESS: ({ payload }) => ({ showSuccessSignInOutModal: { isOpen: true, ...payload } }),
  HIDE_FACE_SWAL_SUCCESS: () => ({ showSuccessSignInOutModal }),
};
