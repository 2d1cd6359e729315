/*
 * Makes the plain actions about the managed employees, their names and their penalties. Attempts
 * that ask for a page carry the question, successes the answer, and failures only their type. Both
 * penalty attempts go through `questionOf`, so their payloads have one shape and differ by type
 * alone.
 */
import type { EmployeesQuestion, PenaltiesQuestion } from '@/api/wrappers/employees';
import type { DailyStatuses, EmployeesPage, PenaltiesPage } from '../user/employees';

/** Fetches a page of the employees whom the user manages. */
export const fetchMyEmployeesAction = (status: EmployeesQuestion['status'], page: number) =>
  ({ type: 'FETCH_MY_EMPLOYEES_ATTEMPT', payload: { status, page } }) as const;

/**
 * The statuses travel beside the payload, not inside it.
 */
export const fetchMyEmployeesSuccess = (payload: EmployeesPage, dailyStatus: DailyStatuses) =>
  ({ type: 'FETCH_MY_EMPLOYEES_SUCCESS', payload, dailyStatus }) as const;

export const fetchMyEmployeesFailed = () => ({ type: 'FETCH_MY_EMPLOYEES_FAILED' }) as const;

export const fetchEmployeesNamesAction = () => ({ type: 'FETCH_EMPLOYEES_NAMES_ATTEMPT' }) as const;

/**
 * Typed `unknown`, so a reader has to narrow it before use.
 */
export const fetchEmployeesNamesSuccess = (payload: unknown) =>
  ({ type: 'FETCH_EMPLOYEES_NAMES_SUCCESS', payload }) as const;

type PenaltiesParts = [filter: PenaltiesQuestion['filter'], page: number, name?: string, managed?: boolean];

/**
 * Turns positions into names: `(filter, 2)` becomes `{ filter, page: 2, name: undefined, managed:
 * undefined }`.
 */
const questionOf = (...[filter, page, name, managed]: PenaltiesParts) => ({ filter, page, name, managed });

/** Fetches the employees' penalties from their first page on. */
export const fetchEmployeesPenalties = (...asked: PenaltiesParts) =>
  ({ type: 'FETCH_EMPLOYEES_PENALTIES_ATTEMPT', payload: questionOf(...asked) }) as const;

/** Fetches a further page of them. */
export const fetchExtraEmployeesPenalties = (...asked: PenaltiesParts) =>
  ({ type: 'FETCH_EXTRA_EMPLOYEES_PENALTIES_ATTEMPT', payload: questionOf(...asked) }) as const;

/**
 * Doesn't tell which of the two attempts it answers.
 */
export const fetchEmployeesPenaltiesSuccess = (payload: PenaltiesPage) =>
  ({ type: 'FETCH_EMPLOYEES_PENALTIES_SUCCESS', payload }) as const;

export const fetchEmployeesPenaltiesFailed = () => ({ type: 'FETCH_EMPLOYEES_PENALTIES_FAILED' }) as const;
