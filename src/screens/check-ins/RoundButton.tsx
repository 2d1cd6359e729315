import { StyleSheet } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Button } from '@/components/press/Buttons';

interface RoundButtonProps {
  /** Translation key. */
  title: string;
  color?: string;
  onPress: () => unknown;
  loading?: boolean;
  disabled?: boolean;
}

/** The large button above a list of check-ins. */
export function RoundButton({ color = colors.accent, ...props }: RoundButtonProps) {
  return (
    <Button
      {...props}
      backgroundColor={colors.card}
      color={color}
      style={[styles.button, { borderColor: color }]}
      titleStyle={styles.title}
      titleLines={2}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    width: 140,
    height: 140,
    marginVertical: 14,
    paddingHorizontal: 6,
    borderWidth: 5,
    borderRadius: 70,
    boxShadow: '0px 4px 14px rgba(25, 30, 40, 0.12)',
  },
  title: { ...typeface('semiBold', 16), textAlign: 'center' },
});
