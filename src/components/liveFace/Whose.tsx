import { StyleSheet } from 'react-native';
import { typeface } from '../looks/typography';
import { UserText } from '../looks/UserText';

/** Above a camera: whom it is to see, where others stand before it too. */
export const Whose = ({ name, color }: { name?: string | null; color: string }) =>
  name ? (
    <UserText numberOfLines={2} style={[styles.name, { color }]}>
      {name}
    </UserText>
  ) : null;

const styles = StyleSheet.create({
  name: { ...typeface('semiBold', 18), textAlign: 'center' },
});
