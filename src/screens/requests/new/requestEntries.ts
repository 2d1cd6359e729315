import type { AttachmentItem } from '@/components/attachments/attachments';
import { entriesOf } from '@/components/form/entries';
import { newRequestForm, type RequestForm, withDays } from './requestForm';

/** What somebody has made of a new request. */
export interface EnteredRequest {
  /** Nothing as long as it is the one that everybody begins with. */
  form?: RequestForm;
  /** What the service calls the chosen type: a day without it doesn't tell. */
  typeName?: string | null;
  /** Somebody has chosen a day. Until then it is for the present one, whenever that is. */
  isDayPicked: boolean;
  /** It has gone out once, for the day that stood there then. */
  wasSent: boolean;
  /** The reason of an open request. */
  comment: string;
  files: AttachmentItem[];
  /** It was sent in vain: what is missing is marked. */
  isTried: boolean;
}

/** Their own list shows people the requests of that status. */
export const requestEntries = entriesOf<EnteredRequest, number>('request');

export const nothingEntered = (): EnteredRequest => ({
  isDayPicked: false,
  wasSent: false,
  comment: '',
  files: [],
  isTried: false,
});

/** The form as it stands on a day. */
export function formOn(day: string, { form = newRequestForm(day), isDayPicked, wasSent }: EnteredRequest) {
  return isDayPicked || wasSent ? form : withDays(form, { timeFrom: day });
}
