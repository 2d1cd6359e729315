import type { flexRequestFragment, requestFragment } from '@/api/documents/fragments';
import type { viewAttRequestQuery, viewFlexEditAttQuery } from '@/api/documents/request-review';
import type { FragmentOf, ResultOf } from '@/api/graphql';
import type { AttachmentItem } from '@/components/attachments/attachments';
import type { Merged } from '@/state/merged';

// What the dialogs about attendance corrections are given. Each draws its own overlay and is open as long as it is drawn.

/** A request for a correction: as looked up by its day, or as a row of a list of requests. */
export type CorrectionRequest = Merged<
  NonNullable<ResultOf<typeof viewAttRequestQuery>['view_request']> | FragmentOf<typeof requestFragment>
>;

export interface ReviewEditAttendanceProps extends CorrectionRequest {
  close: () => void;
  /** Somebody else's request, as it is unless told otherwise: whoever may decide attaches files and accepts. */
  isEmp?: boolean;
  accept?: (attachments: AttachmentItem[]) => unknown;
  cancel?: (id: string) => unknown;
}

/** The same on flexible hours. */
export type FlexCorrectionRequest = Merged<
  | NonNullable<ResultOf<typeof viewFlexEditAttQuery>['view_flex_request']>
  | FragmentOf<typeof flexRequestFragment>
>;

export interface RecordedClockIn {
  id?: string | null;
  /** "YYYY-MM-DD HH:mm:ss" */
  clock_in_time?: string | null;
  clock_out_time?: string | null;
}

/** Asks for a correction of a clock-in, or shows a request for one. */
export type FlexEditAttendanceModalProps = {
  dismiss: () => void;
  /** Fetches again what a change may have touched. */
  fetchData?: () => unknown;
} & (({ isViewRequest?: false } & RecordedClockIn) | ({ isViewRequest: true } & FlexCorrectionRequest));

/** A manager's own correction of a day. */
export interface EditAttendanceLogScreenProps {
  signInRecord: { sign_in_id?: string | null };
  emp_id: string;
  name?: string | null;
  /** "YYYY-MM-DD" */
  selectedDay: string;
  close?: () => void;
  /** Runs after a change was saved, before `close`. */
  refetchAllEmployees: () => unknown;
}
