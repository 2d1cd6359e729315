import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { expect, test } from 'vitest';
import { cacheLocation } from '@/state/actions';
import { Store } from '@/state/store';
import { confirmationAskedFor, placeAskedFor, signOutConfirmationAskedFor } from './answers';

const place = (id: string, ...locations: string[]) => ({
  office: { id, name: id },
  subLocations: locations.map((location) => ({ id: location, name: location })),
});

test('the only place is sent unasked, but not a second time', () => {
  const found = placeAskedFor([place('1', '11')], undefined);
  expect(found).toMatchObject({ withWorkplace: false, place: { officeId: '1', locationId: '11' } });
  expect(() => placeAskedFor([place('1', '11')], found.place)).toThrow();
  expect(() => placeAskedFor([], undefined)).toThrow();
  expect(placeAskedFor([place('1', '11', '12')], found.place)).toMatchObject({ withWorkplace: true });
});

const refusal = (message: string, extensions = {}) =>
  new CombinedGraphQLErrors({ errors: [{ message, extensions: { reason: 'Why', ...extensions } }] });
const early = (workhoursExceed: unknown) => ({ parameters: { workhoursExceed } });

test.each([
  { error: refusal('swal', early(false)), asked: { isRefusedHere: true, refusal: 'Why' } },
  { error: refusal('early', early(false)), asked: { isEarlySignOut: true } },
  { error: refusal('early', early(null)), asked: undefined },
  { error: new Error('No connection'), asked: undefined },
])('a sign-out refused with "$error.message" asks for $asked', ({ error, asked }) => {
  const location = { coords: { longitude: 31.25, latitude: 30.05 } };
  Store.dispatch(cacheLocation({ location, cachedTime: 1 }));

  if (asked) expect(signOutConfirmationAskedFor(error)).toEqual(asked);
  else expect(() => signOutConfirmationAskedFor(error)).toThrow(error);
  expect(Store.getState().auth.cachedLocation.location).toEqual(asked ? location : null);
});

test('an unknown face says nothing about the position', () => {
  const location = { coords: { longitude: 31.25, latitude: 30.05 } };
  Store.dispatch(cacheLocation({ location, cachedTime: 1 }));
  const error = refusal('This face is not known');
  expect(() => confirmationAskedFor(error, { isByFace: true })).toThrow(error);
  expect(Store.getState().auth.cachedLocation.location).toEqual(location);
});

test('a sign-in has no early end to ask about', () => {
  const error = refusal('early', early(false));
  expect(() => confirmationAskedFor(error)).toThrow(error);
});
