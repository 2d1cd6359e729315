import { textKey } from './i18n';

const units = {
  days: { one: textKey('day'), several: textKey('days') },
  hours: { one: textKey('hour'), several: textKey('hours') },
};

/** The word for so many days or hours, a translation key: a single one has its own. */
export const countedIn = (unit: keyof typeof units, count: number | string | null | undefined) =>
  units[unit][Number(count) === 1 ? 'one' : 'several'];
