import { reasonOf } from '../../api/errors';
import { localizeFns } from '../../foundation/localize';
import { showAlert } from '../../platform/alert';

/** Says what went wrong where nothing on the screen does. */
export const tellFailure = (error: unknown, title = 'something went wrong') =>
  showAlert(localizeFns(title), reasonOf(error));
