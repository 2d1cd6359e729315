import dayjs from 'dayjs';

const ARABIC = 'ar-custome';

export const hasArabicDates = (locale: string | null | undefined) => Boolean(locale?.includes('ar'));

let wanted = 0;

/**
 * Writes dates in the names of the language: Arabic ones for Arabic, English ones for all others, in Latin digits.
 * Answers the name of the date library's locale.
 */
export async function setDateLocale(locale: string | null | undefined) {
  wanted += 1;
  const request = wanted;
  if (!hasArabicDates(locale)) return dayjs.locale('en');

  const { default: names } = await import('dayjs/locale/ar-sa');
  // A newer choice holds, however late these names arrive.
  if (request !== wanted) return dayjs.locale();
  // The library itself calls noon a morning hour.
  const meridiem = (hour: number) => (hour < 12 ? 'ص' : 'م');
  const arabic = { ...names, name: ARABIC, meridiem };
  return dayjs.locale(arabic);
}
