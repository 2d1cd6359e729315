/** A text that outlives the page: browsers drop one in the background where memory is short. */
export function readForPage(name: string) {
  try {
    return sessionStorage.getItem(name);
  } catch {
    // Some browsers refuse all storage.
    return null;
  }
}

/** What finds no room is kept no longer, rather than as it was before. Nobody is disturbed by it. */
export function keepForPage(name: string, text: string | null) {
  try {
    sessionStorage.removeItem(name);
    if (text !== null) sessionStorage.setItem(name, text);
  } catch {
    // Then it ends with the page.
  }
}
