import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { ColorValue } from 'react-native';
import { textKey } from '@/foundation/i18n';
import { SelectField } from './SelectField';
import { SelectPanel } from './SelectPanel';
import { chosenBy, reportChoice, type SelectValue, type ValueOf } from './selectChoice';
import { findOption, readOptions } from './selectOptions';

export interface SelectLook<Option, Key extends keyof Option> {
  data: readonly (Option | null)[] | null | undefined;
  optionLabel: keyof Option;
  optionVal: Key;
  childrenKey?: keyof Option;
  searchable?: boolean;
  /** The options are loading: the field can't be opened. */
  loading?: boolean;
  disabled?: boolean;
  /** Translation key; drawn above the field. */
  label?: string;
  isRequired?: boolean;
  /** Translation key; "select option" unless given. */
  placeholder?: string;
  /** Unless switched off, the labels are shown as stored, in the field and in its list. */
  skipLocalization?: boolean;
  /** Which top-level options are listed; two of one name are told apart even where one of them isn't. */
  isListed?: (option: Option) => boolean;
  /** Top-level options that can't be picked. */
  isOptionDisabled?: (option: Option) => boolean;
  iconRight?: ReactNode;
  hideArrow?: boolean;
  borderColor?: ColorValue;
  /** Marks the field without a word. */
  isWrong?: boolean;
  /** What is wrong with the choice: a translation key, or a text of the service. */
  error?: string;
  /** For a choice that may be missing: takes it back. */
  onClear?: () => void;
  /** Space under the field. */
  mb?: number;
  /** The options form a tree. */
  isNested?: boolean;
}

type SelectModalProps<Option extends object, Key extends keyof Option> = SelectLook<Option, Key> &
  SelectValue<Option, Key>;

/**
 * The drop-down field: it shows the current choice and opens a list of options. The caller hears of a choice only when
 * it is confirmed. Values match in kind too: the text "5" is not the number 5.
 */
export function SelectModal<Option extends object, Key extends keyof Option>(
  props: SelectModalProps<Option, Key>,
) {
  const { optionLabel, optionVal, childrenKey, skipLocalization = true, isMultiple, isListed } = props;
  const placeholder = props.placeholder || textKey('select option');
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  // Both stay from one opening to the next.
  const [searchText, setSearchText] = useState('');
  const [expanded, setExpanded] = useState<ReadonlySet<ValueOf<Option, Key>>>(new Set());

  const all = readOptions(props.data, { optionLabel, optionVal, childrenKey });
  const nodes = isListed ? all.filter(({ option }) => isListed(option)) : all;
  const chosen = chosenBy(props, nodes, optionVal);
  const shown = chosen.flatMap(({ value, option }) => {
    if (!option) return [];
    const label = findOption(nodes, value)?.label ?? String(option[optionLabel] ?? '');
    return [{ key: String(value), label: skipLocalization ? label : t(label) }];
  });

  return (
    <>
      <SelectField
        chosen={shown}
        isEmpty={chosen.length === 0}
        prompt={t(placeholder)}
        label={props.label}
        isRequired={props.isRequired}
        hasChips={isMultiple}
        loading={props.loading}
        disabled={props.disabled}
        iconRight={props.iconRight}
        hideArrow={props.hideArrow}
        borderColor={props.borderColor}
        isWrong={props.isWrong}
        error={props.error}
        mb={props.mb}
        onPress={() => setOpen(true)}
        onClear={props.onClear}
      />
      {isOpen && (
        <SelectPanel
          nodes={nodes}
          skipLocalization={skipLocalization}
          chosen={chosen}
          isMultiple={isMultiple}
          returnsOptions={props.onChangeReturnOptionObject}
          isNested={props.isNested}
          isOptionDisabled={props.isOptionDisabled}
          search={props.searchable ? { text: searchText, onChange: setSearchText } : undefined}
          expanded={expanded}
          onExpand={setExpanded}
          title={t(props.label ?? placeholder)}
          onCancel={() => setOpen(false)}
          onConfirm={(choices) => {
            reportChoice(props, choices);
            setOpen(false);
          }}
        />
      )}
    </>
  );
}
