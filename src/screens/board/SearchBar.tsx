import { StyleSheet, View } from 'react-native';
import { IconField } from '@/components/form/IconField';
import { GlyphButton } from '@/components/press/GlyphButton';

interface SearchBarProps {
  text: string;
  onChange: (text: string) => unknown;
  onClose: () => void;
}

/** Searches with every letter; putting it away keeps what was found. */
export function SearchBar({ text, onChange, onClose }: SearchBarProps) {
  return (
    <View style={styles.bar}>
      <IconField
        placeholder="search"
        value={text}
        onChangeText={onChange}
        autoFocus
        autoCorrect={false}
        returnKeyType="search"
        onSubmitEditing={onClose}
        start={<GlyphButton name="search" label="hide search" onPress={onClose} />}
        onClear={() => onChange('')}
      />
    </View>
  );
}

const styles = StyleSheet.create({ bar: { marginHorizontal: 15, marginBottom: 6 } });
