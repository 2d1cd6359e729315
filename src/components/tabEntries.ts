export type TabValue = string | number | boolean;

/** An entry of `Tabs` and `RadioTabs`: its label, a translation key, and its value, each under one of two names. */
export interface TabOption<Value extends TabValue> {
  name?: string;
  label?: string;
  id?: Value;
  value?: Value;
}

export interface TabChoice<Value extends TabValue> {
  /** The value of the current entry; it must match in kind too. */
  selectedTab?: TabValue | null;
  /** Called for the current entry as well. */
  onTabPress: (value: Value) => void;
  optLabel?: 'name' | 'label';
  optVal?: 'id' | 'value';
}

/** What the two draw of each option. */
export const tabEntries = <Value extends TabValue>(
  options: readonly TabOption<Value>[],
  { selectedTab, onTabPress, optLabel = 'name', optVal = 'id' }: TabChoice<Value>,
) =>
  options.map((option) => {
    const value = option[optVal];
    return {
      value,
      label: option[optLabel] ?? '',
      selected: value === selectedTab,
      press: () => value !== undefined && onTabPress(value),
    };
  });
