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
  /** Minutes were stepped over midnight, to the day after or before. */
  onOtherDay: (by: 1 | -1) => void;
}

const asText = (hour: number, minute: number) => `${twoDigits(hour)}:${twoDigits(minute)}`;

/** A time of day while somebody presses it together. */
export function useClockTime({ start, isEntered, mustBeSet, onOtherDay }: Beginning) {
  const [pickedHour, setPickedHour] = useState<number>();
  const [pickedMinute, setPickedMinute] = useState<number>();
  const startHour = Number(start.slice(0, 2));
  const startMinute = Number(start.slice(3, 5));

  const hour = pickedHour ?? (mustBeSet && !isEntered ? undefined : startHour);
  const minute = pickedMinute ?? (hour === undefined ? 0 : startMinute);
  // Whoever only corrects the half of the day keeps what was entered. Any other hour is a full one, also the one that stands there: who
  // wants that time presses nothing.
  const keepsMinutes = (picked: number) =>
    picked === pickedHour || (isEntered && picked !== hour && picked % 12 === startHour % 12);
  const minuteAt = (picked: number) => pickedMinute ?? (keepsMinutes(picked) ? startMinute : 0);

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
      if (!keepsMinutes(picked)) setPickedMinute(minuteAt(picked));
      setPickedHour(picked);
    },

    /** A little before the full hour is a time of the hour before. */
    step(by: 1 | -1) {
      const next = minute + by;
      setPickedMinute((next + 60) % 60);
      if (hour === undefined) return;
      const nextHour = hour + Math.floor(next / 60);
      setPickedHour((nextHour + 24) % 24);
      if (nextHour < 0 || nextHour > 23) onOtherDay(by);
    },
  };
}

export type ClockTime = ReturnType<typeof useClockTime>;
