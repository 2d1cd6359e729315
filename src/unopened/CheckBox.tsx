import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native';
import { disc, tile } from '@/components/icons/shapes';
import { Path, Svg } from '@/components/icons/svg';
import { typeface } from '@/components/looks/typography';
import { Press } from '@/components/press/Press';

interface CheckBoxProps {
  /** Translation key. */
  title?: string;
  checked?: boolean;
  onPress?: () => void;
  /** Anything but "checkbox" draws the round marks of a radio button. */
  type?: 'checkbox' | 'radio';
  iconSize?: number;
  checkedIconColor?: string;
  uncheckedIconColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
}

const square = tile(1, 2, 14, 14, 2.5);
const ring = `${disc(8, 9, 7)}${disc(8, 9, 5.8)}`;

/** On a grid of 16 by 18, as the text's line is high. */
const marks = {
  checkbox: { ticked: `${square}M6.8 13.2L12.9 7.1L11.5 5.7L6.8 10.4L4.5 8.1L3.1 9.5Z`, empty: square },
  radio: { ticked: `${ring}${disc(8, 9, 3.2)}`, empty: ring },
};

/** A small check box, or radio button, in the line of its title. Forms use `FormCheckBox`. */
export function CheckBox({
  title = '',
  checked = false,
  onPress,
  type = 'checkbox',
  iconSize = 15,
  checkedIconColor = '#2764ac',
  uncheckedIconColor = '#eee',
  containerStyle,
  labelStyle = styles.title,
  disabled,
}: CheckBoxProps) {
  const { t } = useTranslation();
  return (
    <Press
      role={type}
      aria-checked={checked}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, containerStyle]}
    >
      <Svg width={iconSize} height={iconSize} viewBox="0 0 16 18" aria-hidden>
        <Path
          d={marks[type][checked ? 'ticked' : 'empty']}
          fill={checked ? checkedIconColor : uncheckedIconColor}
          fillRule="evenodd"
        />
      </Svg>
      <Text style={labelStyle}>{t(title)}</Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { ...typeface('regular', 14, 'black'), textTransform: 'capitalize' },
});
