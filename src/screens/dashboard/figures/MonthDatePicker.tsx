import dayjs from 'dayjs';
import { StyleSheet, Text } from 'react-native';
import { DateTrigger } from '@/components/dates/DateTrigger';
import { Glyph } from '@/components/looks/Glyph';
import { colors, namedControl } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { textKey } from '@/foundation/i18n';

interface MonthDatePickerProps {
  /** "YYYY-MM" */
  month: string;
  onChange: (month: string) => void;
}

/** The month that figures are for. */
export function MonthDatePicker({ month, onChange }: MonthDatePickerProps) {
  const firstDay = dayjs(`${month}-01`);

  return (
    <DateTrigger
      mode="month"
      day={`${month}-01`}
      confirmTitle={textKey('ok')}
      onPick={(day) => onChange(day.slice(0, 7))}
      style={namedControl}
    >
      <Text style={styles.month}>{firstDay.format('MMMM-YYYY')}</Text>
      <Glyph name="down" size={16} />
    </DateTrigger>
  );
}

const styles = StyleSheet.create({
  month: typeface('regular', 14, colors.text),
});
