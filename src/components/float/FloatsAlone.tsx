import { type ReactNode, useState } from 'react';
import { FailsAlone } from '../answers/FailsAlone';
import { Failure } from '../answers/Failure';
import { Dialog } from './Dialog';

interface FloatsAloneProps {
  children: ReactNode;
  /** What it is about: it is drawn anew when that changes. */
  of?: unknown;
}

/** For what floats above all screens by itself: where it can't be drawn a dialog says so, and closes. */
export const FloatsAlone = ({ children, of }: FloatsAloneProps) => (
  <FailsAlone of={of} instead={(tryAgain) => <FailedFloat onRetry={tryAgain} />}>
    {children}
  </FailsAlone>
);

function FailedFloat({ onRetry }: { onRetry: () => void }) {
  const [isOpen, setOpen] = useState(true);
  return (
    isOpen && (
      <Dialog label="something went wrong" onClose={() => setOpen(false)}>
        <Failure onRetry={onRetry} />
      </Dialog>
    )
  );
}
