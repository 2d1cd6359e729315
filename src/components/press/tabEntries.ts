export type TabValue = string | number | boolean | null;

/** What `Tabs` and `RadioTabs` take. */
export interface TabChoice<Value extends TabValue> {
  /** The label is a translation key, or a text that is translated already. */
  options: readonly { value: Value; label: string }[];
  /** That of the current entry; it must match in kind too. */
  value: TabValue | undefined;
  /** Called for the current entry as well. */
  onChange: (value: Value) => void;
}
