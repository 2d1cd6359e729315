import { StyleSheet, Text, type TextProps } from 'react-native';

/** People's own words: as they wrote them, whatever the style around them does, and in the direction of their language. */
export function UserText({ style, ...text }: TextProps) {
  return <Text {...text} style={[style, styles.asWritten]} />;
}

const styles = StyleSheet.create({ asWritten: { textTransform: 'none' } });
