import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors, sharedStyles } from '@/components/looks/styles';
import type { CheckInDay } from '@/state/checkInTypes';
import { Arrived, Left } from '../icons';
import { clockTime } from './checkInRecord';
import { Dot, TimelineStep } from './TimelineStep';

interface SignCardProps {
  /** On flexible hours the day has a clock-in. */
  isAuthFlex?: boolean;
  data: CheckInDay;
}

/** The first entry of the day. */
export function SignInCardForCheckIns({ isAuthFlex = false, data }: SignCardProps) {
  return (
    <TimelineStep marker={<Dot color={colors.success} />} leadsOn={Boolean(data.checkIns?.length)}>
      <SignCard
        icon={<Arrived />}
        time={isAuthFlex ? data.clock_in_time : data.sign_in_time}
        place={isAuthFlex ? data.clockInOffice?.name : data.sign_in_location?.name}
      />
    </TimelineStep>
  );
}

/** The last one. */
export function SignOutCardForCheckIns({ isAuthFlex = false, data }: SignCardProps) {
  return (
    <TimelineStep marker={<Dot color={colors.leaving} />} isLedTo>
      <SignCard
        icon={<Left />}
        time={isAuthFlex ? data.clock_out_time : data.sign_out_time}
        place={data.sign_out_location?.name}
      />
    </TimelineStep>
  );
}

interface CardProps {
  icon: ReactNode;
  time: string | null | undefined;
  place: string | null | undefined;
}

const SignCard = ({ icon, time, place }: CardProps) => (
  <View style={styles.card}>
    {icon}
    <Text style={sharedStyles.label}>{clockTime(time)}</Text>
    <Text numberOfLines={1} style={[sharedStyles.value, styles.place]}>
      {place}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 42,
    paddingHorizontal: 14,
    borderRadius: 12,
    backgroundColor: colors.card,
  },
  place: { flexShrink: 1, marginStart: 'auto', textDecorationLine: 'underline' },
});
