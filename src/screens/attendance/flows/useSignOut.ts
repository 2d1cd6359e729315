import { getSignOutInfo, signOutMutation, signOutRoster } from '@/api/documents/attendance';
import { captureLiveFace } from '@/foundation/face';
import { sendSurely } from './afterLoss';
import { settleAnswer, settleFaceAnswer, signOutConfirmationAskedFor } from './answers';
import { mustCheckOutFirst } from './checkOutFirst';
import { knownDeviceId } from './device';
import type { Attempt, Flow, FlowContext, LoadingKey } from './flow';
import { type SignOutVariables, signOutVariables } from './inputs';
import { chooseMatch, chosenSignIn } from './matches';
import { freshFix, takePositionToCheck } from './position';
import { signOutRules } from './rules';
import { attendanceClient } from './service';
import { askToLeaveEarly, askToSkipLocationCheck, choosePlace, takeFace } from './steps';
import { type AttendanceHookOptions, useFlow } from './useFlow';

type SignOutContext = FlowContext<SignOutVariables>;

const signOut: Flow<SignOutContext> = {
  steps: [
    { while: 'needsInfo', take: fetchInfo },
    { while: 'isEarlySignOut', take: askToLeaveEarly },
    { while: 'hasMatches', take: chooseMatch(chosenSignIn) },
    { while: 'withWorkplace', take: choosePlace('workplaceLocationModal') },
    { until: 'hasLocation', take: takePositionToCheck },
    { until: 'skipFace', take: takeFace({ tellCancel: () => {}, capture: captureLiveFace }) },
    { while: 'isRefusedHere', take: askToSkipLocationCheck },
  ],
  send: sendSurely('OUT', send, (line, signIn) => line.sign_in_id === signIn.sign_in_id),
  refused: signOutConfirmationAskedFor,
};

async function fetchInfo({ variables }: SignOutContext, { restart }: Attempt) {
  const position = await freshFix();
  if (!position) return undefined;
  const { lng, lat } = position;
  const { data } = await attendanceClient.query({
    query: getSignOutInfo,
    variables: { ...variables, lng, lat },
  });

  const employee = data?.profile?.employee;
  const today = employee && 'getTodaySignIn' in employee ? employee.getTodaySignIn : undefined;
  if (mustCheckOutFirst(today?.checkInOutButtonStatus, variables.userId, restart)) return undefined;
  return { position, hasLocation: Boolean(lat), ...signOutRules(data) };
}

async function send(context: SignOutContext) {
  await knownDeviceId();
  const variables = signOutVariables(context);
  if (context.isByFace) {
    const { data } = await attendanceClient.mutate({ mutation: signOutRoster, variables });
    return settleFaceAnswer(data?.signOutPerQuickRoaster, context, 'OUT');
  }
  const { data } = await attendanceClient.mutate({ mutation: signOutMutation, variables });
  return settleAnswer(data?.sign_out, context, 'OUT');
}

/** Signs employees out of fixed shifts. */
export function useSignOut(options: AttendanceHookOptions) {
  const { start, ...view } = useFlow(signOut, options);
  return {
    ...view,
    /** Begins with the rules for the open sign-in: the way of whoever signs out for themselves. */
    signOutInfo: (variables: SignOutVariables, loadingKey?: LoadingKey) =>
      start({ variables, loadingKey, needsInfo: true }),
    /** Begins wherever the context stands: the way of a supervisor, who is asked for position and photo alone. */
    applySignOut: start,
  };
}
