import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { counted } from '@/foundation/counted';
import { textKey } from '@/foundation/i18n';
import { NORMAL_LEAVES, SICK_LEAVES, UNPAID_LEAVES } from '@/foundation/requests';
import type { ClockIn } from './dayTotals';

const leaveNames: Partial<Record<string, string>> = {
  [NORMAL_LEAVES]: textKey('normal leaves'),
  [SICK_LEAVES]: textKey('sick leaves'),
  [UNPAID_LEAVES]: textKey('unpaid leaves'),
};

/** Hours of leave among a day's clock-ins. */
export function LeaveRow({ leave_type, leave_hours }: Pick<ClockIn, 'leave_type' | 'leave_hours'>) {
  const { t } = useTranslation();
  const name = leaveNames[String(leave_type)] ?? textKey('custom leaves');
  return <Text style={styles.leave}>{`${counted('hours', leave_hours, t)} ${t(name)}`}</Text>;
}

const styles = StyleSheet.create({
  leave: { ...typeface('regular', 13, colors.text), textAlign: 'center' },
});
