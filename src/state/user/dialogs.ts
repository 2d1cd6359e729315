import type { acceptRequestMutation } from '@/api/documents/request-review';
import type { ResultOf } from '@/api/graphql';
import type { Patches } from '../patches';
import type { AttendanceRecord } from '../types';

// Dialogs that open from several screens. Each is mounted once, beside the other overlays.

export interface SignInInfoModal {
  isVisible: boolean;
  signIn: AttendanceRecord;
}

/** The recorded day that is to be corrected. */
export interface EditAttRequestModalData {
  id?: string | null;
  emp_id?: string | null;
  /** Whose it is, for others. */
  name?: string | null;
  date?: string | null;
  sign_in_time?: string | null;
  sign_out_time?: string | null;
  /** From when until when one may sign in, where the opener knows it. */
  opening?: string | null;
  closing?: string | null;
  /** 1 for a day of remote work. */
  home?: number | null;
  from_home_field?: 'home' | 'field';
}

/** What is recorded of a day, as the dialog shows it. Flags may come as texts. */
export const asRecorded = ({ sign_in_time, sign_out_time, from_home, from_field }: AttendanceRecord) =>
  ({
    sign_in_time: sign_in_time || null,
    sign_out_time: sign_out_time || null,
    home: Number(from_home) ? 1 : 0,
    from_home_field: Number(from_field) ? 'field' : 'home',
  }) satisfies EditAttRequestModalData;

/** The answer to an acceptance that needs corrected times, with the request's id. */
export type AcceptWithEdit = Extract<
  ResultOf<typeof acceptRequestMutation>['accept'],
  { __typename: 'EditAttendanceAndAcceptRequestException' }
> & {
  reqId: string;
  /** Files were attached to the acceptance, which corrected times can't take along. */
  losesFiles: boolean;
};

interface DialogFields {
  signInInfoModal: SignInInfoModal;
  editAttRequestModal: {
    isVissible: boolean;
    isLoading: boolean;
    /** Why the service refused the last attempt. */
    modalMessage: string;
  };
  editAttRequestModalData: EditAttRequestModalData;
  acceptReqWithEdit: { isOpen: boolean; data: AcceptWithEdit | null; workTimingId: string | null };
  isAddExpenseModalOpen: boolean;
}

export const dialogFields: DialogFields = {
  signInInfoModal: { isVisible: false, signIn: {} },
  editAttRequestModal: { isVissible: false, isLoading: false, modalMessage: '' },
  editAttRequestModalData: {},
  acceptReqWithEdit: { isOpen: false, data: null, workTimingId: null },
  isAddExpenseModalOpen: false,
};

const { editAttRequestModal, editAttRequestModalData, acceptReqWithEdit } = dialogFields;

export const dialogPatches: Patches<DialogFields> = {
  TOGGLE_SIGN_IN_INFO_MODAL: ({ payload }) => ({ signInInfoModal: payload }),

  SHOW_EDIT_ATT_REQUEST_MODAL: ({ payload }) => ({
    editAttRequestModal: { ...editAttRequestModal, isVissible: true },
    editAttRequestModalData: payload.data,
  }),
  HIDE_EDIT_ATT_REQUEST_MODAL: () => ({ editAttRequestModal, editAttRequestModalData }),
  EDIT_ATT_REQUEST_MODAL_ATTEMPT: (_action, state) => ({
    editAttRequestModal: { ...state.editAttRequestModal, isLoading: true },
  }),
  EDIT_ATT_REQUEST_MODAL_SUCCESS: () => ({ editAttRequestModal }),
  EDIT_ATT_REQUEST_MODAL_FAILED: ({ payload }, state) => ({
    editAttRequestModal: {
      ...state.editAttRequestModal,
      isLoading: false,
      modalMessage: payload.message,
    },
    editAttRequestModalData: { ...state.editAttRequestModalData, ...payload.present },
  }),

  SHOW_ACCEPT_REQUEST_WITH_EDIT: ({ payload }) => ({
    acceptReqWithEdit: { isOpen: true, data: payload, workTimingId: payload.workTiming?.id ?? null },
  }),
  HIDE_ACCEPT_REQUEST_WITH_EDIT: () => ({ acceptReqWithEdit }),

  TOGGLE_ADD_EXPENSE_MODAL: ({ payload }) => ({ isAddExpenseModalOpen: payload }),
};
