/*
 * Asks for the managed employees, the employees' names and the penalties, and puts each answer as
 * a success action. The two paged lists go through forThisList with their state field and page, so
 * an answer for a list begun anew since then is not joined to it. Both have a failure action,
 * which lowers their loading flag.
 */
import { put } from 'typed-redux-saga';
import { fetchEmployeesNames } from '@/api/rest';
import { gqlFetchEmployeesPenalties, gqlFetchMyEmployees } from '@/api/wrappers/employees';
import type { ActionOf } from '../../actions';
import { expected } from '../../workers/expected';
import { forThisAccount, forThisList } from '../../workers/outdated';
import { reportError } from '../../workers/reportError';
import { guard, onEvery } from '../../workers/watch';
import {
  fetchEmployeesNamesSuccess,
  fetchEmployeesPenaltiesFailed,
  fetchEmployeesPenaltiesSuccess,
  fetchMyEmployeesFailed,
  fetchMyEmployeesSuccess,
} from '../actions/employees';

function* handleFetchMyEmployeesSaga({ payload }: ActionOf<'FETCH_MY_EMPLOYEES_ATTEMPT'>) {
  const { data } = yield* forThisList('myEmployees', payload.page, () => gqlFetchMyEmployees(payload));
  // The page and the day's counts go into one action, so those in the state come from the same
  // answer.
  yield* put(fetchMyEmployeesSuccess(expected(data?.users), expected(data?.usersStatus)));
}

function* handleFetchEmployeesNamesSaga(_action: ActionOf<'FETCH_EMPLOYEES_NAMES_ATTEMPT'>) {
  const { data } = yield* forThisAccount(fetchEmployeesNames);
  yield* put(fetchEmployeesNamesSuccess(data));
}

/**
 * One success action is enough for first and extra pages, as the reducer tells them apart by
 * currentPage.
 */
function* fetchPenalties({
  payload,
}: ActionOf<'FETCH_EMPLOYEES_PENALTIES_ATTEMPT' | 'FETCH_EXTRA_EMPLOYEES_PENALTIES_ATTEMPT'>) {
  const { data } = yield* forThisList('employeesPenaltis', payload.page, () =>
    gqlFetchEmployeesPenalties(payload),
  );
  yield* put(fetchEmployeesPenaltiesSuccess(expected(data?.hrPenalties)));
}

/**
 * Guarded once for both attempts, so a failure of either lowers the one flag they share.
 */
const handleFetchEmployeesPenaltiesSaga = guard(fetchPenalties, fetchEmployeesPenaltiesFailed, reportError);

export const employeesWatchers = [
  onEvery(
    'FETCH_MY_EMPLOYEES_ATTEMPT',
    guard(handleFetchMyEmployeesSaga, fetchMyEmployeesFailed, reportError),
  ),
  onEvery('FETCH_EMPLOYEES_NAMES_ATTEMPT', guard(handleFetchEmployeesNamesSaga)),
  onEvery('FETCH_EMPLOYEES_PENALTIES_ATTEMPT', handleFetchEmployeesPenaltiesSaga),
  onEvery('FETCH_EXTRA_EMPLOYEES_PENALTIES_ATTEMPT', handleFetchEmployeesPenaltiesSaga),
];
