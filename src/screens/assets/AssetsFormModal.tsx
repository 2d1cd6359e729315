/*
 * Asks for an asset type and a description in a dialog and sends them as a new request. useEntry
 * holds the values, the faults and the sending; the fields below read from it and write back
 * through form.change. The asset types and the refetching come from the screen that opens the
 * dialog.
 */
import type { GET_ASSET_TYPES } from '@/api/documents/workplace-services';
import type { ResultOf } from '@/api/graphql';
import { FetchAgain } from '@/components/answers/FetchAgain';
import type { useAnswer } from '@/components/answers/useAnswer';
import { EntryDialog } from '@/components/form/EntryDialog';
import { entriesOf } from '@/components/form/entries';
import { TextField } from '@/components/form/TextField';
import { useEntry } from '@/components/form/useEntry';
import { RecordSelect } from '@/components/select/RecordSelect';
import { textKey } from '@/foundation/i18n';
import { type AssetWish, requestAsset } from './requestAsset';

/**
 * Counts the characters as typed, spaces at the ends included.
 */
const LONGEST_DESCRIPTION = 50;

const MISSING = textKey('This Field Is Required.');

/**
 * Stands outside the component because the list screen listens to the same entries, to learn of a
 * saved request.
 */
export const assetRequests = entriesOf<AssetWish>('asset');

interface AssetsFormModalProps {
  /**
   * The whole answer and not just the types, as FetchAgain and the loading state of the select
   * need the rest.
   */
  types: ReturnType<typeof useAnswer<ResultOf<typeof GET_ASSET_TYPES>, object>>;
  /** Fetches the requests again: also whoever has closed the dialog meanwhile must see theirs. */
  refetch: () => Promise<void>;
  dismiss: () => void;
}

/** Asks for a laptop, a phone, a uniform. */
export function AssetsFormModal({ types, refetch, dismiss }: AssetsFormModalProps) {
  const form = useEntry(assetRequests, {
    initial: (): AssetWish => ({ asset_type_id: '', description: '' }),
    names: { asset_type_id: ['asset_type_id'], description: ['description'] },
    // Undefined means no fault. A description of nothing but spaces counts as missing.
    check: (wish) => ({
      asset_type_id: wish.asset_type_id ? undefined : MISSING,
      description: wish.description.trim() ? undefined : MISSING,
    }),
    // The order matters: the list is fetched after the request has gone through, so that it can
    // hold the new one. If the request fails, the error leaves here and nothing is fetched.
    async send(wish, attempts) {
      await requestAsset(attempts, wish);
      await refetch();
    },
    about: ({ description }) => [textKey('new asset request'), description],
    title: 'error',
    sent: () => undefined,
    onClose: dismiss,
  });

  return (
    <EntryDialog title="new asset request" accept="submit" form={form}>
      <FetchAgain of={types} />
      <RecordSelect
        label="asset type"
        placeholder="select asset type"
        data={types.answer?.assetTypes?.data}
        loading={types.loading}
        value={form.values.asset_type_id}
        error={form.errors.asset_type_id}
        onChange={(asset_type_id) => form.change({ asset_type_id })}
      />
      <TextField
        label="description"
        placeholder="Description"
        lines={3}
        maxLength={LONGEST_DESCRIPTION}
        value={form.values.description}
        error={form.errors.description}
        onChangeText={(description) => form.change({ description })}
      />
    </EntryDialog>
  );
}
