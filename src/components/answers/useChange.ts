import { NavigationContext } from '@react-navigation/native';
import { useContext, useRef, useState } from 'react';
import { isLost, isRefusal } from '@/api/errors';
import { accountCheck } from '@/api/sameAccount';
import { isOutdated } from '@/api/sendChange';
import { MustAgree } from '@/api/sendOnce';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { presentSession } from '@/foundation/session';
import { asWork } from '@/foundation/unfinished';
import { announce } from '@/platform/announce';
import type { KioskVisitor } from '@/platform/types';
import { askAbove } from '../float/askAbove';
import { useShowFault } from '../form/marks';
import { useIsDrawn } from '../hooks/general';
import { tellLateChange } from './lateChanges';
import { tellFailure } from './tellFailure';

export interface Following<Row> {
  /** Fetches again what the change may have touched; the button stays busy until that has ended. */
  after?: (row: Row) => unknown;
  /** Whoever is refused may look at something that changed meanwhile: `after` follows a refusal too. */
  afterRefusal?: boolean;
  /** Follows where somebody else has changed the record meanwhile, or it is gone: closes a dialog that shows how it was. */
  onOutdated?: () => unknown;
  /** The title of the alert that tells a failure: a translation key. */
  title?: string;
  /** The same for a refusal by the service, where it differs. */
  refusalTitle?: string;
  /** Whom a failure is about, on a kiosk. */
  whose?: KioskVisitor;
  /** The name of whoever the row belongs to, which a failure tells. */
  about?: (row: Row) => string | null | undefined;
  /** The change is made, but whoever asked for it looks at something else by now. */
  whenUnseen?: (row: Row) => void;
  /** What comes of it tells itself, or nothing is changed: screen readers don't say that it is saved. */
  tellsItself?: boolean;
}

/** Rows are fetched anew while one of them is being changed: they are known by what names them. */
function keyOf(row: unknown) {
  if (typeof row !== 'object' || row === null) return String(row);
  return JSON.stringify('id' in row ? ['__typename' in row && row.__typename, row.id] : row);
}

/** Sends; where the user has to agree first, such as to a second attempt, it asks. */
async function sendOrAsk(send: () => Promise<unknown>, about: string | null | undefined, isAtKiosk: boolean) {
  const checkAccount = accountCheck();
  for (;;) {
    try {
      return await send();
    } catch (error) {
      if (!(error instanceof MustAgree)) throw error;
      checkAccount();
      if (isAtKiosk) {
        // The next in line can't answer for somebody. Whoever reads it and presses again means it.
        error.agree();
        throw error;
      }
      if (!(await askAbove(textKey('Are you sure?'), error.message, [about]))) return false;
      checkAccount();
      error.agree();
    }
  }
}

/**
 * What a button does that changes something at the service. `send` throws where the service refuses (`recordOf` does), and
 * answers `false` where the user gave up: then nothing has happened.
 * `run(row)` is busy at once, ignores a second press, and answers true once the change is made and whatever asked for it,
 * screen or dialog, still there to go on from. A lost answer leaves open what the service did, so `after` runs then too. A failure is told also to whoever has
 * left the screen: they believe that it is done.
 */
export function useChange<Row = void>(
  send: (row: Row) => Promise<unknown>,
  {
    after,
    afterRefusal = false,
    onOutdated,
    title,
    refusalTitle = title,
    whose,
    about,
    whenUnseen,
    tellsItself = false,
  }: Following<Row> = {},
) {
  const screen = useContext(NavigationContext);
  const [running, setRunning] = useState<readonly string[]>([]);
  // A second press can come before the first one is drawn.
  const started = useRef(new Set<string>());
  const isDrawn = useIsDrawn();
  const showFault = useShowFault();

  const isInView = () => screen?.isFocused() ?? true;

  async function run(row: Row): Promise<boolean> {
    const key = keyOf(row);
    if (started.current.has(key)) return false;
    started.current.add(key);
    setRunning([...started.current]);
    try {
      const isMade = await asWork(change(row));
      if (!isMade && isInView()) showFault();
      return isMade;
    } finally {
      started.current.delete(key);
      setRunning([...started.current]);
    }
  }

  async function change(row: Row) {
    const session = presentSession();
    try {
      if ((await sendOrAsk(() => send(row), about?.(row), whose !== undefined)) === false) return false;
    } catch (error) {
      // Whoever uses the application by now has asked for nothing.
      if (presentSession() !== session) return false;
      if (isOutdated(error) && isDrawn()) onOutdated?.();
      tellFailure(error, isRefusal(error) ? refusalTitle : title, whose, about?.(row));
      // A form that was closed meanwhile doesn't know what lay below it.
      if (!isInView() || !(after || isDrawn())) await tellLateChange();
      else if (isLost(error) || isOutdated(error) || afterRefusal) await after?.(row);
      return false;
    }
    const isLate = !isInView() || !(after || isDrawn());
    if (!isLate) await after?.(row);
    const isSeen = isInView() && isDrawn();
    if (!isSeen) whenUnseen?.(row);
    // The next in line at a kiosk has saved nothing.
    if (!tellsItself && (isSeen || !whose)) announce(localizeFns('Saved successfully'));
    if (isLate) await tellLateChange();
    return isSeen;
  }

  return {
    run,
    isRunning: (row: Row) => running.includes(keyOf(row)),
    /** Some row is being changed. */
    running: running.length > 0,
  };
}
