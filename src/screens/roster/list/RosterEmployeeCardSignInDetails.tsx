import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Clock, CoffeeIcon, SignInIcon } from '@/components/icons/attendance';
import { mirrored } from '@/components/icons/mirrored';
import { FieldWork, House } from '@/components/icons/workPlaces';
import { Fact } from '@/components/looks/Fact';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { Button } from '@/components/press/Buttons';
import { filledIn } from '@/foundation/filledIn';
import { textKey } from '@/foundation/i18n';
import { timeText } from '@/foundation/time';
import { remoteWork } from '@/screens/attendance';
import { nextAction, restOf, type ShiftLine, statusDetails, timesOf } from './shiftLine';

const tones = {
  in: { color: colors.success, backgroundColor: '#def4e6' },
  out: { color: colors.danger, backgroundColor: colors.dangerTint },
  pause: { color: colors.accent, backgroundColor: colors.tint },
};

const titles = {
  fixed: { in: textKey('sign in short'), out: textKey('sign out short') },
  flex: { in: textKey('clock in'), out: textKey('clock out') },
};

const BeganIcon = mirrored(SignInIcon);

interface SignInDetailsProps {
  detail: ShiftLine;
  isFlex: boolean;
  /** Begins or ends the work. */
  handleSignInOut: () => unknown;
  loading?: boolean;
  disabled?: boolean;
  /** What is left for breaks, or the whole allowance before one. */
  breakLeft?: ReactNode;
  takesBreaks?: boolean;
  breakButton?: ReactNode;
}

/** One shift, or one work-day template, of an employee at a shared device, with the button for what can be done next. */
export function RosterEmployeeCardSignInDetails({
  detail,
  isFlex,
  handleSignInOut,
  loading,
  disabled,
  breakLeft,
  takesBreaks = false,
  breakButton,
}: SignInDetailsProps) {
  const { t } = useTranslation();
  const rest = restOf(detail);
  const action = nextAction(detail);
  const { begun } = timesOf(detail);
  if (rest) return <Text style={styles.rest}>{t(rest)}</Text>;

  return (
    <View style={styles.line}>
      <Fact icon={<Clock size={16} />} style={styles.timing}>
        {detail.work_timing_name ?? detail.work_day_template_name ?? '--'}
      </Fact>
      {!isFlex && begun && <Punctuality detail={detail} />}
      {action === 'out' && (
        <View style={styles.row}>
          {breakLeft ? <Fact icon={<CoffeeIcon size={16} />}>{breakLeft}</Fact> : <View />}
          <Fact icon={<BeganIcon />}>{timeText(begun, 'hh:mm:ss A') || '--:--'}</Fact>
        </View>
      )}
      {action ? (
        <View style={styles.buttons}>
          {action === 'out' && breakButton}
          <Button
            {...tones[action]}
            title={titles[isFlex ? 'flex' : 'fixed'][action]}
            loading={loading}
            disabled={disabled}
            onPress={handleSignInOut}
            style={styles.button}
          />
        </View>
      ) : (
        <Finished detail={detail} takesBreaks={takesBreaks} />
      )}
    </View>
  );
}

function Punctuality({ detail }: { detail: ShiftLine }) {
  const { t } = useTranslation();
  const { title, tier, color } = statusDetails(detail.sign_in_out_status ?? '');
  const place = remoteWork(detail);

  return (
    <View style={styles.status}>
      <Text style={[styles.statusText, { color }]}>{filledIn(t(title), { tier: tier ?? '' })}</Text>
      {place === 'field' && <FieldWork />}
      {place === 'home' && <House />}
    </View>
  );
}

function Finished({ detail, takesBreaks }: { detail: ShiftLine; takesBreaks: boolean }) {
  const { begun, ended } = timesOf(detail);
  return (
    <View style={styles.buttons}>
      {takesBreaks && <Pill tone="pause" text="00:00:00" />}
      <Pill tone="in" text={timeText(begun) || '--:--'} />
      <Pill tone="out" text={timeText(ended) || '--:--'} />
    </View>
  );
}

const Pill = ({ tone, text }: { tone: keyof typeof tones; text: string }) => (
  <View style={[styles.pill, { backgroundColor: tones[tone].backgroundColor }]}>
    <UserText style={styles.pillText}>{text}</UserText>
  </View>
);

const styles = StyleSheet.create({
  line: { gap: 8 },
  rest: { ...typeface('regular', 14, colors.muted), textAlign: 'center' },
  timing: { justifyContent: 'center' },
  status: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  statusText: { ...typeface('medium', 13), textTransform: 'uppercase' },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8 },
  button: { minWidth: 100 },
  pill: { paddingHorizontal: 12, paddingVertical: 5, borderRadius: 14 },
  pillText: typeface('medium', 13, colors.dark),
});
