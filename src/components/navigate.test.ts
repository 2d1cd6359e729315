import type { NavigationState } from '@react-navigation/native';
import { expect, test, vi } from 'vitest';
import { navigation, openAbove } from './navigate';

/** A stack with these screens, the last one in view. */
function showing(...routes: { name: string; params?: object }[]) {
  const state: NavigationState = {
    key: 'stack',
    type: 'stack',
    stale: false,
    index: routes.length - 1,
    routeNames: ['MyRequests', 'EmpProfile'],
    routes: routes.map((route, place) => ({ ...route, key: String(place) })),
  };
  vi.spyOn(navigation, 'isReady').mockReturnValue(true);
  vi.spyOn(navigation, 'getRootState').mockReturnValue(state);
  const moved = vi.spyOn(navigation, 'dispatch').mockReturnValue();
  moved.mockClear();
  return moved;
}

const mona = () => ({ isEmp: true, id: '7', position: { name: 'Engineer' } }) as const;

test.each([
  ['for the first time', [{ name: 'MyRequests' }], 1],
  ['by a second press', [{ name: 'MyRequests' }, { name: 'EmpProfile', params: mona() }], 0],
  [
    'above another of its kind',
    [{ name: 'MyRequests' }, { name: 'EmpProfile', params: { ...mona(), id: '8' } }],
    1,
  ],
])('a screen opened %s', (_, routes, opened) => {
  const moved = showing(...routes);
  openAbove('EmpProfile', mona());
  expect(moved).toHaveBeenCalledTimes(opened);
});
