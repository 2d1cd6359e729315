import { CLAIM } from '@/api/wrappers/claims';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { amountFault, MISSING } from '@/components/form/amountFault';
import { entriesOf } from '@/components/form/entries';
import { useEntry } from '@/components/form/useEntry';
import { plainNumber } from '@/foundation/amounts';
import { textKey } from '@/foundation/i18n';
import { upsertClaimRequestAction } from '@/state/actions/claims';
import { useAppDispatch } from '@/state/hooks';

interface ClaimForm {
  incurred_at: string;
  amount: string;
  reason: string;
  files: AttachmentItem[];
}

export const newClaims = entriesOf<ClaimForm, number>('claim', { outlivesPage: true });

const emptyClaim = (): ClaimForm => ({ incurred_at: '', amount: '', reason: '', files: [] });

const check = ({ incurred_at, amount, reason }: ClaimForm) => ({
  incurred_at: incurred_at ? undefined : MISSING,
  amount: amountFault(amount),
  reason: reason ? undefined : MISSING,
});

export interface NewClaimOptions {
  /** Fetches the list again; also for whoever has closed the form before it was saved. */
  refetch?: () => void;
  /** The way back; without it one goes a screen back. */
  onClose?: () => void;
}

/** A claim from its first letter until it is filed. */
export function useNewClaim({ refetch, onClose }: NewClaimOptions) {
  const dispatch = useAppDispatch();

  return useEntry(newClaims, {
    initial: emptyClaim,
    names: { incurred_at: ['incurred_at'], amount: ['amount'], reason: ['reason'] },
    check,
    missing: {
      title: textKey('Error Create Claim Request'),
      text: textKey('Please fill all the Required Fields'),
    },
    title: textKey('Error'),
    about: ({ amount }) => [textKey('new claim'), amount],
    async send({ incurred_at, amount, reason, files }, attempts) {
      const status = await new Promise<number>((callback, onFailed) => {
        const sender = { attempts, onFailed };
        dispatch(upsertClaimRequestAction(plainNumber(amount), reason, incurred_at, files, callback, sender));
      });
      refetch?.();
      return status;
    },
    sent: (_, status = CLAIM.pending) => status,
    onClose,
  });
}
