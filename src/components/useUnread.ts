import { useEffect, useState } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { useLasting } from './hooks';

/** Nobody reads faster: a press before that was meant for what stood there a moment ago. */
const READING_MILLISECONDS = 700;

// In browsers only a style sheet can say so, no plain object.
const { unread } = StyleSheet.create<{ unread: ViewStyle }>({ unread: { pointerEvents: 'box-only' } });

/**
 * For what comes by itself, when an answer arrives: a person may be about to press what stood in its place. Until they can
 * have read it, it has the style that takes its presses and does nothing with them.
 */
export function useUnread(isThere = true) {
  const isRead = useLasting(isThere, READING_MILLISECONDS);
  return !isRead && unread;
}

/** The same for what an answer turns into something else. As it was at first it can be pressed at once. */
export function useUnreadChange(meaning: string) {
  const [read, setRead] = useState(meaning);

  useEffect(() => {
    const timer = setTimeout(() => setRead(meaning), READING_MILLISECONDS);
    return () => clearTimeout(timer);
  }, [meaning]);

  return read !== meaning && unread;
}
