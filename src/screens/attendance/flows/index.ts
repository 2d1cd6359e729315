/**
 * A screen holds a flow, hands its ids to the first step and draws what the flow asks:
 *
 *   const signIn = useSignIn({ refetchQueries });
 *   signIn.signInInfo({ userId: null, workTimingId, ... }, key);   // signIn.loading === key while it runs
 *   <FlowPrompts flow={signIn} />
 */
export { FlowPrompts } from '../prompts/FlowPrompts';
export { useBreakIn, useBreakOut } from './useBreaks';
export { useClockIn } from './useClockIn';
export { useClockOut } from './useClockOut';
export { useSignIn } from './useSignIn';
export { useSignOut } from './useSignOut';
