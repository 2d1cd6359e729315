/** Parameters of the screens of the menu tab, by route name. */
export interface MenuRoutes {
  MenueScreen: undefined;
}

export type TabName =
  | 'schedule'
  | 'DashboardStack'
  | 'my requests'
  | 'requests'
  | 'employees'
  | 'Roster'
  | 'SmartRosterStack'
  | 'menu';

/** A screen without parameters takes none, one with only optional ones may leave them out. */
export type MoveParams<Params> = undefined extends Params ? [params?: Params] : [params: Params];
