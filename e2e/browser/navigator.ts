import type { Page } from '@playwright/test';

/** Gives the navigator that the page's components hold something to do; without a route it begins anew. */
const steer = (page: Page, route: { name: string; params: object } | null) =>
  page.evaluate((wanted) => {
    interface Navigator {
      getRootState?(): { key: string; routes: { name: string }[] };
      dispatch(action: object): void;
    }
    interface Component {
      child: Component | null;
      sibling: Component | null;
      ref: { current?: Navigator | null } | null;
    }
    const held = [...document.querySelectorAll('body *')].flatMap((element) => Object.entries(element));
    const [, root] = held.find(([key]) => key.startsWith('__reactContainer')) ?? [];
    const waiting: (Component | null)[] = [root];
    while (waiting.length > 0) {
      const component = waiting.pop();
      if (!component) continue;
      const navigator = component.ref?.current;
      if (navigator?.getRootState) {
        const { key, routes } = navigator.getRootState();
        const [first] = routes;
        const anew = { type: 'RESET', payload: { routes: [{ name: first?.name }] }, target: key };
        return navigator.dispatch(wanted ? { type: 'PUSH', payload: wanted } : anew);
      }
      waiting.push(component.child, component.sibling);
    }
    throw new Error('The page has no navigator');
  }, route);

/** Opens a screen that no control leads to yet. */
export const openRoute = (page: Page, name: string, params: object = {}) => steer(page, { name, params });

const MOST_DIALOGS = 5;

/** Back to the first screen, drawn anew: nothing stays of what was open, as after a start of the application. */
export async function startOver(page: Page) {
  const dialogs = page.locator('dialog');
  for (let closed = 0; closed < MOST_DIALOGS && (await dialogs.count()) > 0; closed += 1) {
    await page.keyboard.press('Escape');
    await page.waitForTimeout(50);
  }
  await steer(page, null);
  // What the store keeps open would cover the next place.
  if ((await dialogs.count()) > 0) await page.goto(new URL('/', page.url()).href);
}
