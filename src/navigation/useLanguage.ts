import { useEffect, useState } from 'react';
import { setDateLocale } from '@/foundation/dateLocale';
import { i18n, speak } from '@/foundation/i18n';
import { isAlertOpen } from '@/platform/alert';
import { isLayoutRightToLeft, setPageLanguage, setRightToLeft } from '@/platform/direction';
import { restart } from './restart';

const DEFAULT_LOCALE = 'en-US';
const RESTART_DELAY = 2250;
const TIME_BETWEEN_LOOKS = 250;

/**
 * Keeps texts, dates and the layout in the user's language. A layout can only turn at a start, so a change of direction
 * ends in a restart; `restarting` is true until then.
 *
 * `dates` names the locale that dates are drawn in.
 */
export function useLanguage(locale: string | null | undefined) {
  const [restarting, setRestarting] = useState(false);
  const [dates, setDates] = useState(() => setDateLocale(locale));

  useEffect(() => {
    let newest = true;
    let waiting: ReturnType<typeof setTimeout> | undefined;

    /** A restart takes every alert away, such as the one that tells why the session has ended. */
    function restartOnceRead() {
      if (isAlertOpen()) waiting = setTimeout(restartOnceRead, TIME_BETWEEN_LOOKS);
      else restart();
    }

    const language = locale ?? DEFAULT_LOCALE;
    speak(language).then(() => {
      // A translation file may arrive after the user has chosen yet another language.
      if (!newest) return;
      setPageLanguage(language);
      const rightToLeft = i18n.dir(language) === 'rtl';
      setRightToLeft(rightToLeft);
      if (rightToLeft === isLayoutRightToLeft()) return setDates(setDateLocale(locale));
      setRestarting(true);
      waiting = setTimeout(restartOnceRead, RESTART_DELAY);
    });

    return () => {
      newest = false;
      clearTimeout(waiting);
      setRestarting(false);
    };
  }, [locale]);

  return { restarting, dates };
}
