import i18next, { type BackendModule } from 'i18next';
import { initReactI18next } from 'react-i18next/initReactI18next';
import { platformName } from '@/platform/device';
import { isLayoutRightToLeft } from '@/platform/direction';
import { Config } from './config';
import { fetchWithin, onNextAnswer } from './fetchWithin';

const FALLBACK_LANGUAGE = 'en-US';
const SECONDS_BEFORE_RETRY = 30;
/** A connection that is silent for so long brings no texts any more, in milliseconds. */
const TIME_OUT = 20_000;

/** No answer came. Where the host answers without texts, it does so however well others get through. */
class Unreached extends Error {}

/** Groups of texts may stand in a file, but only single texts are looked up. */
function singleTexts(file: unknown) {
  if (typeof file !== 'object' || file === null) throw new Error('The translation file holds no texts');
  return Object.fromEntries(Object.entries(file).filter(([, text]) => typeof text === 'string'));
}

declare global {
  /** The English texts, which a browser's page asks for while this script is on its way (scripts/page.mjs). */
  var textsAhead: Promise<Response | undefined> | undefined;
}

/**
 * Both ask the host itself, however long it lets old texts be kept. Phones pass over `cache`, but have kept nothing of an address that
 * they never saw.
 */
const newest = { method: 'GET', cache: 'no-cache' } as const;
const unseen = () => (platformName === 'web' ? '' : `?_=${Date.now()}`);

async function fetchTexts(language: string) {
  const ahead = language === FALLBACK_LANGUAGE ? globalThis.textsAhead : undefined;
  // Asked for once more, they come anew.
  if (ahead) globalThis.textsAhead = undefined;
  const address = `${Config.LOCAL_URL}/${language}/translation.json${unseen()}`;
  const response = await fetchWithin(TIME_OUT, address, newest, ahead).catch((cause) => {
    throw new Unreached('No texts came', { cause });
  });
  if (!response.ok) throw new Error(`The translation file was answered with ${response.status}`);
  return singleTexts(await response.json());
}

const translationFiles: BackendModule = {
  type: 'backend',
  callbackApi: true,
  init() {},
  read(language, _namespace, done) {
    fetchTexts(language).then(
      (texts) => done(null, texts),
      // "true" lets the file be asked for again.
      (error) => done(error, true),
    );
  },
};

/** Texts stand as they are written: nothing is filled in, nothing nested. */
const plainTexts = { type: 'i18nFormat', parse: (text: string) => text } as const;

export const i18n = i18next.createInstance();

let spoken = isLayoutRightToLeft() ? 'ar-EG' : FALLBACK_LANGUAGE;

/** The texts had another chance with the answer to something else. */
let isTriedEarly = false;

i18n.on('failedLoading', (language: string, _namespace: string, error: unknown) => {
  function askAgain(isEarly: boolean) {
    clearTimeout(pause);
    stopListening?.();
    isTriedEarly = isEarly;
    void i18n.reloadResources([language]);
  }
  const pause = setTimeout(askAgain, SECONDS_BEFORE_RETRY * 1000, false);
  // As soon as anything else gets through, so do they, unless only their host is down.
  const mayTryEarly = error instanceof Unreached && !isTriedEarly;
  const stopListening = mayTryEarly ? onNextAnswer(() => askAgain(true)) : undefined;
});

/** Ends when the texts of the start have arrived or failed. */
export const firstTexts = i18n
  .use(translationFiles)
  .use(plainTexts)
  .use(initReactI18next)
  .init({
    lng: spoken,
    fallbackLng: FALLBACK_LANGUAGE,
    load: 'currentOnly',
    // Keys are whole phrases with their punctuation.
    keySeparator: false,
    nsSeparator: false,
    // Start at once and wait for nothing: until a file arrives the keys are shown.
    initAsync: false,
    maxRetries: 0,
    react: { useSuspense: false, bindI18nStore: 'added' },
  });

/** Has all texts in a language. Each change draws every text anew, so the one they are in already is not set again. */
export async function speak(language: string) {
  if (language === spoken) return;
  spoken = language;
  await i18n.changeLanguage(language);
}

/** Marks a translation key that is kept as data, so that the check of the translations finds it. */
export const textKey = <Key extends string>(key: Key) => key;
