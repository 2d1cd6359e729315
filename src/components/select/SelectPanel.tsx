/*
 * Shows the options in an overlay, with a search field if the caller gives one, and buttons to
 * cancel or confirm. The pending choice is the panel's own state: presses change it through
 * `pickOption`, the confirm button hands it over, and cancelling or pressing the backdrop drops
 * it. The search text and the expanded values belong to the caller and so can outlast the panel.
 * Each render works out the rows again: the search narrows the nodes first, then `listRows`
 * flattens what is left.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { i18n } from '@/foundation/i18n';
import { Overlay } from '../float/Overlay';
import { IconField } from '../form/IconField';
import { FlatList } from '../lists/FlatList';
import { sharedStyles } from '../looks/styles';
import { AcceptButton, CancelButton } from '../press/Buttons';
import { SelectOptionRow } from './SelectOptionRow';
import { type Choice, listRows, pickOption, type SelectNode, searchOptions } from './selectOptions';

interface SelectPanelProps<Option, Value> {
  nodes: SelectNode<Option, Value>[];
  /** The labels are shown as stored. */
  skipLocalization: boolean;
  /** Where the pending choice starts. */
  chosen: Choice<Option, Value>[];
  isMultiple?: boolean;
  /**
   * Matters in a multiple choice: with whole options, picking a parent leaves its chosen
   * descendants in the choice.
   */
  returnsOptions?: boolean;
  isNested?: boolean;
  isOptionDisabled?: (option: Option) => boolean;
  search?: { text: string; onChange: (text: string) => void };
  expanded: ReadonlySet<Value>;
  onExpand: (expanded: ReadonlySet<Value>) => void;
  /** What screen readers call the panel. */
  title: string;
  onCancel: () => void;
  onConfirm: (choices: Choice<Option, Value>[]) => void;
}

/** About as many options as the panel shows at once. */
const ROWS_IN_VIEW = 8;

/** The open list of a select. It lives as long as it is open, and the pending choice with it. */
export function SelectPanel<Option, Value>({
  nodes,
  skipLocalization,
  chosen,
  isMultiple,
  returnsOptions,
  isNested,
  isOptionDisabled,
  search,
  expanded,
  onExpand,
  title,
  onCancel,
  onConfirm,
}: SelectPanelProps<Option, Value>) {
  const { t } = useTranslation();
  // Counts the top-level options before the search and without unfolded children, so the layout
  // doesn't jump while someone types. Eight are still short, nine are long.
  const isLong = nodes.length > ROWS_IN_VIEW;
  // Only the first render reads `chosen`; if the caller's value changes while the panel is open,
  // the choice being made stays as it is.
  const [pending, setPending] = useState(chosen);

  // A value that no option has ticks no row, but it stays in `pending` and is confirmed with the
  // rest.
  const ticked = new Set(pending.map(({ value }) => value));
  // Searching unfolds nothing: a match further down brings up its top-level option, which stays
  // folded unless it was expanded already.
  const listed = search?.text ? searchOptions(nodes, search.text) : nodes;
  const rows = listRows(listed, { ticked, expanded, isMultiple, isOptionDisabled });

  function toggleExpanded(value: Value) {
    const next = new Set(expanded);
    // `delete` tells whether the value was there, so a missing one is added instead. This works on
    // a copy, because React skips the update if it gets the same set back. Expanded descendants
    // stay in the set and reappear when their parent is unfolded again.
    if (!next.delete(value)) next.add(value);
    onExpand(next);
  }

  return (
    <Overlay onBackdropPress={onCancel} label={title} style={[styles.panel, isLong && styles.long]}>
      {search && (
        <IconField
          icon="search"
          placeholder="Search"
          autoFocus
          value={search.text}
          onChangeText={search.onChange}
        />
      )}
      <FlatList
        role={isMultiple ? 'group' : 'radiogroup'}
        aria-label={title}
        data={rows}
        keyExtractor={({ key }) => key}
        style={[styles.list, isLong && styles.filling]}
        renderItem={({ item }) => (
          <SelectOptionRow
            title={skipLocalization ? item.node.label : t(item.node.label)}
            isOwnText={skipLocalization || !i18n.exists(item.node.label)}
            depth={item.depth}
            isNested={isNested}
            isMultiple={isMultiple}
            isTicked={item.isTicked}
            isDisabled={item.isDisabled}
            isExpanded={item.node.children.length > 0 ? item.isExpanded : undefined}
            onExpand={() => toggleExpanded(item.node.value)}
            onPick={() => setPending(pickOption(pending, item.node, { isMultiple, returnsOptions }))}
          />
        )}
        ListEmptyComponent={<Text style={[sharedStyles.value, styles.empty]}>{t('No data available.')}</Text>}
      />
      <View style={styles.buttons}>
        <CancelButton onPress={onCancel} />
        <AcceptButton title="confirm" onPress={() => onConfirm(pending)} />
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  panel: { width: '80%', maxHeight: '60%', padding: 15, gap: 10 },
  // Keeps its height while a search shortens the list, and the buttons their place.
  long: { height: '60%' },
  list: { flexGrow: 0, flexShrink: 1 },
  filling: { flexGrow: 1 },
  empty: { textAlign: 'center', paddingVertical: 25 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
