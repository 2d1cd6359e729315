import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { ScrollView } from '../frame/scrolling';
import { colors } from '../looks/styles';
import { typeface } from '../looks/typography';

interface DialogTextsProps {
  title: string;
  text: string;
  titleStyle?: StyleProp<TextStyle>;
}

/** What a dialog says. It scrolls when it is long, so that the buttons below stay in reach. */
export const DialogTexts = ({ title, text, titleStyle }: DialogTextsProps) => (
  <ScrollView style={styles.scroller} contentContainerStyle={styles.texts}>
    {title !== '' && (
      <Text role="heading" style={[styles.title, titleStyle]}>
        {title}
      </Text>
    )}
    {text !== '' && <Text style={styles.text}>{text}</Text>}
  </ScrollView>
);

const styles = StyleSheet.create({
  scroller: { flexGrow: 0 },
  texts: { gap: 8 },
  title: { ...typeface('medium', 17, colors.dark), textAlign: 'center' },
  text: { ...typeface('regular', 14, colors.text), textAlign: 'center' },
});
