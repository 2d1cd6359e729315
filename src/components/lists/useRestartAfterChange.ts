import { useRef } from 'react';
import { changesEnded } from '@/api/changes';
import { useInView } from '../hooks/useInView';

/**
 * For a list that keeps its rows while it is out of view: whoever comes back from a change, such as a new record, finds it
 * fetched again from the first page on.
 */
export function useRestartAfterChange({ restart }: { restart: () => unknown }) {
  const changesKnown = useRef(changesEnded());
  useInView(
    () => changesKnown.current !== changesEnded() && restart(),
    () => {
      changesKnown.current = changesEnded();
    },
  );
}
