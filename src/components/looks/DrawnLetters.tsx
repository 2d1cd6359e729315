import { Text } from 'react-native';
import { faceStyle } from './fonts';
import { colors } from './styles';

/** Letters that are a picture, not a text, and keep its size. */
export const DrawnLetters = ({ letters, size }: { letters: string; size: number }) => (
  <Text
    allowFontScaling={false}
    style={{ ...faceStyle('semiBold'), fontSize: size, color: colors.accentText }}
  >
    {letters}
  </Text>
);
