import { getSignInInfo, signInMutation, signInRoster } from '@/api/documents/attendance';
import { captureLiveFace } from '@/foundation/face';
import { sendSurely } from './afterLoss';
import { confirmationAskedFor, settleAnswer, settleFaceAnswer } from './answers';
import { knownDeviceId } from './device';
import type { Flow, FlowContext, LoadingKey } from './flow';
import { type SignInVariables, signInVariables } from './inputs';
import { chooseMatch, chosenShift } from './matches';
import { freshFix, takePositionToCheck } from './position';
import { signInRules } from './rules';
import { attendanceClient } from './service';
import {
  askAboutRemoteWork,
  askToDeleteRequests,
  askToSkipLocationCheck,
  choosePlace,
  takeFace,
} from './steps';
import { type AttendanceHookOptions, useFlow } from './useFlow';

type SignInContext = FlowContext<SignInVariables>;

const signIn: Flow<SignInContext> = {
  steps: [
    { while: 'needsInfo', take: fetchInfo },
    { while: 'hasRequests', take: askToDeleteRequests },
    { while: 'hasRemoteRequest', take: askAboutRemoteWork },
    { while: 'hasMatches', take: chooseMatch(chosenShift) },
    { while: 'withWorkplace', take: choosePlace('workplaceLocationModal') },
    { until: 'hasLocation', take: takePositionToCheck },
    { until: 'skipFace', take: takeFace({ capture: captureLiveFace }) },
    { while: 'isRefusedHere', take: askToSkipLocationCheck },
  ],
  send: sendSurely(
    'IN',
    send,
    (line, shift) => line.applicable_type_config_id === shift.applicableTypeConfigId,
  ),
  refused: confirmationAskedFor,
};

async function fetchInfo({ variables }: SignInContext) {
  const position = await freshFix();
  if (!position) return undefined;
  const { lng, lat } = position;
  const { data } = await attendanceClient.query({
    query: getSignInInfo,
    variables: { ...variables, lng, lat },
  });
  return { position, hasLocation: Boolean(lat), ...signInRules(data) };
}

async function send(context: SignInContext) {
  await knownDeviceId();
  const variables = signInVariables(context);
  if (context.isByFace) {
    const { data } = await attendanceClient.mutate({ mutation: signInRoster, variables });
    return settleFaceAnswer(data?.signInPerQuickRoaster, context, 'IN');
  }
  const { data } = await attendanceClient.mutate({ mutation: signInMutation, variables });
  return settleAnswer(data?.sign_in, context, 'IN');
}

/** Signs employees in to fixed shifts. */
export function useSignIn(options: AttendanceHookOptions) {
  const { start, ...view } = useFlow(signIn, options);
  return {
    ...view,
    /** Begins with the rules for the shift: the way of whoever signs in for themselves. */
    signInInfo: (variables: SignInVariables, loadingKey?: LoadingKey) =>
      start({ variables, loadingKey, needsInfo: true }),
    /** Begins wherever the context stands: the way of a supervisor, who is asked for position and photo alone. */
    applySignIn: start,
  };
}
