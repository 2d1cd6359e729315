import dayjs from 'dayjs';

/** The names of months and weekdays by language. The English ones are part of the library. */
const names = [
  { language: 'ar', load: () => import('dayjs/locale/ar-sa') },
  { language: 'ur', load: () => import('dayjs/locale/ur') },
  { language: 'bn', load: () => import('dayjs/locale/bn') },
  { language: 'hi', load: () => import('dayjs/locale/hi') },
];

const namesFor = (locale: string | null | undefined) =>
  names.find(({ language }) => locale?.startsWith(language));

export const hasEnglishDates = (locale: string | null | undefined) => !namesFor(locale);

// The library's own calls noon a morning hour. The other languages know "AM" and "PM".
const arabicHalf = (hour: number) => (hour < 12 ? 'ص' : 'م');

let wanted = 0;

/**
 * Has all dates written in the names of the language, and in Latin digits. Answers the name of the date library's
 * locale.
 */
export async function setDateLocale(locale: string | null | undefined) {
  wanted += 1;
  const request = wanted;
  const own = namesFor(locale);
  if (!own) return dayjs.locale('en');

  const { default: texts } = await own.load();
  // A newer choice holds, however late these names arrive.
  if (request !== wanted) return dayjs.locale();
  return dayjs.locale({
    ...texts,
    name: `${own.language}-custome`,
    weekStart: 0,
    ...(own.language === 'ar' && { meridiem: arabicHalf }),
  });
}
