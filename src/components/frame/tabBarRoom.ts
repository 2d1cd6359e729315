import { createContext } from 'react';

export const TAB_BAR_HEIGHT = 70;

/** Left free at the end of a screen: the tab bar and its round button float above it. */
export const TAB_BAR_ROOM = 110;

/** Left free at the end of what scrolls: less where buttons stand between it and the tab bar. */
export const EndRoom = createContext(TAB_BAR_ROOM);
