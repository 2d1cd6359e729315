import { allReasonsOf } from '@/api/errors';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';

/** Tells the user why something failed, with all that the service says about what was entered. */
export const reportError = (error: unknown) => showAlert(localizeFns('Error'), allReasonsOf(error));
