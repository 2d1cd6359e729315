import type { ComponentProps } from 'react';
import { DatePicker } from '@/components/dates/DatePicker';

/** At this time the service ends work that nobody has ended. */
const AUTOMATIC_END = '23:59';

/** The time of day at which somebody came or left. It counts once somebody has said it. */
export const WorkTime = (
  props: Omit<ComponentProps<typeof DatePicker>, 'mode' | 'mustBeSet' | 'startsAt'>,
) => (
  <DatePicker {...props} mode="time" mustBeSet startsAt={props.value === AUTOMATIC_END ? null : undefined} />
);
