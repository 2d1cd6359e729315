import type { AttachmentItem } from '@/components/attachments/attachments';
import { amountFault, MISSING } from '@/components/form/amountFault';
import { useAttempts } from '@/components/form/useAttempts';
import { useForm } from '@/components/form/useForm';
import { plainNumber } from '@/foundation/amounts';
import { textKey } from '@/foundation/i18n';
import { upsertClaimRequestAction } from '@/state/actions/claims';
import { useAppDispatch } from '@/state/hooks';

interface ClaimForm {
  incurred_at: string;
  amount: string;
  reason: string;
  attachments: AttachmentItem[];
}

const emptyClaim: ClaimForm = { incurred_at: '', amount: '', reason: '', attachments: [] };

const check = ({ incurred_at, amount, reason }: ClaimForm) => ({
  incurred_at: incurred_at ? undefined : MISSING,
  amount: amountFault(amount),
  reason: reason ? undefined : MISSING,
});

interface NewClaimOptions {
  /** Fetches the list again; also for whoever has closed the form before it was saved. */
  refetch?: () => void;
  /** Shows the claims among which the new one stands. */
  onSent?: () => void;
  onSaved: () => void;
}

/** A claim from its first letter until it is filed. */
export function useNewClaim({ refetch, onSent, onSaved }: NewClaimOptions) {
  const dispatch = useAppDispatch();
  const attempts = useAttempts('claim');

  return useForm(emptyClaim, {
    names: { incurred_at: ['incurred_at'], amount: ['amount'], reason: ['reason'] },
    check,
    missing: {
      title: textKey('Error Create Claim Request'),
      text: textKey('Please fill all the Required Fields'),
    },
    refusalTitle: textKey('Error'),
    about: ({ amount }) => [textKey('new claim'), amount],
    onSent,
    onSaved,

    async send({ incurred_at, amount, reason, attachments }) {
      await new Promise<void>((callback, onFailed) => {
        const sender = { attempts, onFailed };
        dispatch(
          upsertClaimRequestAction(plainNumber(amount), reason, incurred_at, attachments, callback, sender),
        );
      });
      refetch?.();
    },
  });
}
