/*
 * Files requests of several kinds so that one whose answer was lost isn't filed twice. filing()
 * builds a saga for a kind from its send function and its success action, and the watchers at the
 * end tie these sagas to action types. A run hands the payload to sendNew together with a way to
 * list the user's requests and to recognise this one among them. What is known of earlier attempts
 * stays in a map outside the sagas, so it outlasts a single run and is there when the user files
 * again.
 */
import { put, select } from 'typed-redux-saga';
import { saysWhatWasSent } from '@/api/alike';
import { recordOf } from '@/api/errors';
import { ownRequests, timesOf } from '@/api/filedRequest';
import { type Attempts, sendNew } from '@/api/sendNew';
import { MayBeSaved } from '@/api/sendOnce';
import {
  gqlCreateEmergencyLeave,
  gqlCreateExchangeHome,
  gqlCreateFlexHome,
  gqlCreateHalfDayLeave,
  gqlCreateNormalLeave,
  gqlCreatePermission,
  gqlCreateUnpaidLeave,
  upsertSickLeavesRequest,
} from '@/api/wrappers/requests';
import type { StoreAction } from '../../actions';
import type { RootState } from '../../store';
import { forThisAccount } from '../../workers/outdated';
import { reportError } from '../../workers/reportError';
import { guard, onEvery } from '../../workers/watch';
import {
  createEmergencyLeaveSuccess,
  createFlexHomeSuccess,
  createHalfDayLeaveSuccess,
  createInsteadHomeSuccess,
  createNormalLeaveSuccess,
  createPermissionSuccess,
  createRequestFailed,
  createSickLeaveSuccess,
} from '../actions/requests';

/** Every kind names its days in its own way. */
interface Entered {
  /**
   * All are optional because a payload carries just the names of its own kind.
   */
  from?: string;
  to?: string;
  sick_from?: string;
  sick_to?: string;
  requestDay?: string;
  half_day?: string;
  req_day?: string;
}

/**
 * Brings those names down to three. A requestDay of '2030-03-11' with a from of '2030-03-11 12:00'
 * gives that day as date and that time as timeFrom, while a lone half_day gives a date and leaves
 * both times undefined.
 */
const enteredIn = ({ from, to, sick_from, sick_to, requestDay, half_day, req_day }: Entered) => ({
  date: requestDay ?? half_day ?? req_day,
  timeFrom: from ?? sick_from,
  timeTo: to ?? sick_to,
});

/** What is known of earlier attempts, by account and kind: there is no form that would keep it. */
const earlier = new Map<string, Attempts>();

/**
 * Hands out the same object for the same account and kind, and stores an empty one the first time.
 * A fresh object on later calls would lose what is known of a lost answer.
 */
function attemptsOf(userId: string | null | undefined, type: string) {
  const key = `${userId} ${type}`;
  const attempts = earlier.get(key) ?? {};
  earlier.set(key, attempts);
  return attempts;
}

/** Files requests of a kind, each once, also where the answer is lost. */
const filing = <Request extends Entered>(
  send: (request: Request) => Promise<{ data?: Record<string, object | null> | null }>,
  succeeded: () => StoreAction,
) =>
  guard(
    function* file({ type, payload }: { type: string; payload: Request }) {
      // Read before anything is sent, so the attempt is kept under the account that filed it.
      const userId = yield* select(({ auth }: RootState) => auth.userProfile.id);
      const times = enteredIn(payload);
      const file = () =>
        sendNew(attemptsOf(userId, type), {
          entered: payload,
          // The mutations answer under different field names, so the first value is taken whatever
          // its name. Without data this is undefined, and recordOf has to deal with it.
          send: async () => recordOf(Object.values((await send(payload)).data ?? {})[0]),
          list: () => ownRequests(times),
          isSent: ({ request }) => saysWhatWasSent(...timesOf(request, times)),
        }).catch((error) => {
          // Whoever reads it and files the same again means it.
          if (error instanceof MayBeSaved) error.agree();
          // Thrown on after the consent is noted. Swallowed here, the failure would look like a
          // success to the lines below.
          throw error;
        });
      yield* forThisAccount(file);
      // Reached when sendNew resolves, be it by the answer or by finding the request in the list.
      yield* put(succeeded());
    },
    createRequestFailed,
    reportError,
  );

/**
 * The type string is also part of the key of the attempts, so a doubtful leave of one kind doesn't
 * hold back another kind.
 */
export const requestWatchers = [
  onEvery('CREATE_PERMISSION_ATTEMPT', filing(gqlCreatePermission, createPermissionSuccess)),
  onEvery('CREATE_NORMAL_LEAVE_ATTEMPT', filing(gqlCreateNormalLeave, createNormalLeaveSuccess)),
  onEvery('CREATE_EMERGENCY_LEAVE_ATTEMPT', filing(gqlCreateEmergencyLeave, createEmergencyLeaveSuccess)),
  onEvery('CREATE_UNPAID_LEAVE_ATTEMPT', filing(gqlCreateUnpaidLeave, createEmergencyLeaveSuccess)),
  onEvery('CREATE_HALF_DAY_LEAVE_ATTEMPT', filing(gqlCreateHalfDayLeave, createHalfDayLeaveSuccess)),
  onEvery('CREATE_FLEX_HOME_ATTEMPT', filing(gqlCreateFlexHome, createFlexHomeSuccess)),
  onEvery('CREATE_INSTEAD_HOME_ATTEMPT', filing(gqlCreateExchangeHome, createInsteadHomeSuccess)),
  onEvery('UPSERT_SICK_REQUEST_ATTEMPT', filing(upsertSickLeavesRequest, createSickLeaveSuccess)),
];
