export interface ScreenRoute {
  name: string;
  params?: object;
}

/**
 * Titles are translation keys in lower case; without one a screen is titled by its route name. The details of an
 * employee carry the employee's name, as it is.
 */
export function headerTitle(t: (key: string) => string, title?: string | null, route?: ScreenRoute) {
  if (route?.name === 'EmployeeDetails') {
    const { params } = route;
    return params && 'name' in params ? String(params.name ?? '') : '';
  }
  return t((title ?? route?.name ?? '').toLowerCase());
}
