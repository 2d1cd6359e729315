import { type Choice, findOption, type SelectNode } from './selectOptions';

/** Of the options that have one. */
export type ValueOf<Option, Key extends keyof Option> = NonNullable<Option[Key]>;

/** The four forms in which a select takes its value and hands over the result. */
export type SelectValue<Option, Key extends keyof Option> =
  | {
      isMultiple?: false;
      onChangeReturnOptionObject?: false;
      value: ValueOf<Option, Key> | '' | null | undefined;
      onChange?: (value: ValueOf<Option, Key> | null) => void;
    }
  | {
      isMultiple?: false;
      onChangeReturnOptionObject: true;
      value: ValueOf<Option, Key> | '' | null | undefined;
      onChange?: (option: Option | null) => void;
    }
  | {
      isMultiple: true;
      onChangeReturnOptionObject?: false;
      value: readonly ValueOf<Option, Key>[] | null | undefined;
      onChange?: (values: ValueOf<Option, Key>[]) => void;
    }
  | {
      isMultiple: true;
      onChangeReturnOptionObject: true;
      value: readonly Option[] | null | undefined;
      onChange?: (options: Option[]) => void;
    };

/** What the caller's value chooses; a value that no option has stays in, without an option. */
export function chosenBy<Option extends object, Key extends keyof Option>(
  field: SelectValue<Option, Key>,
  nodes: readonly SelectNode<Option, ValueOf<Option, Key>>[],
  optionVal: Key,
): Choice<Option, ValueOf<Option, Key>>[] {
  const lookUp = (value: ValueOf<Option, Key>) => ({ value, option: findOption(nodes, value)?.option });

  if (!field.isMultiple) {
    const { value } = field;
    return value === null || value === undefined || value === '' ? [] : [lookUp(value)];
  }
  if (!field.onChangeReturnOptionObject) return (field.value ?? []).map(lookUp);
  return (field.value ?? []).flatMap((option) => {
    const value = option[optionVal];
    return value === null || value === undefined ? [] : [{ value, option }];
  });
}

/** Hands the confirmed choice to the caller in the form it asked for. */
export function reportChoice<Option, Key extends keyof Option>(
  field: SelectValue<Option, Key>,
  choices: readonly Choice<Option, ValueOf<Option, Key>>[],
) {
  const values = choices.map(({ value }) => value);
  const options = choices.flatMap(({ option }) => (option === undefined ? [] : [option]));

  if (field.isMultiple) {
    if (field.onChangeReturnOptionObject) field.onChange?.(options);
    else field.onChange?.(values);
    return;
  }
  if (field.onChangeReturnOptionObject) field.onChange?.(options[0] ?? null);
  else field.onChange?.(values[0] ?? null);
}
