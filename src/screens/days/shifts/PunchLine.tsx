import { StyleSheet, View } from 'react-native';
import { MapPin } from '@/components/icons/attendance';
import { Fact } from '@/components/looks/Fact';
import { TimeFact } from '@/components/looks/TimeFact';
import { punchTime } from './dayTexts';
import { Fingerprint } from './icons';

interface PunchLineProps {
  punch_time?: string | null;
  location?: { name?: string | null } | null;
}

/** A finger on a fingerprint device: when and where. */
export const PunchLine = ({ punch_time, location }: PunchLineProps) => (
  <View style={styles.line}>
    <TimeFact icon={<Fingerprint size={18} />}>{punchTime(punch_time)}</TimeFact>
    <Fact icon={<MapPin size={13} />} lines={1}>
      {location?.name}
    </Fact>
  </View>
);

const styles = StyleSheet.create({
  line: { flexGrow: 1, flexShrink: 1, flexBasis: 150, minWidth: 0, gap: 4 },
});
