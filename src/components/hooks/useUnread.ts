import { createContext, useEffect, useState } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { useLasting } from './general';

/** Nobody reads faster: a press before that was meant for what stood there a moment ago. */
const READING_MILLISECONDS = 500;

/** Takes the presses on what it holds, and does nothing with them. In browsers only a style sheet can say so, no plain object. */
export const { unread } = StyleSheet.create<{ unread: ViewStyle }>({ unread: { pointerEvents: 'box-only' } });

/**
 * For what comes by itself, when an answer arrives: a person may be about to press what stood in its place. True once they can
 * have read it.
 */
export const useIsRead = (isThere = true) => useLasting(isThere, READING_MILLISECONDS);

/**
 * For what an answer turns into something else, and be it back again: true until a person can have read it. As it was at first it can be
 * pressed at once.
 */
export function useUnreadChange(meaning: string) {
  const [shown, setShown] = useState({ meaning, isRead: true });
  if (shown.meaning !== meaning) setShown({ meaning, isRead: false });

  useEffect(() => {
    if (shown.isRead) return;
    const timer = setTimeout(() => setShown({ ...shown, isRead: true }), READING_MILLISECONDS);
    return () => clearTimeout(timer);
  }, [shown]);

  return !shown.isRead;
}

/** True around buttons that have to wait, since an answer has just moved the rows in which they stand. */
export const ButtonsWait = createContext(false);
