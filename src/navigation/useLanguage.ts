import { useEffect, useState } from 'react';
import { hasEnglishDates, setDateLocale } from '../foundation/dateLocale';
import { i18n } from '../foundation/i18n';
import { isLayoutRightToLeft, setPageLanguage, setRightToLeft } from '../platform/direction';
import { restart } from './restart';

const DEFAULT_LOCALE = 'en-US';
const RESTART_DELAY = 2250;

/**
 * Keeps texts, dates and the layout in the user's language. A layout can only turn at a start, so a change of direction
 * ends in a restart; `restarting` is true until then.
 *
 * `dates` names the locale that dates are drawn in, undefined until the first one is loaded. Drawn dates don't follow a
 * later change by themselves.
 */
export function useLanguage(locale: string | null | undefined) {
  const [restarting, setRestarting] = useState(false);
  const [dates, setDates] = useState(hasEnglishDates(locale) ? 'en' : undefined);

  useEffect(() => {
    let newest = true;
    const datesChosen = setDateLocale(locale).catch(() => 'en');
    datesChosen.then((chosen) => setDates((drawn) => drawn ?? chosen));

    i18n.changeLanguage(locale ?? DEFAULT_LOCALE).then(async () => {
      // A translation file may arrive after the user has chosen yet another language.
      if (!newest) return;
      setPageLanguage(i18n.language);
      const rightToLeft = i18n.dir(locale ?? DEFAULT_LOCALE) === 'rtl';
      setRightToLeft(rightToLeft);
      if (rightToLeft === isLayoutRightToLeft()) return setDates(await datesChosen);
      setRestarting(true);
      setTimeout(restart, RESTART_DELAY);
    });

    return () => {
      newest = false;
      setRestarting(false);
    };
  }, [locale]);

  return { restarting, dates };
}
