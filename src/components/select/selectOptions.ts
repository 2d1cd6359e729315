import { searchFor } from '@/foundation/searchFor';

/** Which fields of the caller's records a select reads. */
interface OptionKeys<Option, Key extends keyof Option> {
  optionLabel: keyof Option;
  optionVal: Key;
  /** "children" unless given. */
  childrenKey?: keyof Option;
}

/** An option as the list uses it, whatever its fields are called. */
export interface SelectNode<Option, Value> {
  option: Option;
  value: Value;
  label: string;
  children: SelectNode<Option, Value>[];
}

/** A chosen value, with its option where one is known. */
export interface Choice<Option, Value> {
  value: Value;
  option?: Option;
}

interface SelectMode {
  isMultiple?: boolean;
  /** The field reports whole options instead of their values. */
  returnsOptions?: boolean;
}

function childrenOf<Option extends object>(option: Option, key?: keyof Option): readonly (Option | null)[] {
  const children: unknown = key ? option[key] : 'children' in option && option.children;
  return Array.isArray(children) ? children : [];
}

/** People of one name are told apart by their employee codes, where the list has them. */
function toldApart<Option extends object, Value>(nodes: SelectNode<Option, Value>[]) {
  const seen = new Set<string>();
  const shared = new Set<string>();
  const nameOf = ({ label }: SelectNode<Option, Value>) => label.trim();
  for (const name of nodes.map(nameOf)) (seen.has(name) ? shared : seen).add(name);
  return nodes.map((node) => {
    const code = 'emp_code' in node.option && node.option.emp_code;
    return code && shared.has(nameOf(node)) ? { ...node, label: `${nameOf(node)} · ${code}` } : node;
  });
}

/** Options without a value can't be told apart, so they are left out. */
export function readOptions<Option extends object, Key extends keyof Option>(
  options: readonly (Option | null)[] | null | undefined,
  keys: OptionKeys<Option, Key>,
): SelectNode<Option, NonNullable<Option[Key]>>[] {
  const nodes = (options ?? []).flatMap((option) => {
    const value = option?.[keys.optionVal];
    if (!option || value === null || value === undefined) return [];
    const children = readOptions(childrenOf(option, keys.childrenKey), keys);
    return [{ option, value, label: String(option[keys.optionLabel] ?? ''), children }];
  });
  return toldApart(nodes);
}

/** The first option with that value, each one's children before its next sibling. */
export function findOption<Option, Value>(
  nodes: readonly SelectNode<Option, Value>[],
  value: Value,
): SelectNode<Option, Value> | undefined {
  for (const node of nodes) {
    const found = node.value === value ? node : findOption(node.children, value);
    if (found) return found;
  }
}

/** The values of everything below an option. */
export function getAllChildrenIds<Option, Value>(node: SelectNode<Option, Value>): Value[] {
  return node.children.flatMap((child) => [child.value, ...getAllChildrenIds(child)]);
}

/** The pending choice after a press on an option. */
export function pickOption<Option, Value>(
  pending: readonly Choice<Option, Value>[],
  node: SelectNode<Option, Value>,
  { isMultiple, returnsOptions }: SelectMode,
): Choice<Option, Value>[] {
  const choice = { value: node.value, option: node.option };
  if (!isMultiple) return [choice];

  const others = pending.filter(({ value }) => value !== node.value);
  if (others.length < pending.length) return others;
  if (returnsOptions) return [...pending, choice];

  // A parent stands for all that is below it.
  const covered = new Set(getAllChildrenIds(node));
  return [...pending.filter(({ value }) => !covered.has(value)), choice];
}

/** The top-level options that match, or hold a match, each with all of its children. */
export function searchOptions<Option, Value>(nodes: readonly SelectNode<Option, Value>[], text: string) {
  const isFound = searchFor(text);
  const matches = ({ label, children }: SelectNode<Option, Value>): boolean =>
    isFound(label) || children.some(matches);
  return nodes.filter(matches);
}

interface SelectRow<Option, Value> {
  /** Unlike the value, never the same for two rows. */
  key: string;
  node: SelectNode<Option, Value>;
  depth: number;
  isExpanded: boolean;
  isTicked: boolean;
  isDisabled: boolean;
}

interface ListState<Option, Value> {
  ticked: ReadonlySet<Value>;
  expanded: ReadonlySet<Value>;
  isMultiple?: boolean;
  isOptionDisabled?: (option: Option) => boolean;
}

/** The rows of the list from top to bottom: every option whose parents are all expanded. */
export function listRows<Option, Value>(
  nodes: readonly SelectNode<Option, Value>[],
  state: ListState<Option, Value>,
  parent?: SelectRow<Option, Value>,
): SelectRow<Option, Value>[] {
  return nodes.flatMap((node, position) => {
    const row = {
      key: parent ? `${parent.key}.${position}` : String(position),
      node,
      depth: parent ? parent.depth + 1 : 0,
      isExpanded: state.expanded.has(node.value),
      isTicked: state.ticked.has(node.value),
      isDisabled: parent
        ? Boolean(state.isMultiple && parent.isTicked)
        : Boolean(state.isOptionDisabled?.(node.option)),
    };
    return row.isExpanded ? [row, ...listRows(node.children, state, row)] : [row];
  });
}
