import { StyleSheet, View } from 'react-native';
import { IconField } from '@/components/form/IconField';

interface SearchBarProps {
  text: string;
  onChange: (text: string) => unknown;
}

/** Searches with every letter. */
export function SearchBar({ text, onChange }: SearchBarProps) {
  return (
    <View style={styles.bar}>
      <IconField
        icon="search"
        placeholder="search"
        value={text}
        onChangeText={onChange}
        autoFocus
        autoCorrect={false}
        returnKeyType="search"
        onClear={() => onChange('')}
      />
    </View>
  );
}

const styles = StyleSheet.create({ bar: { marginHorizontal: 15, marginBottom: 6 } });
