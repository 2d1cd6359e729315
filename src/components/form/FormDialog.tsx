import type { ReactNode } from 'react';
import { Dialog } from '../float/Dialog';
import { AcceptButton, CancelButton } from '../press/Buttons';

interface FormDialogProps {
  /** Translation key, as is `accept`. */
  title: string;
  accept?: string;
  /** What `useForm` gives. */
  form: { isSaving: boolean; save: () => unknown };
  onClose: () => void;
  children: ReactNode;
}

/** A form in a dialog, with the buttons that leave it and save it. It stays while it sends. */
export const FormDialog = ({ title, accept = 'save', form, onClose, children }: FormDialogProps) => (
  <Dialog
    title={title}
    onClose={onClose}
    isSending={form.isSaving}
    buttons={
      <>
        <CancelButton disabled={form.isSaving} onPress={onClose} />
        <AcceptButton title={accept} loading={form.isSaving} onPress={form.save} />
      </>
    }
  >
    {children}
  </Dialog>
);
