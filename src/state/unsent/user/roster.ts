/*
 * Keeps the roster of an office's employees, its loading flag and the alert before an early
 * sign-out. An answer replaces the pagination and either begins the rows anew or adds to them.
 * Attempts and failures touch only the flag, so the rows on show stay meanwhile.
 */
import type { gqlRoster, signOutMutation } from '@/api/documents/attendance';
import type { ResultOf, VariablesOf } from '@/api/graphql';
import type { Patches } from '../../patches';

/** An employee of a shared device's office, and how their day stands. */
export interface RosterRow {
  user_id?: string | null;
  user_name?: string | null;
  sign_in_time?: string | null;
  sign_out_time?: string | null;
  /** What they may do next. */
  button_status?: string | null;
  working_status?: string | null;
  face_id?: string | null;
  face_path?: string | null;
  allow_break?: boolean | null;
  on_break?: boolean | null;
}

export interface RosterPage {
  pagination: NonNullable<ResultOf<typeof gqlRoster>['getUsersOfficeSignInOutInfo']>['pagination'];
  data: RosterRow[];
}

/** An early sign-out as it will be sent, with whom it is about. */
export type ForcedSignOut = VariablesOf<typeof signOutMutation> & {
  sign_in?: { employee?: { name?: string | null } | null } | null;
  userImage?: { face: string; extension: string };
};

export interface OfficeRosterFields {
  employeeRoster: RosterPage;
  RosterIsLoading: boolean;
  rosterForceSignOutAlert: { data: ForcedSignOut | null; isQuickRoster: boolean };
}

export const officeRosterPatches: Patches<OfficeRosterFields> = {
  FETCH_ROSTER_ATTEMPT: () => ({ RosterIsLoading: true }),
  // The payload's isReset decides, not the page number: without it Karim's row and then Mona's are
  // both kept. Rows are not compared by user_id.
  FETCH_ROSTER_SUCCESS: ({ payload }, { employeeRoster }) => ({
    RosterIsLoading: false,
    employeeRoster: {
      pagination: payload.data.pagination,
      data: [...(payload.isReset ? [] : employeeRoster.data), ...payload.data.data],
    },
  }),
  FETCH_ROSTER_FAILED: () => ({ RosterIsLoading: false }),
  // The payload is the whole alert, so data and isQuickRoster must both come with each action.
  TOGGLE_ROSTER_FORCE_SIGN_OUT_ALERT: ({ payload }) => ({ rosterForceSignOutAlert: payload }),
};
