import { filledIn } from '@/foundation/filledIn';
import { textKey } from '@/foundation/i18n';
import { getTimeDifferent, timeText } from '@/foundation/time';
import type { CheckInRecord } from '@/state/checkInTypes';
import type { Way } from '../visits/visit';

/** Where no part of the workplace was chosen, only the workplace is known. */
const placeName = (...known: ({ name?: string | null } | null | undefined)[]) =>
  known.find((place) => place?.name)?.name;

/** What was recorded on arriving, or on leaving. */
export const sideOf = (record: CheckInRecord, way: Way) =>
  way === 'in'
    ? {
        time: record.check_in_time,
        place: placeName(record.checkInLocation, record.checkInSpace, record.checkInOffice),
        lat: record.check_in_lat ?? null,
        lng: record.check_in_lng ?? null,
        notes: record.check_in_description,
        answers: record.checkInFormAnswers,
        files: record.checkInFiles,
      }
    : {
        time: record.check_out_time,
        place: placeName(record.checkOutLocation, record.checkOutSpace, record.checkOutOffice),
        lat: record.check_out_lat ?? null,
        lng: record.check_out_lng ?? null,
        notes: record.check_out_description,
        answers: record.checkOutFormAnswers,
        files: record.checkOutFiles,
      };

export type CheckInSide = ReturnType<typeof sideOf>;

export const clockTime = (time: string | null | undefined) => timeText(time) || '_ _ : _ _';

const firstOrdinals = [textKey('1st'), textKey('2nd'), textKey('3rd')];

/** "1st" for the first position, which is 0. */
export const ordinal = (position: number, t: (key: string) => string) =>
  filledIn(t(firstOrdinals[position] ?? textKey('{{place}}th')), { place: position + 1 });

/** The time on the way to the next check-in of the day; nothing where it took less than a minute. */
export function gapAfter(data: readonly CheckInRecord[], index: number) {
  const left = data[index]?.check_out_time;
  const arrived = data[index + 1]?.check_in_time;
  if (!left || !arrived) return undefined;
  const gap = getTimeDifferent(arrived, left);
  return gap === '00:00' ? undefined : gap;
}
