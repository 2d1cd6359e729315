import type { Page } from '@playwright/test';

/** Whether the browser would ask before the page is closed, since that would lose something. */
export const asksBeforeClosing = (page: Page) =>
  page.evaluate(() => {
    const closing = new Event('beforeunload', { cancelable: true });
    dispatchEvent(closing);
    return closing.defaultPrevented;
  });
