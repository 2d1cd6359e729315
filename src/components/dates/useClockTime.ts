import type { Dayjs } from 'dayjs';
import { useState } from 'react';
import { twoDigits } from './clock';

/** Where a time begins, and what counts of that. */
interface Beginning {
  start: Dayjs;
  /** Somebody has entered it, or the service has recorded it. */
  isEntered: boolean;
  /** Nothing else counts until somebody chooses an hour. */
  mustBeSet: boolean;
}

/** A time of day while somebody presses it together. */
export function useClockTime({ start, isEntered, mustBeSet }: Beginning) {
  const [pickedHour, setPickedHour] = useState<number>();
  const [pickedMinute, setPickedMinute] = useState<number>();

  const hour = pickedHour ?? (mustBeSet && !isEntered ? undefined : start.hour());
  // Another hour is a full one, and so is any in place of the present moment. Whoever only corrects its half of the day keeps the minutes.
  const isStill = pickedHour === undefined || (isEntered && pickedHour % 12 === start.hour() % 12);
  const minute = pickedMinute ?? (isStill && hour !== undefined ? start.minute() : 0);

  return {
    /** From 0 to 23; none until somebody chooses one. */
    hour,
    minute,
    /** "HH:mm", once there is an hour. */
    time: hour === undefined ? undefined : `${twoDigits(hour)}:${twoDigits(minute)}`,
    setHour: setPickedHour,
    setMinute: setPickedMinute,

    /** A little before the full hour is a time of the hour before. */
    step(by: 1 | -1) {
      const next = minute + by;
      if (hour !== undefined) setPickedHour((hour + Math.floor(next / 60) + 24) % 24);
      setPickedMinute((next + 60) % 60);
    },
  };
}

export type ClockTime = ReturnType<typeof useClockTime>;
