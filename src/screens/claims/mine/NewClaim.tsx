import { FormDialog } from '@/components/form/FormDialog';
import { ClaimFields } from './ClaimFields';
import { useNewClaim } from './useNewClaim';

interface NewClaimProps {
  refetch: () => void;
  onSent: () => void;
  onClose: () => void;
}

/** The form over one's own claims. */
export function NewClaim({ onClose, ...list }: NewClaimProps) {
  const form = useNewClaim({ ...list, onSaved: onClose });

  return (
    <FormDialog title="new claim" form={form} onClose={onClose}>
      <ClaimFields form={form} />
    </FormDialog>
  );
}
