import { type SelectLook, SelectModal } from './SelectModal';

interface NamedRecord {
  id?: string | null;
  name?: string | null;
}

interface RecordSelectProps extends Omit<SelectLook<NamedRecord, 'id'>, 'optionLabel' | 'optionVal'> {
  value: string | null | undefined;
  onChange: (id: string) => void;
}

/** One of some records of the service, chosen by its name. Confirming without a choice changes nothing. */
export const RecordSelect = ({ onChange, ...select }: RecordSelectProps) => (
  <SelectModal {...select} optionLabel="name" optionVal="id" onChange={(id) => id && onChange(id)} />
);
