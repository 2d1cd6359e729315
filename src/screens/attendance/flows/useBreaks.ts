import { breakInMutation, breakOutMutation } from '@/api/documents/attendance';
import { isRefusal, reasonOf, recordOf } from '@/api/errors';
import type { ResultOf, VariablesOf } from '@/api/graphql';
import { waysOutOf } from '@/foundation/face';
import { showAlert } from '@/platform/alert';
import { sendBreakSurely } from './afterLoss';
import { answered } from './answers';
import type { Flow, FlowContext, LoadingKey } from './flow';
import { faceRecord } from './inputs';
import { greet, greetings } from './kiosk';
import { attendanceClient } from './service';
import { takeFace } from './steps';
import { type AttendanceHookOptions, useFlow } from './useFlow';

type BreakInput = NonNullable<VariablesOf<typeof breakInMutation>['input']>;
type BreakAnswer =
  ResultOf<typeof breakInMutation>['break_in'] | ResultOf<typeof breakOutMutation>['break_out'];

/** Whom a break is about, where that is somebody else than the user. */
type Whose = FlowContext<BreakInput>['whose'];

interface BreakStep {
  type: Parameters<typeof sendBreakSurely>[0];
  refusalTitle: string;
  record: (input: BreakInput) => Promise<BreakAnswer | undefined>;
}

/** A photo, then the break itself. */
const breakFlow = ({ type, refusalTitle, record }: BreakStep): Flow<FlowContext<BreakInput>> => ({
  steps: [
    {
      until: 'skipFace',
      take: takeFace({ tell: (error, whose) => showAlert(reasonOf(error), whose ?? '', waysOutOf(error)) }),
    },
  ],
  async send({ variables, face, whose, isQuickRoster }, { handleShowMessage }) {
    const who = isQuickRoster ? face : whose;
    async function send() {
      recordOf(answered(await record(face ? { ...variables, face: faceRecord(face) } : variables)));
    }
    try {
      const found = who ? await sendBreakSurely(type, who, send) : await send();
      if (isQuickRoster) handleShowMessage(greetings[type]);
      else if (found) greet(type, found.name, face);
      return undefined;
    } catch (error) {
      if (!isRefusal(error)) throw error;
      showAlert(refusalTitle, [whose?.name, reasonOf(error)].filter(Boolean).join('\n'));
      return false;
    }
  },
});

const breakInFlow = breakFlow({
  type: 'BREAK IN',
  refusalTitle: 'Error Break In',
  async record(input) {
    const { data } = await attendanceClient.mutate({ mutation: breakInMutation, variables: { input } });
    return data?.break_in;
  },
});

const breakOutFlow = breakFlow({
  type: 'BREAK OUT',
  refusalTitle: 'Error Break Out',
  async record(input) {
    const { data } = await attendanceClient.mutate({ mutation: breakOutMutation, variables: { input } });
    return data?.break_out;
  },
});

interface BreakOptions extends AttendanceHookOptions {
  /** Without a photo: for one's own breaks. */
  skipFace?: boolean;
}

/** Starts breaks: one's own, or that of the employee `user_id`. */
export function useBreakIn({ skipFace, ...options }: BreakOptions) {
  const { start, loading } = useFlow(breakInFlow, options);
  return {
    loading,
    breakIn: (variables: BreakInput = {}, loadingKey?: LoadingKey, whose?: Whose) =>
      start({ variables, skipFace, loadingKey, whose }),
  };
}

/** Ends them. */
export function useBreakOut({ skipFace, ...options }: BreakOptions) {
  const { start, loading } = useFlow(breakOutFlow, options);
  return {
    loading,
    breakOut: (variables: BreakInput = {}, loadingKey?: LoadingKey, whose?: Whose) =>
      start({ variables, skipFace, loadingKey, whose }),
  };
}
