import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  StackActions,
  type TabNavigationState,
} from '@react-navigation/native';
import type {
  MenuRoutes,
  MoveParams,
  RootRoutes,
  ScreenRoutes,
  TabName,
  TabRoutes,
} from '@/navigation/routes';
import { opensScreen } from './frame/opening';

// How screens move about. Nothing else asks the navigators, so that no screen has to know where it stands.

/** The root navigator. Screens use the functions below. */
export const navigation = createNavigationContainerRef<RootRoutes>();

interface Screen {
  name: string;
  params?: object;
}

/** The navigators from the root down to the one that holds the shown screen. */
function openNavigators() {
  const open: NavigationState[] = [];
  let state: NavigationState | PartialState<NavigationState> | undefined = navigation.isReady()
    ? navigation.getRootState()
    : undefined;
  while (state?.stale === false) {
    open.push(state);
    state = state.routes[state.index]?.state;
  }
  return open;
}

const isTabs = (state: NavigationState): state is TabNavigationState<ParamListBase> => state.type === 'tab';

const tabs = () => openNavigators().find(isTabs);

/** The stack of a tab; nothing before the tab was first opened. */
function stackOf(tab: TabName) {
  const state = tabs()?.routes.find(({ name }) => name === tab)?.state;
  return state?.stale === false ? state : undefined;
}

/** The first screen of a stack, as it is while it is still there. */
function firstOf(stack: NavigationState): Screen {
  const [first] = stack.routes;
  const [name = ''] = stack.routeNames;
  return first?.name === name ? first : { name };
}

/** What stands alone in the menu tab has taken the place of the menu. */
const beginsWithMenu = (stack: NavigationState) => stack.routes[0]?.name === 'MenueScreen';

const topOf = (stack: NavigationState | undefined) => stack?.routes[stack.index];

/** Shows a tab. The menu has screens of the same names, which would answer first. */
function toTab(tab: TabName, params?: object) {
  const go = () => navigation.dispatch({ ...CommonActions.navigate(tab, params), target: tabs()?.key });
  // The navigators listen a moment after they are drawn: whoever is quicker is heard then.
  if (tabs()) go();
  else setTimeout(go);
}

/** Opens a tab with these screens in its stack, the last one on top, in one step. */
function showStack(tab: TabName, routes: Screen[]) {
  // The stack keeps its identity: the browser's history tells a step back from a new page by it.
  const state = { ...stackOf(tab), routes, index: routes.length - 1 };
  toTab(tab, { state });
}

/** Parameters are data: what reads alike is the same, though each press builds its own. */
const sameParams = (one: object = {}, other: object = {}) => JSON.stringify(one) === JSON.stringify(other);

/** Opens a screen of the menu tab above the menu itself. */
export function openInMenu<Name extends keyof MenuRoutes>(
  name: Name,
  ...[params]: MoveParams<MenuRoutes[Name]>
) {
  const stack = stackOf('menu');
  const top = topOf(stack);
  const menu = stack ? firstOf(stack) : { name: 'MenueScreen' };
  opensScreen();
  // A second press finds the screen open already and leaves it alone.
  showStack('menu', [menu, top?.name === name ? { ...top, params } : { name, params }]);
}

/** Opens a new screen of the menu tab with nothing behind it: going back returns to where one came from. */
export function openAlone<Name extends keyof MenuRoutes>(
  name: Name,
  ...[params]: MoveParams<MenuRoutes[Name]>
) {
  const stack = topOf(tabs())?.name === 'menu' ? stackOf('menu') : undefined;
  const behind = stack && beginsWithMenu(stack) ? stack.routes.filter((route) => route.name !== name) : [];
  opensScreen();
  showStack('menu', [...behind, { name, params }]);
}

/** After one went back from a screen that stood alone in the menu tab, the menu takes its place. */
export function tidyMenu() {
  const open = tabs();
  const menu = open?.routes.find(({ name }) => name === 'menu');
  const stack = stackOf('menu');
  if (!menu || !stack || beginsWithMenu(stack)) return;
  // Whoever only looked into another tab finds the screen again.
  if (open?.history.some(({ key }) => key === menu.key)) return;
  const state = { ...stack, routes: [{ name: 'MenueScreen' }], index: 0 };
  navigation.dispatch({ ...CommonActions.reset(state), target: stack.key });
}

/** Opens a screen above the shown one: in the nearest stack that has it, else alone in the menu tab. */
export function openAbove<Name extends keyof ScreenRoutes>(
  name: Name,
  ...[params]: MoveParams<ScreenRoutes[Name]>
) {
  const stack = openNavigators().findLast(
    ({ type, routeNames }) => type === 'stack' && routeNames.includes(name),
  );
  const top = topOf(stack);
  // The second of two quick presses asks for what is open already.
  if (stack && top?.name === name && sameParams(top.params, params)) return;
  opensScreen();
  if (!stack) return showStack('menu', [{ name, params }]);
  navigation.dispatch({ ...StackActions.push(name, params), target: stack.key });
}

/** Goes back to a screen of the same stack; where it is not there, it takes the place of the shown one. */
export function backTo<Name extends keyof ScreenRoutes>(
  name: Name,
  ...[params]: MoveParams<ScreenRoutes[Name]>
) {
  navigation.dispatch(StackActions.popTo(name, params));
}

type AnyState = NavigationState | PartialState<NavigationState>;

const everyRoute = (state: AnyState | undefined): { name: string; key?: string; navigator?: string }[] =>
  state?.routes.flatMap((route) => [{ ...route, navigator: state.key }, ...everyRoute(route.state)]) ?? [];

/** Changes the parameters of a screen, wherever it stands: the last one that has one of these names. */
function changeParams(names: string[], params: object) {
  const route = everyRoute(navigation.getRootState()).findLast(({ name }) => names.includes(name));
  if (!route) return;
  // Screens behind another tab hear only what is sent to their own navigator.
  navigation.dispatch({ ...CommonActions.setParams(params), source: route.key, target: route.navigator });
}

/** Tells a screen that waits behind others what came of its errand, as parameters. One that is gone needs no word. */
export function tell<Name extends keyof ScreenRoutes>(name: Name, params: Partial<ScreenRoutes[Name]>) {
  changeParams([name], params);
}

/** Whether a screen of this name is the one in view. */
export const isOpen = (name: keyof ScreenRoutes) => navigation.getCurrentRoute()?.name === name;

/** Whether Back leads from a screen to the list that shows what was made there: the menu shows nothing. */
export function hasListBelow(screen: NavigationProp<ParamListBase>) {
  const { routes, index } = screen.getState();
  const below = routes[index - 1];
  return below !== undefined && below.name !== 'MenueScreen';
}

const everyNavigator = (state: AnyState | undefined): AnyState[] =>
  state ? [state, ...state.routes.flatMap((route) => everyNavigator(route.state))] : [];

/** Whether what is shown was opened above a screen, in one of the stacks that hold it or alone in the menu tab: Back leads to it. */
export function isCovered({ key }: { key: string }) {
  const menu = topOf(tabs())?.name === 'menu' ? stackOf('menu') : undefined;
  if (menu && !beginsWithMenu(menu)) return true;
  // Other tabs lie beside it.
  const stacks = everyNavigator(navigation.getRootState()).filter(({ type }) => type !== 'tab');
  return stacks.some(({ routes, index = -1 }) =>
    routes
      .slice(0, index)
      .some((below) => below.key === key || everyRoute(below.state).some((inner) => inner.key === key)),
  );
}

/** One screen back, or to the tab one came from. */
export function goBack() {
  if (navigation.isReady() && navigation.canGoBack()) navigation.goBack();
}

/** Opens a tab as it was left. */
export function openTab<Name extends TabName>(tab: Name, ...[params]: MoveParams<TabRoutes[Name]>) {
  toTab(tab, params);
}

const isTab = (name: string): name is TabName => tabs()?.routeNames.includes(name) ?? false;

/** The same for a name from elsewhere, if the user has such a tab. */
export function openTabNamed(name: string) {
  if (isTab(name)) navigation.dispatch(CommonActions.navigate(name));
}

/** Opens a tab at its first screen. */
export function backToFirst(tab: TabName) {
  const stack = stackOf(tab);
  if (stack) showStack(tab, [firstOf(stack)]);
  else openTab(tab);
}

/** Opens the inbound requests of one type: their tab, or the menu's screen for those who have no such tab. */
export function openRequests(req_type: string) {
  if (tabs()?.routeNames.includes('requests')) openTab('requests', { req_type });
  else openAlone('HrRequestsStack', { screen: 'HrRequests', params: { req_type } });
}

/** Once they are left, the inbound requests are no longer those of one type. */
export const forgetRequestType = () => changeParams(['requests', 'HrRequests'], { req_type: undefined });

/** Opens the first screen of the shared device: its tab, or the menu's screen for those who have no such tab. */
export function openSmartRoster() {
  if (tabs()?.routeNames.includes('SmartRosterStack')) backToFirst('SmartRosterStack');
  else openInMenu('SmartRosterStack', { screen: 'SmartRosterInitialScreen' });
}
