import { AcceptButton, CancelButton } from '../../../components/Buttons';
import { Dialog } from '../../../components/Dialog';
import { ClaimFields } from './ClaimFields';
import { useNewClaim } from './useNewClaim';

interface NewClaimProps {
  onCancel: () => void;
  onSaved: () => void;
  /** Fetches the list again; also for whoever has closed the form before it was saved. */
  refetch: () => void;
}

/** The form over one's own claims. */
export function NewClaim({ onCancel, onSaved, refetch }: NewClaimProps) {
  const form = useNewClaim({ refetch, onSaved });

  return (
    <Dialog
      title="new claim"
      onClose={onCancel}
      isSending={form.isSaving}
      buttons={
        <>
          <CancelButton disabled={form.isSaving} onPress={onCancel} />
          <AcceptButton title="save" loading={form.isSaving} onPress={form.save} />
        </>
      }
    >
      <ClaimFields form={form} />
    </Dialog>
  );
}
