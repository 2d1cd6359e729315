import type { Page } from '@playwright/test';

/** Opens a screen that no control leads to yet, through the navigator that the page's components hold. */
export async function openRoute(page: Page, name: string, params: object = {}) {
  await page.evaluate(
    (payload) => {
      interface Component {
        child: Component | null;
        sibling: Component | null;
        ref: { current?: { getRootState?: unknown; dispatch(action: object): void } | null } | null;
      }
      const held = [...document.querySelectorAll('body *')].flatMap((element) => Object.entries(element));
      const [, root] = held.find(([key]) => key.startsWith('__reactContainer')) ?? [];
      const waiting: (Component | null)[] = [root];
      while (waiting.length > 0) {
        const component = waiting.pop();
        if (!component) continue;
        const navigator = component.ref?.current;
        if (navigator?.getRootState) return navigator.dispatch({ type: 'PUSH', payload });
        waiting.push(component.child, component.sibling);
      }
      throw new Error('The page has no navigator');
    },
    { name, params },
  );
}
