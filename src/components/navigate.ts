import type { MenuRoutes, MoveParams, TabName } from '../navigation/routes';

/** How screens move about. The root navigator provides it, so that screens need not know the navigators. */
export interface Moves {
  /** Opens a screen of the menu tab above the menu itself. */
  openInMenu<Name extends keyof MenuRoutes>(screen: Name, ...params: MoveParams<MenuRoutes[Name]>): void;
  /** Opens a screen of the menu tab with nothing behind it; going back returns to the tab one came from. */
  openAlone<Name extends keyof MenuRoutes>(screen: Name, ...params: MoveParams<MenuRoutes[Name]>): void;
  /** Opens a tab as it was left. */
  openTab(tab: TabName, params?: object): void;
  /** Opens a tab at its first screen. */
  backToFirst(tab: TabName): void;
  /** One screen back, to the tab one came from where nothing is left behind the screen. */
  goBack(): void;
}

let provided: Moves | undefined;

export function provideMoves(moves: Moves) {
  provided = moves;
}

function moves() {
  if (!provided) throw new Error('The navigator has not been mounted yet');
  return provided;
}

export const openInMenu: Moves['openInMenu'] = (screen, ...params) => moves().openInMenu(screen, ...params);
export const openAlone: Moves['openAlone'] = (screen, ...params) => moves().openAlone(screen, ...params);
export const openTab: Moves['openTab'] = (tab, params) => moves().openTab(tab, params);
export const backToFirst: Moves['backToFirst'] = (tab) => moves().backToFirst(tab);
export const goBack: Moves['goBack'] = () => moves().goBack();
