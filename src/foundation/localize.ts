import { i18n } from './i18n';
import { readProfile } from './session';

/** Translates outside screens, in the language of the account in use. */
export function localizeFns(key: string | null | undefined) {
  return i18n.getFixedT(readProfile()?.locale ?? i18n.language)(key ?? '');
}
