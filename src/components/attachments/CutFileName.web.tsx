import { StyleSheet, View } from 'react-native';
import { colors } from '../looks/styles';
import { typeface } from '../looks/typography';
import { UserText } from '../looks/UserText';
import { endingOf, readsRightToLeft } from './fileName';

/** Browsers cut texts only at their end: the ending of a long name is a text of its own. */
export function CutFileName({ name }: { name: string }) {
  const ending = endingOf(name);
  if (ending === '') {
    return (
      <UserText numberOfLines={1} style={[styles.name, styles.start]}>
        {name}
      </UserText>
    );
  }

  const isRightToLeft = readsRightToLeft(name);
  // A text would lose the blank that it begins with, and break at others.
  const shownEnding = ending.replaceAll(' ', '\u00a0');
  return (
    <View style={[styles.line, { direction: isRightToLeft ? 'rtl' : 'ltr' }]}>
      <UserText numberOfLines={1} style={[styles.name, styles.start]}>
        {name.slice(0, -ending.length)}
      </UserText>
      {/* By itself a Latin ending would turn round. */}
      <UserText style={styles.name}>{isRightToLeft ? `\u200f${shownEnding}` : shownEnding}</UserText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexShrink: 1, flexDirection: 'row' },
  name: typeface('regular', 12, colors.text),
  start: { flexShrink: 1 },
});
