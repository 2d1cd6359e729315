import { EntryDialog } from '@/components/form/EntryDialog';
import { ClaimFields } from './ClaimFields';
import { type NewClaimOptions, useNewClaim } from './useNewClaim';

/** The form over one's own claims. */
export function NewClaim(options: NewClaimOptions) {
  const form = useNewClaim(options);
  return (
    <EntryDialog title="new claim" form={form}>
      <ClaimFields form={form} />
    </EntryDialog>
  );
}
