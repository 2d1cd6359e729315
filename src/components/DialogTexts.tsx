import { ScrollView, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { fonts } from './fonts';
import { colors } from './styles';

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
  title: { fontFamily: fonts.medium, fontSize: 17, color: colors.dark, textAlign: 'center' },
  text: { fontFamily: fonts.regular, fontSize: 14, color: colors.text, textAlign: 'center' },
});
