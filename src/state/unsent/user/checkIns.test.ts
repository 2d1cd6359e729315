/*
 * Checks on the root reducer alone, with no running store, how the alerts about an invalid
 * location close and reopen the check-in and check-out dialogs. The order of the actions decides
 * each result.
 */
import { expect, test } from 'vitest';
import type { StoreAction } from '../../actions';
import { checkInLocationVerficationSuccess } from '../../actions/checkIns';
import { rootReducer } from '../../rootReducer';
import '../../signedIn';
import {
  hideCheckInInvalidLocationAlert,
  hideCheckOutInvalidLocationAlert,
  showCheckInInvalidLocationAlert,
  showCheckOutInvalidLocationAlert,
} from '../actions/checkIns';

/**
 * The first action runs on an undefined state and so starts from the initial values; the others
 * are folded over it in turn.
 */
const after = (first: StoreAction, ...actions: StoreAction[]) =>
  actions.reduce(rootReducer, rootReducer(undefined, first)).user;

const atHeadOffice = checkInLocationVerficationSuccess('1', 'Head Office', [{ id: '11', name: 'Lobby' }]);

test.each([
  [
    'check-in',
    showCheckInInvalidLocationAlert(),
    hideCheckInInvalidLocationAlert(),
    'isCheckInAlertVissible' as const,
  ],
  [
    'check-out',
    showCheckOutInvalidLocationAlert(),
    hideCheckOutInvalidLocationAlert(),
    'isCheckOutAlertVissible' as const,
  ],
])('a %s away from the chosen workplace leads back to the choice of another one', (_, show, hide, dialog) => {
  expect(after(atHeadOffice, hide, show)).toMatchObject({
    [dialog]: false,
    showChooseAnotherLocation: false,
  });
  expect(after(atHeadOffice, show, hide)).toMatchObject({ [dialog]: true, showChooseAnotherLocation: true });
  // A verified place takes the choice back. The check-in verification does so in the check-out
  // case too, for both share this flag.
  expect(after(show, hide, atHeadOffice).showChooseAnotherLocation).toBe(false);
});
