import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { inRightForm } from './counted';
import { textKey } from './i18n';

dayjs.extend(utc);

/** How long ago something was, in the first unit of which it is no more than that many. */
const units = [
  { unit: 'second', most: 44, text: textKey('a few seconds ago') },
  { unit: 'minute', most: 44, text: textKey('a minute ago | {{count}} minutes ago') },
  { unit: 'hour', most: 21, text: textKey('an hour ago | {{count}} hours ago') },
  { unit: 'day', most: 25, text: textKey('a day ago | {{count}} days ago') },
  { unit: 'month', most: 10, text: textKey('a month ago | {{count}} months ago') },
  { unit: 'year', most: Number.POSITIVE_INFINITY, text: textKey('a year ago | {{count}} years ago') },
] as const;

/** How long before `now` something was written, in words: of the few times that the service gives in UTC. */
export function timeAgo(written: string | null | undefined, now: number, t: (key: string) => string) {
  const time = written ? dayjs.utc(written) : undefined;
  if (!time?.isValid()) return '--';
  for (const { unit, most, text } of units) {
    // A device's clock that is a little slow must not put it into the future.
    const count = Math.max(0, Math.round(dayjs.utc(now).diff(time, unit, true)));
    if (count <= most) return inRightForm(t(text), count);
  }
  return '--';
}
