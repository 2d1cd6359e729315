import { FormDialog } from '@/components/form/FormDialog';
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
    <FormDialog title="new claim" form={form} onClose={onCancel}>
      <ClaimFields form={form} />
    </FormDialog>
  );
}
