import { reasonOf } from '../../api/errors';
import { localizeFns } from '../../foundation/localize';
import { showAlert } from '../../platform/alert';
import type { KioskVisitor } from '../../platform/types';

/** Says what went wrong where nothing on the screen does; on a kiosk also whom it is about. */
export const tellFailure = (error: unknown, title = 'something went wrong', whose?: KioskVisitor) =>
  showAlert(localizeFns(title), reasonOf(error), [], whose);
