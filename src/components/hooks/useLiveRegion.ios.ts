import { useEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';
import { announce } from '@/platform/announce';
import { useIsInView } from './useInView';

const TEXT = 3;

type Part = Pick<HostInstance, 'childNodes' | 'textContent'>;

/** Text by text: in one piece they would run into each other. */
function textsIn(part: Part): string[] {
  const parts = Array.from(part.childNodes);
  return parts.some(({ nodeType }) => nodeType === TEXT) ? [part.textContent] : parts.flatMap(textsIn);
}

/**
 * iPhones know no `aria-live`: there the application has the view read out each time that it reads otherwise. Where it `isNews`,
 * it is also read out as it appears.
 */
export function useLiveRegion(isLive = true, isNews = false) {
  const region = useRef<HostInstance>(null);
  const before = useRef<string>(undefined);
  const isInView = useIsInView();

  useEffect(() => {
    const text = region.current && isLive ? textsIn(region.current).join(', ') : undefined;
    const isNew = text !== before.current && (isNews || before.current !== undefined);
    before.current = text;
    if (text && isNew && isInView()) announce(text);
  });

  return region;
}
