import { useEffect } from 'react';
import { AppState } from 'react-native';
import type { Prompt } from './flow';

/** After so long an answer would send a position, and maybe a day, of hours ago. */
const PATIENCE = 5 * 60_000;

/**
 * Gives a question up over which the application was left, once it is taken up again that late. Whoever stays takes as long as they
 * like.
 */
export function useLeftOpen(prompt: Prompt | null) {
  useEffect(() => {
    if (!prompt) return;
    const askedAt = Date.now();
    const waking = AppState.addEventListener('change', (state) => {
      if (state === 'active' && Date.now() - askedAt > PATIENCE) prompt.answer();
    });
    return () => waking.remove();
  }, [prompt]);
}
