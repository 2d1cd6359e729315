import type {
  CLOCK_IN_PER_QUICK_ROSTER,
  CLOCK_OUT_PER_QUICK_ROSTER,
  signInRoster,
  signOutRoster,
} from '@/api/documents/attendance';
import type { ResultOf } from '@/api/graphql';
import { presentClockIn } from '@/foundation/presentClockIn';
import type { Merged } from '@/state/merged';
import type { Attempt, Facts, FlowContext } from './flow';
import type { ClockInVariables, ClockOutVariables, SignInVariables, SignOutVariables } from './inputs';
import { nowhere } from './position';

// A face can stand for several things to do: a kiosk then lets its owner choose.

/** What the service answers to a face. */
export type FaceAnswer =
  | ResultOf<typeof signInRoster>['signInPerQuickRoaster']
  | ResultOf<typeof signOutRoster>['signOutPerQuickRoaster']
  | ResultOf<typeof CLOCK_IN_PER_QUICK_ROSTER>['clockInPerQuickRoaster']
  | ResultOf<typeof CLOCK_OUT_PER_QUICK_ROSTER>['clockOutPerQuickRoaster'];

type Matches = Extract<FaceAnswer, { list: unknown }>['list'];

/** A shift or work-day template that the owner of a face may have meant. */
export type Match = NonNullable<Merged<NonNullable<NonNullable<Matches>[number]>>>;

/** Lets the owner of the face choose. */
export const chooseMatch =
  <Variables>(chosen: (match: Match) => FlowContext<Variables>) =>
  async ({ matches = [] }: Facts, { ask }: Attempt): Promise<Partial<FlowContext<Variables>> | undefined> => {
    const match = await ask<Match>((answer) => ({
      name: 'multipleSignInsModal',
      signInOptions: matches,
      answer,
    }));
    return match && chosen(match);
  };

// What each flow goes on with. From here on the service is told whom and what it is about.

export const chosenShift = (shift: Match): FlowContext<SignInVariables> => ({
  variables: {
    userId: shift.user_id,
    workTimingId: shift.actual_work_timing_id,
    applicableTypeConfigId: shift.applicable_type_config_id,
    applicableTypeConfiguration: shift.applicable_type_configuration,
    date: shift.actual_date,
  },
  isByFace: false,
});

export const chosenSignIn = ({ user_id, sign_in_id }: Match): FlowContext<SignOutVariables> => ({
  variables: { userId: user_id, sign_in_id },
  isByFace: false,
});

/** What is chosen from the list goes without a position: the kiosk's own has been checked. */
export const chosenDay = (day: Match): FlowContext<ClockInVariables> => ({
  variables: {
    user_id: day.user_id,
    work_template_id: day.actual_work_day_template_id,
    applicable_type_config_id: day.applicable_type_config_id,
    applicable_type_configuration: day.applicable_type_configuration,
    date: day.date,
  },
  isByFace: false,
  position: nowhere,
  hasLocation: true,
});

/** What is chosen from the list goes by its id alone: position and face have been checked. */
export const chosenClockIn = ({ user_id, clockIns, date }: Match): FlowContext<ClockOutVariables> => ({
  variables: { user_id, clock_in_id: presentClockIn(clockIns)?.id },
  day: date,
  isByFace: false,
  position: nowhere,
  hasLocation: true,
  face: undefined,
});
