import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useRef, useState } from 'react';
import { useInView } from '../useInView';
import { askService } from './askService';
import { tellFailure } from './tellFailure';

interface Held<Answer> {
  /** What was asked, as text. */
  question: string;
  answer?: Answer;
  error?: unknown;
}

/**
 * The service's answer to a question, asked whenever the screen comes into view and when the variables change; `null` asks
 * nothing. Only the newest answer counts, and only for what is asked now. A failure stands in `error` while there is no
 * answer to show (`Answered` and `Failure` draw it); where one is shown already it stays, and the failure is told in an alert.
 */
export function useAnswer<Answer, Variables extends OperationVariables>(
  document: TypedDocumentNode<Answer, Variables>,
  variables: NoInfer<Variables> | null,
) {
  const question = JSON.stringify(variables);
  const [held, setHeld] = useState<Held<Answer>>({ question });
  const [loading, setLoading] = useState(false);
  const newest = useRef<object>(null);

  async function refresh() {
    if (!variables) return leave();
    const own = {};
    newest.current = own;
    setLoading(true);
    try {
      const answer = await askService(document, variables);
      if (newest.current === own) setHeld({ question, answer });
    } catch (error) {
      if (newest.current !== own) return;
      if (current.answer === undefined) setHeld({ question, error });
      else tellFailure(error);
    }
    if (newest.current === own) setLoading(false);
  }

  function leave() {
    newest.current = null;
    setLoading(false);
  }

  useInView(refresh, leave, [question]);

  const current: Held<Answer> = held.question === question ? held : { question };
  const { answer, error } = current;
  return {
    answer,
    error,
    /** Also before the first question has left, so that a screen never begins as an empty one. */
    loading: loading || (variables !== null && answer === undefined && error === undefined),
    refresh,
  };
}
