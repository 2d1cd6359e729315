/*
 * Keeps one flag for the filing of several kinds of requests: attempts raise it, and a success or
 * the shared CREATE_REQUEST_FAILED lowers it.
 */
import type { Patches } from '../../patches';

export interface RequestFields {
  /** A request is being filed. */
  creatingRequestsStatus: boolean;
}

const busy = () => ({ creatingRequestsStatus: true });

const done = () => ({ creatingRequestsStatus: false });

/**
 * A sick request begins with UPSERT_SICK_REQUEST_ATTEMPT but ends with CREATE_SICK_LEAVE_SUCCESS,
 * so that pair can't be matched by name.
 */
export const requestPatches: Patches<RequestFields> = {
  CREATE_PERMISSION_ATTEMPT: busy,
  CREATE_PERMISSION_SUCCESS: done,
  CREATE_NORMAL_LEAVE_ATTEMPT: busy,
  CREATE_NORMAL_LEAVE_SUCCESS: done,
  CREATE_EMERGENCY_LEAVE_ATTEMPT: busy,
  CREATE_EMERGENCY_LEAVE_SUCCESS: done,
  CREATE_UNPAID_LEAVE_ATTEMPT: busy,
  CREATE_HALF_DAY_LEAVE_ATTEMPT: busy,
  CREATE_HALF_DAY_LEAVE_SUCCESS: done,
  CREATE_FLEX_HOME_ATTEMPT: busy,
  CREATE_FLEX_HOME_SUCCESS: done,
  CREATE_INSTEAD_HOME_ATTEMPT: busy,
  CREATE_INSTEAD_HOME_SUCCESS: done,
  UPSERT_SICK_REQUEST_ATTEMPT: busy,
  CREATE_SICK_LEAVE_SUCCESS: done,
  CREATE_REQUEST_FAILED: done,
};
