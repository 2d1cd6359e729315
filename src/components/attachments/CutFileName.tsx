import { StyleSheet } from 'react-native';
import { colors } from '../looks/styles';
import { typeface } from '../looks/typography';
import { UserText } from '../looks/UserText';

/** A long name is cut in its middle: its ending tells the pages of a scan apart, and a picture from a program. */
export const CutFileName = ({ name }: { name: string }) => (
  <UserText numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
    {name}
  </UserText>
);

const styles = StyleSheet.create({ name: { flexShrink: 1, ...typeface('regular', 12, colors.text) } });
