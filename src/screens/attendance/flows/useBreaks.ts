import { client } from '@/api/client';
import { breakInMutation, breakOutMutation } from '@/api/documents/attendance';
import { reasonOf, recordOf } from '@/api/errors';
import type { ResultOf, VariablesOf } from '@/api/graphql';
import { waysOutOf } from '@/foundation/face';
import { showAlert } from '@/platform/alert';
import type { Flow, FlowContext, LoadingKey } from './flow';
import { faceRecord } from './inputs';
import { takeFace } from './steps';
import { type AttendanceHookOptions, useFlow } from './useFlow';

type BreakInput = NonNullable<VariablesOf<typeof breakInMutation>['input']>;
type BreakAnswer =
  ResultOf<typeof breakInMutation>['break_in'] | ResultOf<typeof breakOutMutation>['break_out'];

/** The name of whoever a break is about, where that is somebody else than the user. */
type Whose = FlowContext<BreakInput>['whose'];

/** A photo, then the break itself. */
const breakFlow = (
  refusalTitle: string,
  record: (input: BreakInput) => Promise<BreakAnswer | undefined>,
): Flow<FlowContext<BreakInput>> => ({
  steps: [{ until: 'skipFace', take: takeFace((error) => showAlert(reasonOf(error), '', waysOutOf(error))) }],
  async send({ variables, face, whose }) {
    const answer = await record(face ? { ...variables, face: faceRecord(face) } : variables);
    try {
      recordOf(answer, 'BreakInOut');
    } catch (refusal) {
      showAlert(refusalTitle, [whose, reasonOf(refusal)].filter(Boolean).join('\n'));
    }
    return undefined;
  },
});

const breakInFlow = breakFlow('Error Break In', async (input) => {
  const { data } = await client.mutate({ mutation: breakInMutation, variables: { input } });
  return data?.break_in;
});

const breakOutFlow = breakFlow('Error Break Out', async (input) => {
  const { data } = await client.mutate({ mutation: breakOutMutation, variables: { input } });
  return data?.break_out;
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
