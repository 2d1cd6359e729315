// The service may tell one thing in several forms: a flag as true or 1, a sum as 5 or "5.00", a moment with or without seconds.

const NUMBER = /^-?(0|[1-9]\d*)(\.\d+)?$/;
const TIME = /^((?:\d{4}-\d\d-\d\d[ T])?\d\d:\d\d):\d\d(?:\.\d+)?$/;

/** When a record was last changed: the only moment of which the seconds count. */
const CHANGED_AT = 'updated_at';

function textInOneForm(text: string) {
  if (NUMBER.test(text)) return text.includes('.') ? text.replace(/\.?0+$/, '') : text;
  return text.match(TIME)?.[1] ?? text;
}

/** Nothing for whatever shows nothing: null, an empty text or an empty list. */
function inOneForm(value: unknown): unknown {
  if (value === null || value === undefined || value === '') return undefined;
  if (typeof value === 'boolean') return value ? '1' : '0';
  if (typeof value === 'string' || typeof value === 'number') return textInOneForm(String(value));
  if (Array.isArray(value)) return value.length > 0 ? value.map(textOf).sort() : undefined;
  if (typeof value !== 'object') return value;
  const fields = Object.entries(value).map(([name, told]) => [
    name,
    name === CHANGED_AT ? told : inOneForm(told),
  ]);
  return Object.fromEntries(fields.sort(([one], [other]) => (one < other ? -1 : 1)));
}

/** What a value says, in the one form in which it can be compared. */
export const textOf = (value: unknown) => JSON.stringify(inOneForm(value)) ?? '';

/** Whether two values say the same to people. A list says the same in any order. */
export const isAlike = (one: unknown, other: unknown) => textOf(one) === textOf(other);

/** Whether a record says what was sent, by pairs of what it tells and what it should. */
export const saysWhatWasSent = (...pairs: (readonly [told: unknown, sent: unknown])[]) =>
  pairs.every(([told, sent]) => isAlike(told, sent));
