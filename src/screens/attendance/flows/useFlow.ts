import { useEffect, useRef, useState } from 'react';
import { isLost } from '@/api/errors';
import { tellFailure } from '@/components/answers/tellFailure';
import { useIsDrawn } from '@/components/hooks/general';
import { isKioskInView, presentVisit } from '@/components/hooks/kioskVisit';
import { useIsInView } from '@/components/hooks/useInView';
import { presentSession } from '@/foundation/session';
import { asWork } from '@/foundation/unfinished';
import type { FaceCaptureResult } from '@/platform/face';
import { attendanceRecorded } from '@/state/actions';
import { Store } from '@/state/store';
import { notRecorded, Unanswered } from './answers';
import {
  type Attempt,
  type Flow,
  type FlowContext,
  type LoadingKey,
  type Outcome,
  type Prompt,
  runFlow,
} from './flow';
import { kioskFacts, visitorOf } from './kiosk';
import { ignoresPosition } from './position';
import { useLeftOpen } from './useLeftOpen';

export interface AttendanceHookOptions {
  /**
   * Fetches again what the screen shows. It runs after every answer of the service, and also when a connection broke and
   * nobody knows what was recorded; the buttons stay busy until the promise that it returns has ended. Screens about one's own
   * work answer whether it stands otherwise than before, and nothing where they couldn't find out.
   */
  refetchQueries?: () => unknown;
  /** On a kiosk the service finds the employee by the face. */
  isQuickRoster?: boolean;
  /** The face that the kiosk has photographed already; without one the flow takes a photo itself. */
  image?: FaceCaptureResult;
  /** Tells on a kiosk that a break was recorded; the message is a translation key. */
  handleShowMessage?: (message?: string) => void;
}

/** What a screen shows of a flow; `FlowPrompts` draws the question. */
export interface FlowView {
  /** The key of the button that is busy, or false. */
  loading: LoadingKey | false;
  prompt: Prompt | null;
  /** Whom the question is about, on a device that many share. */
  whose?: string | null;
}

/** Runs a flow for a screen, one attempt at a time: a second press changes nothing. */
export function useFlow<Variables>(flow: Flow<FlowContext<Variables>>, options: AttendanceHookOptions) {
  const [loading, setLoading] = useState<LoadingKey | false>(false);
  const [prompt, setPrompt] = useState<Prompt | null>(null);
  const [whose, setWhose] = useState<string | null>();
  // Presses can come faster than drawings.
  const isRunning = useRef(false);
  const isDrawn = useIsDrawn();
  const isInView = useIsInView();
  useLeftOpen(prompt);
  /** Ends the question that is open, if any: once the screen is gone nobody can answer it. */
  const giveUp = useRef(() => {});
  useEffect(() => () => giveUp.current(), []);

  const start = (context: FlowContext<Variables>) => asWork(run(context));

  async function run(context: FlowContext<Variables>): Promise<Outcome> {
    if (isRunning.current) return 'left open';
    isRunning.current = true;
    setLoading(context.loadingKey ?? true);
    setWhose(context.whose?.name);

    const session = presentSession();
    const visit = presentVisit();
    /** Whoever has come to the kiosk since would answer for somebody else. */
    const canAsk = () => isDrawn() && (options.isQuickRoster ? visit === presentVisit() : !isKioskInView());
    const attempt: Attempt = {
      async ask<Value>(promptFor: (answer: (value?: Value) => void) => Prompt) {
        const answer = await new Promise<Value | undefined>((resolve, reject) => {
          const question = promptFor(resolve);
          giveUp.current = () => question.answer();
          if (canAsk()) setPrompt(question);
          // Whoever has left before it came has to know that nothing was recorded.
          else reject(notRecorded('reason' in question ? question.reason : undefined));
        });
        setPrompt(null);
        return answer;
      },
      canPhotograph: () => canAsk() && (!context.whose || isInView()),
      restart: () => void start(context),
      handleShowMessage: (message) => options.handleShowMessage?.(message),
      isAbandoned: () => presentSession() !== session,
    };

    const known = { skipsLocationCheck: ignoresPosition(), ...kioskFacts(options), ...context };
    const isOwn = !options.isQuickRoster && !context.whose;
    let isSent = false;
    const send: typeof flow.send = (...sent) => {
      isSent = true;
      return flow.send(...sent);
    };
    let doubt: unknown;
    const outcome = await runFlow({ ...flow, send }, known, attempt).catch((error) => {
      if (attempt.isAbandoned()) return 'left open';
      // A shared device has looked already whether it was recorded; on one's own the screen finds out before anything is said.
      if (isOwn && isSent && isLost(error)) {
        doubt = error;
        return 'recorded';
      }
      tellFailure(error, undefined, visitorOf(known), context.whose?.name);
      // It is open whether the service recorded anything: the screen looks.
      return 'refused';
    });
    try {
      if (outcome === 'left open') return outcome;
      Store.dispatch(attendanceRecorded());
      const isChanged = await options.refetchQueries?.();
      // Where nobody can tell, a lost connection is still true; that nothing was recorded may not be.
      if (doubt && !(isChanged ?? doubt instanceof Unanswered)) {
        tellFailure(doubt);
        return 'refused';
      }
    } catch (error) {
      // The screen tells the user itself that it could not be fetched.
      console.log('Not fetched again', error);
    } finally {
      isRunning.current = false;
      setLoading(false);
    }
    return outcome;
  }

  return { loading, prompt, whose, start };
}
