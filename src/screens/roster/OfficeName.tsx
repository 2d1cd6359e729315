import { StyleSheet } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { useAppSelector } from '@/state/hooks';

/** The office at which the shared device stands. */
export function OfficeName() {
  const name = useAppSelector(({ auth }) => auth.userProfile.office?.name);
  return name ? <UserText style={styles.name}>{name}</UserText> : null;
}

const styles = StyleSheet.create({
  name: { ...typeface('bold', 16, colors.dark), textAlign: 'center', marginBottom: 10 },
});
