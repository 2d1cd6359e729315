import { useState } from 'react';
import { twoDigits } from './clock';

/** Where a time begins, and what counts of that. */
interface Beginning {
  /** "HH:mm" */
  start: string;
  /** Somebody has entered it, or the service has recorded it. */
  isEntered: boolean;
  /** Nothing else counts until somebody chooses an hour. */
  mustBeSet: boolean;
}

const asText = (hour: number, minute: number) => `${twoDigits(hour)}:${twoDigits(minute)}`;

/** A time of day while somebody presses it together. */
export function useClockTime({ start, isEntered, mustBeSet }: Beginning) {
  const [pickedHour, setPickedHour] = useState<number>();
  const [pickedMinute, setPickedMinute] = useState<number>();
  const startHour = Number(start.slice(0, 2));
  const startMinute = Number(start.slice(3, 5));

  const hour = pickedHour ?? (mustBeSet && !isEntered ? undefined : startHour);
  // Another hour is a full one, and so is any in place of the present moment. Whoever only corrects its half of the day keeps the minutes.
  const minuteAt = (picked: number) =>
    pickedMinute ?? (isEntered && picked % 12 === startHour % 12 ? startMinute : 0);
  const isStill = pickedHour === undefined && hour !== undefined;
  const minute = isStill ? (pickedMinute ?? startMinute) : minuteAt(hour ?? 0);

  return {
    /** From 0 to 23; none until somebody chooses one. */
    hour,
    minute,
    /** "HH:mm", once there is an hour. */
    time: hour === undefined ? undefined : asText(hour, minute),
    /** What it would be with another hour. */
    timeAt: (picked: number) => asText(picked, minuteAt(picked)),
    isPicked: pickedHour !== undefined || pickedMinute !== undefined,
    setMinute: setPickedMinute,

    setHour(picked: number) {
      // Who wants the time that stands there presses nothing.
      if (pickedHour === undefined && picked === startHour) setPickedMinute(pickedMinute ?? 0);
      setPickedHour(picked);
    },

    /** A little before the full hour is a time of the hour before. */
    step(by: 1 | -1) {
      const next = minute + by;
      if (hour !== undefined) setPickedHour((hour + Math.floor(next / 60) + 24) % 24);
      setPickedMinute((next + 60) % 60);
    },
  };
}

export type ClockTime = ReturnType<typeof useClockTime>;
