import { NavigationContext } from '@react-navigation/native';
import { useContext, useRef } from 'react';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';
import { type Following, useChange } from '../answers/useChange';
import { useInView } from '../hooks/useInView';
import { hasListBelow } from '../navigate';

interface Ways<Row> extends Omit<Following<Row>, 'whenUnseen'> {
  /** Empties the form. One that is about a single thing, such as a request to decide on, has none and is left. */
  reset?: () => void;
  /** The way back, to where what was saved can be seen. */
  onSaved: () => unknown;
}

/**
 * Saves what a form holds by `send`, as `useChange` does, and leads back. Whoever has looked elsewhere meanwhile never finds it
 * filled in again: they are led to the list below it, else told that it was saved.
 */
export function useSaving<Row = void>(
  send: (row: Row) => Promise<unknown>,
  { reset, onSaved, ...following }: Ways<Row>,
) {
  const screen = useContext(NavigationContext);
  const isSavedUnseen = useRef(false);
  const saving = useChange(send, {
    ...following,
    whenUnseen() {
      isSavedUnseen.current = true;
      reset?.();
    },
  });

  useInView(() => {
    if (!isSavedUnseen.current) return;
    isSavedUnseen.current = false;
    if (!reset || (screen && hasListBelow(screen))) onSaved();
    else showAlert(localizeFns(textKey('Your last entry was saved')));
  });

  return {
    isSaving: saving.running,
    async save(row: Row) {
      if (await saving.run(row)) onSaved();
    },
  };
}
