import type { FaceCaptureResult } from '@/platform/types';
import {
  chosenClockIn,
  chosenDay,
  chosenShift,
  chosenSignIn,
  type Match,
  type Outcome,
  useClockIn,
  useClockOut,
  useSignIn,
  useSignOut,
} from '@/screens/attendance';
import { nextAction } from '../list/shiftLine';

interface Kiosk {
  image: FaceCaptureResult;
  isFlex: boolean;
  /** Called once somebody was recorded. */
  handleShowMessage: () => void;
}

/** Signs whoever stands before the kiosk in and out, or clocks them in and out. */
export function useKioskFlows({ image, isFlex, handleShowMessage }: Kiosk) {
  const options = { isQuickRoster: true, image };
  const signIn = useSignIn(options);
  const signOut = useSignOut(options);
  const clockIn = useClockIn(options);
  const clockOut = useClockOut(options);
  const byFace = { variables: {} };

  /** By the face alone or after a choice: whoever was recorded is done, and the next in line must not meet their buttons. */
  async function show(step: Promise<Outcome>) {
    if ((await step) === 'recorded') handleShowMessage();
  }

  const { begin, end } = isFlex
    ? {
        begin: {
          flow: clockIn,
          start: (day?: Match) => show(clockIn.startClockInProcess(day ? chosenDay(day) : byFace)),
        },
        end: {
          flow: clockOut,
          start: (day?: Match) => show(clockOut.startClockOutProcess(day ? chosenClockIn(day) : byFace)),
        },
      }
    : {
        begin: {
          flow: signIn,
          start: (shift?: Match) => show(signIn.applySignIn(shift ? chosenShift(shift) : byFace)),
        },
        end: {
          flow: signOut,
          start: (shift?: Match) => show(signOut.applySignOut(shift ? chosenSignIn(shift) : byFace)),
        },
      };
  const asking = [begin, end].find(({ flow }) => flow.prompt?.name === 'multipleSignInsModal');
  const prompt = asking?.flow.prompt;
  const list = prompt?.name === 'multipleSignInsModal' ? prompt : undefined;

  /** Whoever wanted to sign in may find that one of the shifts is to be signed out of. */
  function choose(match: Match) {
    const wanted = nextAction(match) === 'out' ? end : begin;
    if (wanted === asking) return list?.answer(match);
    list?.answer();
    void wanted.start(match);
  }

  return {
    begin,
    end,
    /** Something is under way that needs no answer. */
    isBusy: [begin, end].some(({ flow }) => flow.loading !== false && !flow.prompt),
    /** What the owner of the face may have meant; nothing unless the service asks. */
    matches: list?.signInOptions,
    choose,
    closeMatches: () => list?.answer(),
  };
}
