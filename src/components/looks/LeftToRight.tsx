import { StyleSheet, Text, type TextProps } from 'react-native';
import { platformName } from '@/platform/device';
import { isLayoutRightToLeft } from '@/platform/direction';

interface LeftToRightProps extends TextProps {
  children: string;
}

/** Digits and signs that stand from left to right in every language, such as "+20". */
export function LeftToRight({ children, style, ...text }: LeftToRightProps) {
  // Android doesn't know the style for it. There marks hold them together, which are only for the eye.
  const isMarked = platformName === 'android' && isLayoutRightToLeft();
  return (
    <Text {...text} aria-label={isMarked ? children : undefined} style={[style, styles.leftToRight]}>
      {isMarked ? `\u2066${children}\u2069` : children}
    </Text>
  );
}

const styles = StyleSheet.create({ leftToRight: { writingDirection: 'ltr' } });
