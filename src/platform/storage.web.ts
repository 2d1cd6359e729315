/** Key-value storage that outlives a restart: plain, as browsers have it. */
export const storage = {
  getItem: async (key: string): Promise<string | null> => localStorage.getItem(key),
  setItem: async (key: string, value: string): Promise<void> => localStorage.setItem(key, value),
  removeItem: async (key: string): Promise<void> => localStorage.removeItem(key),
};

/** What stands in an entry at this moment: other windows of the application write into it too. */
export const sharedItem = (key: string): string | null | undefined => localStorage.getItem(key);

/** The listener is called whenever another window may have written. */
export function onOtherWindow(listener: () => void) {
  addEventListener('storage', listener);
  // A page to which one goes back has heard of nothing meanwhile.
  addEventListener('pageshow', listener);
}
