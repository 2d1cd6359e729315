import type { FaceSuccess } from '../user/roster';

export const changeRosterSearch = (payload: string) => ({ type: 'CHANGE_ROSTER_SEARCH', payload }) as const;

/** Whether this shared device serves as a kiosk. */
export const keepKiosk = (payload: boolean) => ({ type: 'KEEP_KIOSK', payload }) as const;

/** Tells whoever has just been recorded at a kiosk so, with their face and name; `message` is a translation key. */
export const showFaceSwalSuccess = (
  message: string,
  employeeName: string,
  face: FaceSuccess['face'],
  actionType: FaceSuccess['actionType'],
) => ({ type: 'SHOW_FACE_SWAL_SUCCESS', payload: { message, employeeName, face, actionType } }) as const;

export const hideFaceSwalSuccess = () => ({ type: 'HIDE_FACE_SWAL_SUCCESS' }) as const;
