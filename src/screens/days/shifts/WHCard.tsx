import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { MapPin } from '@/components/icons/attendance';
import { SignInArrow, SignOutArrow } from '@/components/icons/signArrows';
import { Fact } from '@/components/looks/Fact';
import { colors } from '@/components/looks/styles';
import { TimeFact } from '@/components/looks/TimeFact';
import { typeface } from '@/components/looks/typography';
import { signTime } from './dayTexts';

interface WHCardProps {
  checkIn?: string | null;
  checkOut?: string | null;
  status?: string | null;
  signInLocationName?: string | null;
  signOutLocationName?: string | null;
  /** Nobody signed out: the service did. */
  autoSignedOut?: boolean | null;
}

/** When and where a day was signed in and out; without a sign-in what became of the day. */
export function WHCard({
  checkIn,
  checkOut,
  status,
  signInLocationName,
  signOutLocationName,
  autoSignedOut,
}: WHCardProps) {
  const { t } = useTranslation();
  const nowhere = t('unspecified location');

  if (!checkIn) return <DayStatus status={status ?? ''} />;
  return (
    <View style={styles.line}>
      <Side
        icon={<SignInArrow color={colors.success} />}
        time={signTime(checkIn)}
        place={signInLocationName || nowhere}
      />
      <Side
        icon={<SignOutArrow />}
        time={signTime(checkOut)}
        place={checkOut && (signOutLocationName || (autoSignedOut ? t('Auto Signed Out') : nowhere))}
      />
    </View>
  );
}

const Side = ({ icon, time, place }: { icon: ReactNode; time: string; place?: string | null }) => (
  <View style={styles.side}>
    <TimeFact icon={icon}>{time}</TimeFact>
    {place ? (
      <Fact icon={<MapPin size={13} />} lines={1}>
        {place}
      </Fact>
    ) : null}
  </View>
);

function DayStatus({ status }: { status: string }) {
  const { t } = useTranslation();
  const isAttended = status === 'Ontime';
  return (
    <Text style={[styles.status, isAttended && styles.attended]}>
      {isAttended ? t('attended') : t(status.toLowerCase())}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, rowGap: 8 },
  side: { flexGrow: 1, flexShrink: 1, flexBasis: 78, minWidth: 0, gap: 4 },
  status: {
    ...typeface('medium', 14, colors.text),
    textAlign: 'center',
    textTransform: 'capitalize',
  },
  attended: { color: colors.successText },
});
