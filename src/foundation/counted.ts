import { filledIn } from './filledIn';
import { i18n, textKey } from './i18n';

type Count = number | string | null | undefined;
type Translate = (key: string) => string;

/**
 * The place of a number's form among those of a text. Arabic has one for 1, for 2, for what ends in 3 to 10, and for all else;
 * the other languages for 1 and for all else. Phones' script engine has no `Intl.PluralRules` to ask.
 */
export function formFor(count: number, language: string) {
  if (language.startsWith('ar')) {
    if (count === 1 || count === 2) return count - 1;
    const end = count % 100;
    return Number.isInteger(end) && end >= 3 && end <= 10 ? 2 : 3;
  }
  // In Hindi parts of an hour are like a whole one.
  const isOne = language.startsWith('hi') ? count <= 1 : count === 1;
  return isOne ? 0 : 1;
}

/** Of a translated text such as "a day ago | {{count}} days ago" the form that the number takes, with its `figure` in it. */
export function inRightForm(text: string, count: Count, figure = String(count ?? '--')) {
  const forms = text.split(' | ');
  const form = forms[formFor(Number(count ?? Number.NaN), i18n.language)] ?? forms.at(-1) ?? '';
  return filledIn(form, { count: figure });
}

const nouns: Partial<Record<string, string>> = {
  minutes: textKey('{{count}} minute | {{count}} minutes'),
  hours: textKey('{{count}} hour | {{count}} hours'),
  days: textKey('{{count}} day | {{count}} days'),
  months: textKey('{{count}} month | {{count}} months'),
  employees: textKey('{{count}} employee | {{count}} employees'),
  users: textKey('{{count}} user | {{count}} users'),
};

/**
 * A number with what it counts: "1 day", "0.25 days". The service names some units itself, in any letter case; those that have no
 * forms here stand behind the figure as they are.
 */
export function counted(unit: string | null | undefined, count: Count, t: Translate, figure?: string) {
  const noun = nouns[unit?.toLowerCase() ?? ''];
  return inRightForm(noun ? t(noun) : `{{count}} ${t(unit ?? '')}`.trim(), count, figure);
}
