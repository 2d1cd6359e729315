/*
 * Makes the plain actions that file permissions, leaves and days at home. Attempts carry their
 * fields under `payload`, successes carry nothing but their type, and a single failure action
 * serves them all.
 */
import type { Requestable, SickLeave } from '@/api/wrappers/requests';

// Each files a request of its kind; the shift or assignment to which it is tied comes last.

type Tie = Requestable | null;

/**
 * The first three arguments are all strings, so the compiler won't notice a swap. A tie left out
 * stays undefined and an explicit null stays null; both reach the payload as they are.
 */
export const createPermissionAction = (from: string, to: string, requestDay: string, requestable?: Tie) =>
  ({ type: 'CREATE_PERMISSION_ATTEMPT', payload: { from, to, requestDay, requestable } }) as const;

export const createPermissionSuccess = () => ({ type: 'CREATE_PERMISSION_SUCCESS' }) as const;

/**
 * The flag stands before the tie: to give a tie alone, pass `undefined` third, which the default
 * turns into false.
 */
export const createNormalLeavesAction = (
  from: string,
  to: string,
  deducted_from_emergency = false,
  requestable?: Tie,
) =>
  ({
    type: 'CREATE_NORMAL_LEAVE_ATTEMPT',
    payload: { from, to, deducted_from_emergency, requestable },
  }) as const;

export const createNormalLeaveSuccess = () => ({ type: 'CREATE_NORMAL_LEAVE_SUCCESS' }) as const;

export const createEmergencyLeavesAction = (from: string, to: string) =>
  ({ type: 'CREATE_EMERGENCY_LEAVE_ATTEMPT', payload: { from, to } }) as const;

/** Of an unpaid leave too. */
export const createEmergencyLeaveSuccess = () => ({ type: 'CREATE_EMERGENCY_LEAVE_SUCCESS' }) as const;

export const createUnpaidLeavesAction = (from: string, to: string, requestable?: Tie) =>
  ({ type: 'CREATE_UNPAID_LEAVE_ATTEMPT', payload: { from, to, requestable } }) as const;

/**
 * `half_day` comes before `half`; both are strings, so swapped arguments still compile.
 */
export const createHalfDayLeaveAction = (
  half_day: string,
  half: string,
  deducted_from_emergency = false,
  requestable?: Tie,
) =>
  ({
    type: 'CREATE_HALF_DAY_LEAVE_ATTEMPT',
    payload: { half_day, half, deducted_from_emergency, requestable },
  }) as const;

export const createHalfDayLeaveSuccess = () => ({ type: 'CREATE_HALF_DAY_LEAVE_SUCCESS' }) as const;

export const createFlexHomeAction = (req_day: string, requestable?: Tie) =>
  ({ type: 'CREATE_FLEX_HOME_ATTEMPT', payload: { req_day, requestable } }) as const;

export const createFlexHomeSuccess = () => ({ type: 'CREATE_FLEX_HOME_SUCCESS' }) as const;

/** A day at home in exchange for another one. */
export const createInsteadHomeAction = (req_day: string, ex_day: string, requestable?: Tie) =>
  ({ type: 'CREATE_INSTEAD_HOME_ATTEMPT', payload: { req_day, ex_day, requestable } }) as const;

export const createInsteadHomeSuccess = () => ({ type: 'CREATE_INSTEAD_HOME_SUCCESS' }) as const;

/**
 * Copies the fields one level deep: replacing a field of the caller's object later doesn't change
 * the action, but nested values stay shared.
 */
export const upsertSickRequestAction = (fields: SickLeave) =>
  ({ type: 'UPSERT_SICK_REQUEST_ATTEMPT', payload: { ...fields } }) as const;

export const createSickLeaveSuccess = () => ({ type: 'CREATE_SICK_LEAVE_SUCCESS' }) as const;

/**
 * Names no kind, so a handler can't tell from this action alone which request failed.
 */
export const createRequestFailed = () => ({ type: 'CREATE_REQUEST_FAILED' }) as const;
