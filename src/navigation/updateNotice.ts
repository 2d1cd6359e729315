import { textKey } from '@/foundation/i18n';
import type { UpdateStatus } from '@/platform/updates';

/** What the application shows of an update that is being installed. */
export interface UpdateNotice {
  isOpen: boolean;
  type: UpdateStatus | null;
  /** A translation key, or the progress of the download. */
  message: string;
}

export const noNotice: UpdateNotice = { isOpen: false, type: null, message: '' };

interface Step {
  message: string;
  /** A failure alone interrupts nobody: it is told only where the notice is open already. */
  opens: boolean;
  ends: boolean;
}

const steps: Partial<Record<UpdateStatus, Step>> = {
  downloading: { message: textKey('Downloading package'), opens: true, ends: false },
  installing: { message: textKey('Installing update'), opens: true, ends: false },
  ignored: { message: textKey('Update cancelled by user.'), opens: true, ends: true },
  installed: { message: textKey('Update installed and will be applied on restart'), opens: true, ends: true },
  failed: { message: textKey('An unknown error occurred.'), opens: false, ends: true },
};

export const endsNotice = (status: UpdateStatus) => steps[status]?.ends ?? false;

export function afterStatus(notice: UpdateNotice, status: UpdateStatus): UpdateNotice {
  const step = steps[status];
  if (!step) return notice;
  return { isOpen: notice.isOpen || step.opens, type: status, message: step.message };
}

export function afterProgress(notice: UpdateNotice, receivedBytes: number, totalBytes: number): UpdateNotice {
  if (totalBytes <= 0) return notice;
  return { ...notice, message: `${((receivedBytes / totalBytes) * 100).toFixed(0)} %` };
}

export const closed = (notice: UpdateNotice): UpdateNotice => ({ ...notice, isOpen: false, type: null });
