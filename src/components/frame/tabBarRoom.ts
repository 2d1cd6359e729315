/** Left free at the end of what scrolls: the tab bar and its round button float above the screens. */
export const TAB_BAR_ROOM = 110;
