import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { latinDigits } from '@/foundation/amounts';
import { Overlay } from '../float/Overlay';
import { IconField } from '../form/IconField';
import { FlatList } from '../lists/FlatList';
import { LeftToRight } from '../looks/LeftToRight';
import { colors, sharedStyles } from '../looks/styles';
import { Press } from '../press/Press';
import { countriesIn, searchCountries } from './countries';

interface CountryPickerProps {
  /** ISO code in lower case. */
  country: string;
  onPick: (country: string) => void;
  onCancel: () => void;
}

/** All countries with their calling codes; a press picks one. It is open as long as it is drawn. */
export function CountryPicker({ country, onPick, onCancel }: CountryPickerProps) {
  const { t, i18n } = useTranslation();
  const [text, setText] = useState('');
  const countries = countriesIn(i18n.language);

  return (
    <Overlay onBackdropPress={onCancel} label="country" style={styles.panel}>
      <IconField
        icon="search"
        placeholder="Search"
        autoFocus
        value={text}
        onChangeText={(typed) => setText(latinDigits(typed))}
      />
      <FlatList
        data={searchCountries(countries, text)}
        keyExtractor={({ code }) => code}
        style={styles.list}
        renderItem={({ item }) => (
          <Press
            role="radio"
            aria-checked={item.code === country}
            onPress={() => onPick(item.code)}
            look="darkens"
            style={[styles.row, item.code === country && styles.chosen]}
          >
            <Text numberOfLines={1} style={[sharedStyles.label, styles.name]}>
              {item.name}
            </Text>
            <LeftToRight style={[sharedStyles.value, styles.dialCode]}>{item.dialCode}</LeftToRight>
          </Press>
        )}
        ListEmptyComponent={<Text style={[sharedStyles.value, styles.empty]}>{t('No data available.')}</Text>}
      />
    </Overlay>
  );
}

const styles = StyleSheet.create({
  // A fixed height, so that the panel doesn't shrink under the finger while one searches.
  panel: { height: '70%', padding: 15, gap: 10 },
  list: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    minHeight: 44,
    paddingHorizontal: 10,
    borderRadius: 8,
  },
  chosen: { backgroundColor: colors.tint },
  name: { flexShrink: 1 },
  dialCode: { flexShrink: 0 },
  empty: { textAlign: 'center', paddingVertical: 25 },
});
