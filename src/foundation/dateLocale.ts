import dayjs from 'dayjs';
import arabic from 'dayjs/locale/ar-sa';
import bengali from 'dayjs/locale/bn';
import hindi from 'dayjs/locale/hi';
import urdu from 'dayjs/locale/ur';

// The library's own calls noon a morning hour. The other languages know "AM" and "PM".
const arabicHalf = (hour: number) => (hour < 12 ? 'ص' : 'م');

/** As in the tables of the application's texts; the library spells some of them in another way. */
const hindiNames = {
  months: 'जनवरी फरवरी मार्च अप्रैल मई जून जुलाई अगस्त सितंबर अक्टूबर नवंबर दिसंबर'.split(' '),
  monthsShort: 'जन. फर. मार्च अप्रै. मई जून जुल. अग. सितं. अक्टू. नवं. दिसं.'.split(' '),
  weekdays: 'रविवार सोमवार मंगलवार बुधवार गुरुवार शुक्रवार शनिवार'.split(' '),
  weekdaysShort: 'रवि सोम मंगल बुध गुरु शुक्र शनि'.split(' '),
};

/** The names of months and weekdays by language, read when they are asked for. The English ones are part of the library. */
const names = [
  { language: 'ar', textsOf: () => ({ ...arabic, meridiem: arabicHalf }) },
  { language: 'ur', textsOf: () => urdu },
  { language: 'bn', textsOf: () => bengali },
  { language: 'hi', textsOf: () => ({ ...hindi, ...hindiNames }) },
];

/**
 * Has all dates written in the names of the language, and in Latin digits. Answers the name of the date library's
 * locale.
 */
export function setDateLocale(locale: string | null | undefined) {
  const own = names.find(({ language }) => locale?.startsWith(language));
  return dayjs.locale(own ? { ...own.textsOf(), name: `${own.language}-custome`, weekStart: 0 } : 'en');
}
