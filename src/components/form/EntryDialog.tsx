import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { Dialog } from '../float/Dialog';
import { AcceptButton, CancelButton } from '../press/Buttons';
import { FieldError } from './FieldError';

interface EntryDialogProps {
  /** Translation key, as is `accept`. */
  title: string;
  accept?: string;
  /** What `useEntry` gives. */
  form: {
    isSaving: boolean;
    save: () => unknown;
    leave: () => unknown;
    cancel?: () => unknown;
    refusal?: string;
  };
  position?: 'center' | 'bottom';
  children: ReactNode;
}

/** A form in a dialog, with the buttons that leave it and save it. A press beside it only puts the keyboard away. */
export const EntryDialog = ({ title, accept = 'save', form, position, children }: EntryDialogProps) => (
  <Dialog
    title={title}
    position={position}
    onClose={form.leave}
    onBackdropPress={Keyboard.dismiss}
    isSending={form.isSaving}
    buttons={
      <>
        <CancelButton disabled={form.isSaving} onPress={form.cancel ?? form.leave} />
        <AcceptButton title={accept} loading={form.isSaving} onPress={form.save} />
      </>
    }
  >
    {children}
    <FieldError>{form.refusal}</FieldError>
  </Dialog>
);
