import type { FaceCaptureResult } from '@/platform/face';
import type { Match } from './matches';
import type { OfferedPlace, PlaceIds } from './places';
import type { Fix } from './position';

/** Names the button that is busy: the caller's own key, or true where there is only one. */
export type LoadingKey = string | number | true;

/** What an attempt still has to settle, or has settled. An absent flag counts as off. */
interface Flags {
  needsInfo?: boolean;
  hasRequests?: boolean;
  hasRemoteRequest?: boolean;
  withWorkplace?: boolean;
  isEarlySignOut?: boolean;
  missesClockOutTime?: boolean;
  isRefusedHere?: boolean;
  hasMatches?: boolean;
  hasLocation?: boolean;
  skipFace?: boolean;
}

/** What is known of an attempt so far. Every step adds to it. */
export interface Facts extends Flags {
  /** The workplaces to choose from, and the chosen one. */
  places?: OfferedPlace[];
  place?: PlaceIds;
  position?: Fix;
  face?: FaceCaptureResult;
  /** The answer to the question about remote work; absent unless it was asked. */
  isRemote?: boolean;
  /** Whether a remote worker goes without a photo. */
  skipFaceAtHome?: boolean;
  /** Why the service refuses, as it says itself: it stands above the question that follows. */
  refusal?: string;
  skipsLocationCheck?: boolean;
  acceptsEarlySignOut?: boolean;
  /** HH:mm:ss: when the clock-in that was left open ended. */
  clockOutTime?: string;
  /** Afterwards the user is asked whether to check in at a place too. */
  mayCheckIn?: boolean;
  /** It runs on a kiosk, for whoever stands before it. */
  isQuickRoster?: boolean;
  /** The service finds the employee, and what they may do now, by the face alone. */
  isByFace?: boolean;
  /** What the owner of the face may choose from, where that is more than one thing. */
  matches?: Match[];
}

/** Somebody whom a shared device records by their place on the roster. */
export interface Employee {
  id: string | null;
  name: string | null;
}

/** Where a flow begins or goes on: whose work it is about, and whatever the caller knows already. */
export interface FlowContext<Variables> extends Facts {
  /** Sent as they stand, under the names of the mutation. */
  variables: Variables;
  loadingKey?: LoadingKey;
  /** Whom it is about, where that is somebody else than the user. */
  whose?: Employee;
  /** The day of the clock-in to close, on a shared device. */
  day?: string | null;
}

/** Called with nothing when the user gives up. */
type Answer<Value> = (value?: Value) => void;

/** A question that only the user can answer. */
export type Prompt =
  | { name: 'deleteRequestsModal' | 'homeModal' | 'earlyOutModal'; answer: Answer<boolean> }
  | { name: 'skipLocationModal'; reason: string; answer: Answer<boolean> }
  | { name: 'workplaceLocationModal' | 'subLocationsModal'; places: OfferedPlace[]; answer: Answer<PlaceIds> }
  | { name: 'missingClockOutTimeModal'; reason: string; answer: Answer<string> }
  | { name: 'multipleSignInsModal'; signInOptions: Match[]; answer: Answer<Match> };

export type PromptOf<Name extends Prompt['name']> = Extract<Prompt, { name: Name }>;

/** What a step can turn to. */
export interface Attempt {
  ask<Value>(prompt: (answer: Answer<Value>) => Prompt): Promise<Value | undefined>;
  /** Whether whoever began it still stands before the device: a camera takes anybody. */
  canPhotograph(): boolean;
  /** Begins anew with the arguments of the first time. */
  restart(): void;
  /** Tells on a kiosk that a break was recorded; the message is a translation key. */
  handleShowMessage(message?: string): void;
  /** Whoever began it has logged out: it must not go on in the name of the next account. */
  isAbandoned(): boolean;
}

/** Finds something out. Without an answer the attempt ends there, and the user knows why. */
type Finding<Context> = (context: Context, attempt: Attempt) => Promise<Partial<Context> | undefined>;

/** Taken while a flag is on, or until it is. */
export type Step<Context> = ({ while: keyof Flags } | { until: keyof Flags }) & { take: Finding<Context> };

/** Records what is known by now. Without an answer that is done; `false` tells of a refusal that the user knows of. */
export type Sending<Context> = (
  context: Context,
  attempt: Attempt,
) => Promise<Partial<Context> | undefined | false>;

/** "left open": somebody gave up, and nothing was sent. */
export type Outcome = 'left open' | 'refused' | 'recorded';

export interface Flow<Context> {
  /** In the order in which they are taken. */
  steps: readonly Step<Context>[];
  /** Sends when nothing is left to do. What the service still wants to know leads back to the steps. */
  send: Sending<Context>;
  /** Turns a refusal that is a question into what is to be settled; any other it throws again. */
  refused?(error: unknown, context: Context): Partial<Context>;
}

const nextStep = <Context extends Flags>(steps: readonly Step<Context>[], context: Context) =>
  steps.find((step) => ('while' in step ? context[step.while] : !context[step.until]));

const settled = <Context>(step: Step<Context>): Flags =>
  'while' in step ? { [step.while]: false } : { [step.until]: true };

function rethrow(error: unknown): never {
  throw error;
}

/** Takes step after step, and sends. */
export async function runFlow<Context extends Flags>(
  { steps, send, refused = rethrow }: Flow<Context>,
  start: Context,
  attempt: Attempt,
): Promise<Outcome> {
  let context = start;
  for (;;) {
    const step = nextStep(steps, context);
    const found = step
      ? await step.take(context, attempt)
      : await send(context, attempt).catch((error) => refused(error, context));
    if (found === false) return 'refused';
    if (!found) return step ? 'left open' : 'recorded';
    if (attempt.isAbandoned()) return 'left open';
    context = { ...context, ...(step && settled(step)), ...found };
  }
}
