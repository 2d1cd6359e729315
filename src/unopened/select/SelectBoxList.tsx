import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { CheckMark } from '@/components/form/CheckMark';
import { IconField } from '@/components/form/IconField';
import { ScrollView } from '@/components/frame/scrolling';
import { Loader } from '@/components/looks/Loader';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Press } from '@/components/press/Press';
import { textStart } from '@/platform/direction';
import { type ItemKeys, type ItemRecord, readItem } from './items';
import { rankBySimilarity } from './similarity';

export interface SelectBoxListProps<Item extends ItemRecord> extends ItemKeys {
  /** Nothing yet shows a busy mark. */
  data?: readonly Item[] | null;
  /** A value or a whole option; in multiple choice a list of them. */
  value?: unknown;
  isMultiple?: boolean;
  searchable?: boolean;
  /** Called with the whole option at every press; the caller changes `value`. */
  handleSelect: (item: Item) => void;
}

/** Options with a box at their end. A search lists what comes nearest to it first, so that typing errors do no harm. */
export function SelectBoxList<Item extends ItemRecord>({
  data,
  value,
  isMultiple = false,
  searchable = false,
  handleSelect,
  ...keys
}: SelectBoxListProps<Item>) {
  const { t } = useTranslation();
  const [query, setQuery] = useState('');
  if (!data?.length) {
    return (
      <View style={styles.list}>
        <Loader />
      </View>
    );
  }

  const { labelOf, idOf } = readItem(keys);
  const titleOf = (item: Item) => t(labelOf(item));
  const chosen = (isMultiple && Array.isArray(value) ? value : [value]).map(idOf);
  const listed = query ? rankBySimilarity(data, query, titleOf) : data;

  return (
    <View style={styles.whole}>
      {searchable && <IconField icon="search" placeholder="search" value={query} onChangeText={setQuery} />}
      {listed.length === 0 && (
        <Text style={[sharedStyles.value, styles.empty]}>{t('No data available.')}</Text>
      )}
      <ScrollView role={isMultiple ? 'group' : 'radiogroup'} style={styles.options} nestedScrollEnabled>
        {listed.map((item) => {
          const isTicked = chosen.includes(idOf(item));
          return (
            <Press
              key={String(idOf(item))}
              role={isMultiple ? 'checkbox' : 'radio'}
              aria-checked={isTicked}
              onPress={() => handleSelect(item)}
              style={[styles.option, isTicked && styles.ticked]}
            >
              <Text style={[styles.title, isTicked && styles.tickedTitle]}>{titleOf(item)}</Text>
              {(isTicked || isMultiple) && <CheckMark isTicked={isTicked} />}
            </Press>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { gap: 10 },
  list: { height: 250 },
  options: { maxHeight: 250 },
  option: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 8,
    backgroundColor: colors.card,
  },
  ticked: { backgroundColor: colors.tint },
  title: { flex: 1, ...typeface('regular', 14, colors.muted), textAlign: textStart },
  tickedTitle: { color: colors.accentText },
  empty: { textAlign: 'center', paddingVertical: 25 },
});
