/*
 * Fetches a page of the roster, flattens its entries into rows and puts them in the store with the
 * pagination. The page comes through forThisList, which is told the list and the page, and isReset
 * travels on to the success action.
 */
import { put } from 'typed-redux-saga';
import type { gqlRoster } from '@/api/documents/attendance';
import type { ResultOf } from '@/api/graphql';
import { gqlFetchRoster } from '@/api/wrappers/signIns';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { ActionOf } from '../../actions';
import { expected } from '../../workers/expected';
import { forThisList } from '../../workers/outdated';
import { reportError } from '../../workers/reportError';
import { guard, onEvery } from '../../workers/watch';
import { fetchRosterFailed, fetchRosterSuccess } from '../actions/roster';
import type { RosterRow } from '../user/roster';

/**
 * Both types are derived from the query document, so a change to its fields shows up here and in
 * rowOf when types are checked.
 */
type Page = NonNullable<ResultOf<typeof gqlRoster>['getUsersOfficeSignInOutInfo']>;
type Entry = NonNullable<NonNullable<Page['data']>[number]>;

/**
 * Nearly every level may be missing. Someone without a sign-in today still gets a row, with the
 * times and the working status undefined.
 */
const rowOf = ({ user, getTodaySignIn: today, sign_in_out_button_status }: Entry): RosterRow => ({
  user_id: user?.id,
  user_name: user?.name,
  sign_in_time: today?.sign_in_time,
  sign_out_time: today?.sign_out_time,
  button_status: sign_in_out_button_status?.show,
  working_status: today?.working_status,
  face_id: user?.face?.id,
  face_path: user?.face?.path,
  allow_break: user?.employee?.permission_leaves_break_setting?.breakSetting?.allow_break,
  on_break: user?.on_break,
});

function* handleRosterSaga({ payload }: ActionOf<'FETCH_ROSTER_ATTEMPT'>) {
  const { data } = yield* forThisList('employeeRoster', payload.page, () => gqlFetchRoster(payload));
  // Has to come before the rows are read, since a missing answer would have no data or pagination
  // to take.
  const page = expected(data?.getUsersOfficeSignInOutInfo);
  // Gaps go first because rowOf takes an entry apart and would throw on null.
  const rows = withoutGaps(page.data).map(rowOf);
  yield* put(fetchRosterSuccess({ pagination: page.pagination, data: rows }, payload.isReset));
}

export const rosterWatchers = [
  onEvery('FETCH_ROSTER_ATTEMPT', guard(handleRosterSaga, fetchRosterFailed, reportError)),
];
