import { FetchAgain } from '@/components/answers/FetchAgain';
import { EntryDialog } from '@/components/form/EntryDialog';
import { entriesOf } from '@/components/form/entries';
import { TextField } from '@/components/form/TextField';
import { useEntry } from '@/components/form/useEntry';
import { RecordSelect } from '@/components/select/RecordSelect';
import { SelectModal } from '@/components/select/SelectModal';
import { Languages } from '@/foundation/constants';
import { textKey } from '@/foundation/i18n';
import { useAppSelector } from '@/state/hooks';
import type { LetterTypes } from './letterDocuments';
import { type LetterWish, PENDING, requestLetter } from './requestLetter';

const MISSING = textKey('This Field Is Required.');

/** The list shows the letters that have come as far as the new one. */
export const letterWishes = entriesOf<LetterWish, string>('letter');

interface LetterFormProps {
  /** The list, whose answers bring the types of letters. */
  types: {
    answer?: { letterTypes: { data: LetterTypes } | null };
    loading: unknown;
    error?: unknown;
    refresh: () => unknown;
  };
  /** Fetches the letters again: also whoever has closed the form meanwhile must see theirs. */
  refetch: () => Promise<void>;
  onCancel: () => void;
}

/** Asks HR for a letter, such as one for a bank. */
export function LetterForm({ types, refetch, onCancel }: LetterFormProps) {
  const userId = useAppSelector(({ auth }) => auth.userProfile.id ?? '');
  const isLoading = types.loading !== null;
  const form = useEntry(letterWishes, {
    initial: (): LetterWish => ({ letter_type_id: '', destination: '', language: '' }),
    names: { letter_type_id: ['letter_type_id'], destination: ['destination'], language: ['language'] },
    check: (wish) => ({
      letter_type_id: wish.letter_type_id ? undefined : MISSING,
      destination: wish.destination.trim() ? undefined : MISSING,
      language: wish.language ? undefined : MISSING,
    }),
    missing: { title: textKey('Please fill all the Required Fields'), text: '' },
    async send(wish, attempts) {
      const status = await requestLetter(attempts, userId, wish);
      await refetch();
      return status;
    },
    about: ({ destination }) => [textKey('new letter request'), destination],
    title: 'something went wrong',
    sent: (_, status = PENDING) => status,
    onClose: onCancel,
  });

  return (
    <EntryDialog title="new letter request" form={form}>
      <FetchAgain of={types} />
      <RecordSelect
        label="type"
        data={types.answer?.letterTypes?.data}
        loading={isLoading}
        value={form.values.letter_type_id}
        error={form.errors.letter_type_id}
        onChange={(letter_type_id) => form.change({ letter_type_id })}
      />
      <TextField
        label="destination"
        value={form.values.destination}
        error={form.errors.destination}
        onChangeText={(destination) => form.change({ destination })}
      />
      <SelectModal
        label="Issuing Language"
        data={Languages}
        optionLabel="name"
        optionVal="locale"
        loading={isLoading}
        value={form.values.language}
        error={form.errors.language}
        onChange={(language) => form.change({ language: language ?? '' })}
      />
    </EntryDialog>
  );
}
