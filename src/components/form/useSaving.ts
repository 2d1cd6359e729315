import { NavigationContext } from '@react-navigation/native';
import { useContext, useRef, useState } from 'react';
import { ChangedMeanwhile } from '@/api/sendChange';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';
import { tellLateChange, useLateChange } from '../answers/lateChanges';
import { type Following, useChange } from '../answers/useChange';
import { useInView, useIsInView } from '../hooks/useInView';
import { hasListBelow } from '../navigate';
import type { KnownAttempts } from './useAttempts';

interface Ways<Row> extends Omit<Following<Row>, 'onOutdated' | 'whenUnseen'> {
  /** Of a form that can be opened from anywhere: the next one tells what was saved behind its back. */
  attempts?: KnownAttempts;
  /** Empties the form. One that is about a single thing, such as a request to decide on, has none and is left. */
  reset?: () => void;
  /** The way back, to where what was saved can be seen. */
  onSaved: () => unknown;
  /**
   * The way back to the list, for a form about one of its records: the list shows what somebody else has made of it meanwhile. Without
   * it the form takes in the news.
   */
  onOutdated?: () => unknown;
}

/**
 * Saves what a form holds by `send`, as `useChange` does, and leads back. A form that is over, because it was saved or because its
 * record has changed, never stays: whoever has looked elsewhere meanwhile is led away as they return, or finds it empty and is
 * told that it was saved.
 */
export function useSaving<Row = void>(
  send: (row: Row) => Promise<unknown>,
  { attempts, reset, onSaved, onOutdated, ...following }: Ways<Row>,
) {
  const screen = useContext(NavigationContext);
  const isInView = useIsInView();
  const [own] = useState<KnownAttempts>({});
  const known = attempts ?? own;
  /** The way out of a form that is over, for whoever returns to it. */
  const wayOut = useRef<() => unknown>(undefined);

  async function sendOrLeave(row: Row) {
    try {
      return await send(row);
    } catch (error) {
      if (error instanceof ChangedMeanwhile && onOutdated) {
        if (isInView()) onOutdated();
        else {
          wayOut.current = () => {
            onOutdated();
            // The list may have kept its rows.
            tellLateChange();
          };
        }
      }
      throw error;
    }
  }

  const saving = useChange(sendOrLeave, {
    ...following,
    whenUnseen(row) {
      known.savedUnseen = following.about?.(row) ?? '';
      wayOut.current = () => {
        if (reset && !(screen && hasListBelow(screen))) return tellSaved();
        known.savedUnseen = undefined;
        onSaved();
      };
      reset?.();
    },
  });

  function tellSaved() {
    const { savedUnseen } = known;
    if (savedUnseen === undefined) return;
    known.savedUnseen = undefined;
    showAlert(localizeFns(textKey('Your last entry was saved')), savedUnseen);
  }

  useInView(() => {
    const leave = wayOut.current ?? tellSaved;
    wayOut.current = undefined;
    leave();
  });
  // The one before may be saved while this one is filled in.
  useLateChange(tellSaved);

  return {
    isSaving: saving.running,
    async save(row: Row) {
      if (await saving.run(row)) onSaved();
    },
  };
}
