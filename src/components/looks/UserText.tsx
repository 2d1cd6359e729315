import { StyleSheet, Text, type TextProps } from 'react-native';
import { textStart } from '@/platform/direction';

/**
 * People's own words: as they wrote them, whatever the style around them does, and in the direction of their language. Their lines
 * begin where the page's do.
 */
export function UserText({ style, ...text }: TextProps) {
  return <Text {...text} style={[styles.start, style, styles.asWritten]} />;
}

const styles = StyleSheet.create({
  start: { textAlign: textStart },
  asWritten: { textTransform: 'none' },
});
