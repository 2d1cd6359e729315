import { useRef, useState } from 'react';
import { client } from '@/api/client';
import { getBreakInfo } from '@/api/documents/attendance';
import { reasonOf } from '@/api/errors';
import type { ResultOf } from '@/api/graphql';
import { useOnFocus } from '@/components/hooks/useOnFocus';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';

export type BreakInfo = NonNullable<ResultOf<typeof getBreakInfo>['breakInfo']>;

interface Answer {
  /** Null for those who may not take a break; nothing until the service has answered. */
  info: BreakInfo | null | undefined;
  /** When the service said so; nothing for what is remembered from an earlier visit. */
  at?: number;
}

const tell = (reason: string) => showAlert(localizeFns('Error'), reason);

/** How the signed-in user stands with their breaks, asked for whenever the screen comes into view. */
export function useBreakInfo() {
  const [answer, setAnswer] = useState<Answer>(() => ({
    info: client.readQuery({ query: getBreakInfo })?.breakInfo ?? undefined,
  }));
  const [isLoading, setLoading] = useState(false);
  /** Only the answer to the newest request counts. */
  const newest = useRef<unknown>(null);

  async function reload() {
    const request = client.query({ query: getBreakInfo, fetchPolicy: 'network-only' });
    newest.current = request;
    setLoading(true);
    // Whoever was advised to sign in first has perhaps done so.
    setAnswer((before) => (before.info === null ? { info: undefined } : before));
    try {
      const { data } = await request;
      if (newest.current !== request) return;
      const info = data?.breakInfo;
      setAnswer({ info, at: Date.now() });
      if (info && info.status !== 'success') tell(info.message ?? '');
    } catch (error) {
      if (newest.current !== request) return;
      tell(reasonOf(error));
    }
    setLoading(false);
  }

  useOnFocus(reload);

  return { ...answer, isLoading, reload };
}
