import { beforeEach, expect, test } from 'vitest';
import { fetchProfileSuccess, logoutAction, updateUserLocaleSuccess } from '@/state/actions';
import { Store } from '@/state/store';
import type { Facts } from './flow';
import { signInVariables } from './inputs';
import { type Fix, ignoresPosition, keepPosition, keptFix, takePositionToCheck } from './position';

const here: Fix = { lng: 31.25, lat: 30.05, accuracy: 10, mocked: 0 };
const location = { coords: { longitude: 31.25, latitude: 30.05 }, mocked: false };

const kept = () => Store.getState().auth.cachedLocation.location;
const logIn = (user_type: string) => Store.dispatch(fetchProfileSuccess({ id: '40', user_type }));

beforeEach(() => {
  Store.dispatch(logoutAction());
});

test.each([
  { minutes: 30, isUsed: true },
  { minutes: 30.001, isUsed: false },
])('a kept position serves for half an hour: $minutes minutes', ({ minutes, isUsed }) => {
  const fix = keptFix({ location, cachedTime: 1000 }, 1000 + minutes * 60_000);
  expect(fix).toEqual(isUsed ? { ...here, accuracy: null } : undefined);
});

test('a shared device keeps the first position that was checked', () => {
  logIn('Office');
  const unchecked: Facts[] = [
    { position: here, skipsLocationCheck: true },
    { position: { ...here, lat: 0 } },
    {},
  ];
  for (const facts of unchecked) keepPosition(facts);
  expect(kept()).toBeNull();

  keepPosition({ position: here });
  keepPosition({ position: { ...here, lat: 1 } });
  expect(kept()).toEqual(location);
});

test('an office that ignores positions is sent none, also after a change of language', async () => {
  const office = { id: '3', ignore_location: true };
  Store.dispatch(fetchProfileSuccess({ id: '40', user_type: 'Office', office }));
  Store.dispatch(updateUserLocaleSuccess({ id: '40', locale: 'ar-EG', office: { id: '3' } }));

  const known = { variables: {}, skipsLocationCheck: ignoresPosition() };
  const sent = signInVariables({ ...known, ...(await takePositionToCheck(known)) });
  expect(sent).toMatchObject({ lng: null, lat: null, skip_location_validation: 1 });
});

test('employees keep none', () => {
  logIn('Employee');
  keepPosition({ position: here });
  expect(kept()).toBeNull();
});
