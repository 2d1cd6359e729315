import { StyleSheet, View } from 'react-native';
import { Dialog } from '@/components/float/Dialog';
import { MapPin } from '@/components/icons/attendance';
import { Fact } from '@/components/looks/Fact';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { CancelButton } from '@/components/press/Buttons';
import { shownDate } from '@/foundation/shownDate';
import { punchTime } from './dayTexts';
import { Fingerprint } from './icons';
import type { Punch } from './lookUps';

interface ViewBiometricLogsModalProps {
  data: Punch[];
  close: () => void;
}

/** All fingerprint punches of somebody's day. Open as long as it is drawn. */
export function ViewBiometricLogsModal({ data, close }: ViewBiometricLogsModalProps) {
  const [first] = data;

  return (
    <Dialog title="view biometric logs" onClose={close} buttons={<CancelButton onPress={close} />}>
      {first && (
        <View style={styles.header}>
          <UserText numberOfLines={1} style={styles.name}>
            {first.employee?.name}
          </UserText>
          <UserText style={styles.date}>{shownDate(first.date, 'ddd - DD MMM YYYY')}</UserText>
        </View>
      )}
      {data.map(({ id, punch_time, location }) => (
        <View key={id} style={styles.punch}>
          <Fact icon={<Fingerprint size={20} />}>{punchTime(punch_time)}</Fact>
          <Fact icon={<MapPin size={14} />} lines={1}>
            {location?.name}
          </Fact>
        </View>
      ))}
    </Dialog>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
  name: { flexShrink: 1, ...typeface('medium', 14, colors.dark) },
  date: typeface('regular', 13, colors.text),
  punch: { alignItems: 'center', gap: 4, paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.track },
});
