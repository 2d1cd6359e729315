import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Press } from '@/components/press/Press';

interface FilterButtonProps<Id> {
  /** Translation key. */
  filterLabel: string;
  filterId: Id;
  selectedId: Id;
  /** Stands before the label; "Pending" has none. */
  filterCount?: number;
  handleSelect: (id: Id) => void;
}

/** One status in the row above the list; longer names get more of it. */
export function FilterButton<Id extends number>({
  filterLabel,
  filterId,
  selectedId,
  filterCount,
  handleSelect,
}: FilterButtonProps<Id>) {
  const { t } = useTranslation();
  const isSelected = filterId === selectedId;
  const count = filterLabel === 'Pending' ? undefined : filterCount;

  return (
    <Press
      role="tab"
      aria-selected={isSelected}
      onPress={() => handleSelect(filterId)}
      style={[styles.tab, { flexGrow: filterLabel.length + 5 }]}
    >
      <Text numberOfLines={1} style={[styles.label, isSelected && styles.selected]}>
        {[count, t(filterLabel).toLowerCase()].filter((part) => part !== undefined).join(' ')}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  tab: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  label: {
    ...typeface('regular', 14, colors.muted),
    minWidth: 100,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 15,
    overflow: 'hidden',
    textAlign: 'center',
  },
  selected: { color: '#fff', backgroundColor: colors.accentText },
});
