export type ItemRecord = Readonly<Record<string, unknown>>;

/** Under which names the options hold their label (a translation key) and their value. */
export interface ItemKeys {
  /** "label" unless given. */
  itemLabel?: string;
  /** "value" unless given. */
  itemValue?: string;
}

const isRecord = (value: unknown): value is ItemRecord => typeof value === 'object' && value !== null;

/** How to read options, and choices, which may be whole options or only their values. */
export const readItem = ({ itemLabel = 'label', itemValue = 'value' }: ItemKeys) => ({
  labelOf: (item: ItemRecord) => String(item[itemLabel] ?? ''),
  idOf: (choice: unknown) => (isRecord(choice) ? choice[itemValue] : choice),
});
