import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useLayoutEffect, useRef, useState } from 'react';
import { changesEnded } from '@/api/changes';
import { isLost } from '@/api/errors';
import { useInView } from '../hooks/useInView';
import { isOld } from './age';
import { askService } from './askService';
import { useLateChange } from './lateChanges';
import { tellFailure } from './tellFailure';
import { useRenewal } from './useRenewal';

interface Held<Answer> {
  /** What was asked, as text. */
  question: string;
  answer?: Answer;
  error?: unknown;
  /** When the answer was asked for. */
  askedAt?: number;
}

/** For so many milliseconds an answer is taken as still true; others change things too. */
const FRESH = 60_000;

interface Asking {
  /**
   * An answer that is there already isn't asked for again when the screen comes back into view; "while fresh" only for a
   * minute, and until the user has changed something.
   */
  keeps?: boolean | 'while fresh';
  /**
   * It is read, or decided on: whoever comes back to an old answer, or takes the phone up with it in view, finds it renewed, without a
   * word until then. Never for what a form or a filter offers.
   */
  renews?: boolean;
  /** Tells every failure in an alert under this title, a translation key: for parts that only offer to try again. */
  title?: string;
  /** The same for what the service itself says, of an answer that nothing on the screen waits for. */
  refusalTitle?: string;
}

/**
 * The service's answer to a question, asked whenever the screen comes into view and when the variables change; `null` asks
 * nothing. Only the newest answer counts, and only for what is asked now. A failure stands in `error` while there is no
 * answer to show (`Answered` and `Failure` draw it); where one is shown already it stays, and the failure is told in an alert.
 */
export function useAnswer<Answer, Variables extends OperationVariables>(
  document: TypedDocumentNode<Answer, Variables>,
  variables: NoInfer<Variables> | null,
  { keeps = false, renews = false, title, refusalTitle }: Asking = {},
) {
  const question = JSON.stringify(variables);
  const [held, setHeld] = useState<Held<Answer>>({ question });
  const [loading, setLoading] = useState(false);
  const newest = useRef<object>(null);
  const asked = useRef({ at: 0, changes: 0 });
  const current: Held<Answer> = held.question === question ? held : { question };
  const { answer, error } = current;

  // Whoever was handed `refresh` may call it much later, such as after a change: it asks what is asked by then.
  const present = useRef({ question, variables, isShown: answer !== undefined });
  useLayoutEffect(() => {
    present.current = { question, variables, isShown: answer !== undefined };
  });

  async function ask(isUnseen = false) {
    const { question, variables } = present.current;
    if (!variables) return leave();
    const own = {};
    const askedAt = Date.now();
    newest.current = own;
    asked.current = { at: askedAt, changes: changesEnded() };
    if (!isUnseen) setLoading(true);
    try {
      const answer = await askService(document, variables);
      if (newest.current === own) setHeld({ question, answer, askedAt });
    } catch (error) {
      if (newest.current === own && !isUnseen) fail(question, error);
    }
    if (newest.current === own) leave();
  }

  function fail(question: string, error: unknown) {
    const { isShown } = present.current;
    if (!isShown) setHeld({ question, error });
    const told = title ?? (isLost(error) ? undefined : refusalTitle);
    if (isShown || told) tellFailure(error, told);
  }

  const refresh = () => ask();

  function arrive() {
    const { at, changes } = asked.current;
    const isOutdated = Date.now() - at >= FRESH || changes !== changesEnded();
    if (!keeps || answer === undefined || (keeps === 'while fresh' && isOutdated)) return refresh();
  }

  function renew() {
    const isOnItsWay = newest.current && !isOld(asked.current.at);
    if (answer !== undefined && isOld(current.askedAt) && !isOnItsWay) return ask(true);
  }

  /** Nobody waits any more for what is on its way. */
  function leave() {
    newest.current = null;
    setLoading(false);
  }

  useInView(arrive, leave, [question]);
  useRenewal(renews ? renew : undefined);
  useLateChange(refresh);

  return {
    answer,
    error,
    askedAt: current.askedAt,
    /** An alert has said why there is no answer. */
    isExplained: title !== undefined,
    /** Also before the first question has left, so that a screen never begins as an empty one. */
    loading: loading || (variables !== null && answer === undefined && error === undefined),
    refresh,
  };
}
