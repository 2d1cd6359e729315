/** What shared devices need to sign employees in and out. */
export { durationSeconds, secondsLeft } from './breaks/remainingTime';
export {
  FlowPrompts,
  useBreakIn,
  useBreakOut,
  useClockIn,
  useClockOut,
  useSignIn,
  useSignOut,
} from './flows';
export type { Employee, LoadingKey, Outcome } from './flows/flow';
export { greet, type RecordedStep } from './flows/kiosk';
export {
  chosenClockIn,
  chosenDay,
  chosenShift,
  chosenSignIn,
  type Match,
} from './flows/matches';
export { remoteWork } from './home/shiftSituation';
