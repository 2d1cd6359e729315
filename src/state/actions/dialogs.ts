import type { Attempts } from '@/api/sendNew';
import type { EditAttRequest } from '@/api/wrappers/requests';
import type { AcceptWithEdit, EditAttRequestModalData, SignInInfoModal } from '../user/dialogs';

/** Shows where and how a record was signed in and out; without a payload the overlay closes. */
export const toggleSignInInfoModal = (payload: SignInInfoModal = { isVisible: false, signIn: {} }) =>
  ({ type: 'TOGGLE_SIGN_IN_INFO_MODAL', payload }) as const;

/** Opens the dialog that asks for a correction of a recorded day. */
export const showEditAttRequestModal = (data: EditAttRequestModalData) =>
  ({ type: 'SHOW_EDIT_ATT_REQUEST_MODAL', payload: { data } }) as const;

export const hideEditAttRequestModal = () => ({ type: 'HIDE_EDIT_ATT_REQUEST_MODAL' }) as const;

/**
 * Sends the correction. The dialog closes with its success; a refusal is read in it. `attempts` are those of the dialog, and `ended`
 * hears, also once it is closed, whether the correction was saved.
 */
export const editAttRequestModalAttempt = (
  payload: EditAttRequest,
  attempts: Attempts = {},
  ended?: (isSaved: boolean) => void,
) => ({ type: 'EDIT_ATT_REQUEST_MODAL_ATTEMPT', payload, attempts, ended }) as const;

export const editAttRequestModalSuccess = () => ({ type: 'EDIT_ATT_REQUEST_MODAL_SUCCESS' }) as const;

/** `present` is what the day says by now, where somebody else has changed it. */
export const editAttRequestModalFailed = (message: string, present?: EditAttRequestModalData) =>
  ({ type: 'EDIT_ATT_REQUEST_MODAL_FAILED', payload: { message, present } }) as const;

/** The service accepts a request only with corrected times: opens the dialog that asks for them. */
export const showAcceptRequestWithEdit = (payload: AcceptWithEdit) =>
  ({ type: 'SHOW_ACCEPT_REQUEST_WITH_EDIT', payload }) as const;

export const hideAcceptRequestWithEdit = () => ({ type: 'HIDE_ACCEPT_REQUEST_WITH_EDIT' }) as const;

/** Opens or closes the form for petty cash that was spent. */
export const toggleAddExpenseModal = (payload: boolean) =>
  ({ type: 'TOGGLE_ADD_EXPENSE_MODAL', payload }) as const;
