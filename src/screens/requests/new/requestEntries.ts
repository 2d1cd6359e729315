import dayjs from 'dayjs';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { entriesOf } from '@/components/form/entries';
import { dayText } from '@/foundation/time';
import { newRequestForm, type RequestForm, withDays } from './requestForm';

/** What somebody has made of a new request. */
export interface EnteredRequest {
  /** Nothing as long as it is the one that everybody begins with. */
  form?: RequestForm;
  /** What the service calls the chosen type: a day without it doesn't tell. */
  typeName?: string | null;
  /** Somebody has chosen a day. Until then it is for the present one, whenever that is. */
  isDayPicked: boolean;
  /** When somebody began to say what it is about, "YYYY-MM-DD HH:mm": it is for that time as long as nobody has chosen a day. */
  begunOn?: string;
  /** It has gone out once, for the day that stood there then. */
  wasSent: boolean;
  /** The day of a permission that has gone out: which shift somebody was in may be told only later. */
  sentFor?: string;
  /** The reason of an open request. */
  comment: string;
  files: AttachmentItem[];
  /** It was sent in vain: what is missing is marked. */
  isTried: boolean;
}

/** Their own list shows people the requests of that status. */
export const requestEntries = entriesOf<EnteredRequest, number>('request', { outlivesPage: true });

export const nothingEntered = (): EnteredRequest => ({
  isDayPicked: false,
  wasSent: false,
  comment: '',
  files: [],
  isTried: false,
});

/** "Today" is said at this moment. Whoever goes on in the morning with "Fever today" means the day before, until noon. */
export function momentMeant(now: number, { begunOn, wasSent }: EnteredRequest) {
  const isStillMeant =
    begunOn && (wasSent || dayjs(now).isBefore(dayjs(begunOn).startOf('day').add(1, 'day').hour(12)));
  return isStillMeant ? begunOn : dayjs(now).format('YYYY-MM-DD HH:mm');
}

/** The form as it stands at a moment. */
export function formAt(now: number, entered: EnteredRequest) {
  const day = dayText(momentMeant(now, entered));
  const { form = newRequestForm(day), isDayPicked, wasSent } = entered;
  return isDayPicked || wasSent ? form : withDays(form, { timeFrom: day });
}

/** What somebody has entered, with the time that it stands for once it says anything. */
export function begunAt(now: number, entered: EnteredRequest): EnteredRequest {
  const isBegun = Boolean(entered.form?.requestType || entered.comment.trim());
  return { ...entered, begunOn: isBegun ? momentMeant(now, entered) : undefined };
}
