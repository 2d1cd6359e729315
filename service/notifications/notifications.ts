import { type Company, keptBy, type Person } from '../company';
import { utcNow } from '../requests/request';
import type { Answer } from '../types';

interface Message {
  to: Person;
  /** Whom it is about, unless that is who reads it. */
  about?: Person;
  title: string;
  body: string;
  /** The record that it is about, as it stands whenever somebody reads; the schema knows none for some. */
  notifiable?: () => Answer<'Notifiable'>;
}

export interface Notice extends Pick<Message, 'title' | 'body' | 'notifiable'> {
  id: string;
  personId: string;
  aboutId: string;
  /** UTC, unlike all other times. */
  time: string;
  isSeen: boolean;
}

export const noticesOf = keptBy((): Notice[] => []);

/** Tells somebody something: it stands in the history of their notifications. */
export function notify(company: Company, { to, about = to, ...message }: Message) {
  noticesOf(company).push({
    id: company.nextId(),
    personId: to.id,
    aboutId: about.id,
    time: utcNow(company),
    isSeen: false,
    ...message,
  });
}
