import type { LinkingOptions, NavigationState, PartialState } from '@react-navigation/native';
import { pagePath, takeOpenedPage } from '@/platform/links';
import { settings } from '@/platform/settings';
import type { RootRoutes } from './routes';

type State = NavigationState | PartialState<NavigationState>;

/** The names of the open routes from the outside in, without the root's own. */
function openNames(state: State): string[] {
  const route = state.routes[state.index ?? state.routes.length - 1];
  return route?.state ? [route.name, ...openNames(route.state)] : route ? [route.name] : [];
}

/** The tab that was open before the page was loaded again. The menu's screens belong to what was done there. */
export function takeTabBeforeReload() {
  const [tab = ''] = takeOpenedPage().split('/');
  return tab === 'menu' ? '' : tab;
}

/**
 * A link opens the application, and a tab of it at most: what a screen shows belongs to the signed-in person. The browser's address
 * holds route names alone, for its history; they stand in the query, so that any web host finds the page on a reload.
 */
export const links: LinkingOptions<RootRoutes> = {
  prefixes: [settings.linkPrefix].filter(Boolean),
  getStateFromPath: () => undefined,
  getPathFromState: (state) => {
    const page = pagePath();
    const names = openNames(state).slice(1).map(encodeURIComponent);
    return names.length > 0 ? `${page}?${names.join('/')}` : page;
  },
};
