import { textKey } from '@/foundation/i18n';
import type { PickedFile, UploadFile } from '@/platform/documents';

/** One picked picture or file, as forms keep it. */
export interface AttachmentItem {
  /** The content in base64, or the item's address where the form sends file parts. */
  file: string;
  /** The part of the type behind the "/"; absent when the picker reports no type. */
  extension?: string;
  /** The whole type, when the form asked for it. */
  fullExtension?: string;
  /** Only beside an address: the file that the request carries. */
  upload?: UploadFile;
}

/**
 * How large picked pictures are at most, and how much they keep of their detail: small print can be read, and a slow line takes
 * it.
 */
export const PICTURE = { maxWidth: 1400, maxHeight: 1400, quality: 0.6 };

interface ItemForm {
  isFile: boolean;
  includeFullExtension: boolean;
}

/** Items in base64 travel as they are, so they hold nothing that the service doesn't know. */
export function asAttachment(picked: PickedFile, { isFile, includeFullExtension }: ItemForm): AttachmentItem {
  const extension = picked.type.split('/')[1];
  return {
    ...(isFile ? { file: picked.uri, upload: picked.upload } : { file: picked.data }),
    ...(extension && { extension }),
    ...(extension && includeFullExtension && { fullExtension: picked.type }),
  };
}

/** The files that requests carry. */
export const uploadsOf = (picked: readonly AttachmentItem[]) => picked.flatMap(({ upload }) => upload ?? []);

export const isFull = (count: number, max: number | null) => max !== null && count >= max;

/** Where only one is allowed, a new one takes the place of the old one. */
export function addAttachment(present: readonly AttachmentItem[], item: AttachmentItem, max: number | null) {
  if (max === 1) return [item];
  return isFull(present.length, max) ? [...present] : [...present, item];
}

/** Has the form know of a file from its choice on. */
export type AwaitFile = (file: Promise<PickedFile | null>) => Promise<PickedFile | null>;

interface FormWithFiles<Values> {
  values: Values;
  update: (rule: (present: Values) => Values) => void;
  awaitFile?: AwaitFile;
  filesError?: string;
}

/** The files of a form, for their input: each is added once it is read, whatever has changed meanwhile. */
export const attachedTo = <Values extends { files: AttachmentItem[] }>({
  values,
  update,
  awaitFile,
  filesError,
}: FormWithFiles<Values>) => ({
  attachments: values.files,
  awaitFile,
  error: filesError,
  setAttachments: (rule: (present: AttachmentItem[]) => AttachmentItem[]) =>
    update((present) => ({ ...present, files: rule(present.files) })),
});

export function limitText(max: number) {
  if (max === 1) return textKey('You can only upload 1 attachment.');
  return `You can only upload ${max} attachments.`;
}
