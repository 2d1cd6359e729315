import { useState, useSyncExternalStore } from 'react';
import { readToken } from '@/foundation/session';
import { type EmployeeFormState, emptyEmployee } from './employeeForm';
import type { Step } from './validation';

interface Draft {
  entered: EmployeeFormState;
  step: Step;
  /** It is on its way to the service. */
  isSending: boolean;
  /** It has gone out, whatever became of it. */
  wasSent: boolean;
}

export const newDraft = (): Draft => ({
  entered: emptyEmployee,
  step: 'general_info',
  isSending: false,
  wasSent: false,
});

let draft = newDraft();
/** The login under which it is entered: nobody else may see it. */
let owner: string | null | undefined;
const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** The draft of the login in use; another one begins with its own. */
function beginFor(token: typeof owner) {
  if (token !== owner) {
    owner = token;
    draft = newDraft();
  }
  return token;
}

/** An employee while they are entered. The draft outlasts its screen: whoever looks something up meanwhile goes on where they were. */
export function useDraft() {
  const [token] = useState(() => beginFor(readToken()));
  const present = useSyncExternalStore(subscribe, () => draft);

  function update(rule: (draft: Draft) => Partial<Draft>) {
    // A late answer may belong to somebody who has logged out.
    if (token !== owner) return;
    draft = { ...draft, ...rule(draft) };
    for (const listener of listeners) listener();
  }

  return [present, update] as const;
}
