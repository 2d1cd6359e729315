import { breakInMutation, breakOutMutation } from '@/api/documents/attendance';
import { isRefusal, reasonOf, recordOf } from '@/api/errors';
import type { ResultOf, VariablesOf } from '@/api/graphql';
import { waysOutOf } from '@/foundation/face';
import { textKey } from '@/foundation/i18n';
import { showAlert } from '@/platform/alert';
import { sendBreakAtKiosk } from './afterLoss';
import type { Flow, FlowContext, LoadingKey } from './flow';
import { faceRecord } from './inputs';
import { client } from './service';
import { takeFace } from './steps';
import { type AttendanceHookOptions, useFlow } from './useFlow';

type BreakInput = NonNullable<VariablesOf<typeof breakInMutation>['input']>;
type BreakAnswer =
  ResultOf<typeof breakInMutation>['break_in'] | ResultOf<typeof breakOutMutation>['break_out'];

/** The name of whoever a break is about, where that is somebody else than the user. */
type Whose = FlowContext<BreakInput>['whose'];

interface BreakStep {
  type: Parameters<typeof sendBreakAtKiosk>[0];
  refusalTitle: string;
  /** What a kiosk tells. */
  message: string;
  record: (input: BreakInput) => Promise<BreakAnswer | undefined>;
}

/** A photo, then the break itself. */
const breakFlow = ({ type, refusalTitle, message, record }: BreakStep): Flow<FlowContext<BreakInput>> => ({
  steps: [{ until: 'skipFace', take: takeFace((error) => showAlert(reasonOf(error), '', waysOutOf(error))) }],
  async send({ variables, face, whose, isQuickRoster }, { handleShowMessage }) {
    const send = async () =>
      recordOf(await record(face ? { ...variables, face: faceRecord(face) } : variables), 'BreakInOut');
    try {
      await (isQuickRoster && face ? sendBreakAtKiosk(type, face, send) : send());
      if (isQuickRoster) handleShowMessage(message);
    } catch (error) {
      if (!isRefusal(error)) throw error;
      showAlert(refusalTitle, [whose, reasonOf(error)].filter(Boolean).join('\n'));
    }
    return undefined;
  },
});

const breakInFlow = breakFlow({
  type: 'BREAK IN',
  refusalTitle: 'Error Break In',
  message: textKey('Break in success'),
  async record(input) {
    const { data } = await client.mutate({ mutation: breakInMutation, variables: { input } });
    return data?.break_in;
  },
});

const breakOutFlow = breakFlow({
  type: 'BREAK OUT',
  refusalTitle: 'Error Break Out',
  message: textKey('Break out success'),
  async record(input) {
    const { data } = await client.mutate({ mutation: breakOutMutation, variables: { input } });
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
