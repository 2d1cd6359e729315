import { useRef, useState } from 'react';
import { client } from '@/api/client';
import { getBreakInfo } from '@/api/documents/attendance';
import { reasonOf } from '@/api/errors';
import type { ResultOf } from '@/api/graphql';
import { useOnReturn } from '@/components/hooks/useOnReturn';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';
import { announce } from '@/platform/announce';

export type BreakInfo = NonNullable<ResultOf<typeof getBreakInfo>['breakInfo']>;

interface Answer {
  /** Null for those who may not take a break; nothing until the service has answered. */
  info: BreakInfo | null | undefined;
  /** When the service said so; nothing for what is remembered from an earlier visit. */
  at?: number;
}

const tell = (reason: string) => showAlert(localizeFns('Error'), reason);

const warningOf = (info: BreakInfo | null | undefined) =>
  info && info.status !== 'success' ? (info.message ?? '') : undefined;

/** How the signed-in user stands with their breaks, asked for whenever the screen comes into view or is taken up again. */
export function useBreakInfo() {
  const [answer, setAnswer] = useState<Answer>(() => ({
    info: client.readQuery({ query: getBreakInfo })?.breakInfo ?? undefined,
  }));
  /** Why it could not be fetched again; an alert tells all other failures. */
  const [error, setError] = useState<unknown>();
  const [isLoading, setLoading] = useState(false);
  /** Only the answer to the newest request counts, and none once the screen is out of view. */
  const newest = useRef<unknown>(null);

  /** Nobody has asked for what is fetched `again`: it tells only what is new. Answers whether a break has begun or ended since. */
  async function load(again: boolean) {
    const request = client.query({ query: getBreakInfo, fetchPolicy: 'network-only' });
    newest.current = request;
    setLoading(true);
    // Whoever was advised to sign in first has perhaps done so.
    if (!again) setAnswer((before) => (before.info === null ? { info: undefined } : before));
    try {
      const { data } = await request;
      if (newest.current !== request) return;
      const info = data?.breakInfo;
      setAnswer({ info, at: Date.now() });
      setError(undefined);
      const warning = warningOf(info);
      if (warning !== undefined && !(again && warning === warningOf(answer.info))) tell(warning);
      setLoading(false);
      return Boolean(info?.on_break) !== Boolean(answer.info?.on_break);
    } catch (failure) {
      if (newest.current !== request) return;
      if (again) setError(failure);
      else tell(reasonOf(failure));
      setLoading(false);
    }
  }

  /** After a press: whoever doesn't see the ring hears what has come of it. */
  async function showRecorded() {
    const isChanged = await load(false);
    if (isChanged) announce(localizeFns(answer.info?.on_break ? 'Break out success' : 'Break in success'));
    return isChanged;
  }

  function leave() {
    newest.current = null;
    setLoading(false);
  }

  useOnReturn(() => void load(newest.current !== null), leave);

  return {
    ...answer,
    error,
    isLoading,
    reload: () => load(false),
    showRecorded,
    /** For what an `error` has kept away. */
    retry: () => load(true),
  };
}
