import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import utc from 'dayjs/plugin/utc';

dayjs.extend(relativeTime);
dayjs.extend(utc);

/** How long ago something was written, in words: of the few times that the service gives in UTC. */
export function timeAgo(written: string | null | undefined) {
  const time = written ? dayjs.utc(written) : undefined;
  if (!time?.isValid()) return '--';
  // A device's clock that is a little slow must not put it into the future.
  const now = dayjs.utc();
  return time.from(time.isAfter(now) ? time : now);
}
