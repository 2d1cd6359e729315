import dayjs from 'dayjs';
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DateTimeDialog } from '../../../components/dates/DateTimeDialog';
import { Glyph } from '../../../components/Glyph';
import { colors } from '../../../components/styles';
import { typeface } from '../../../components/typography';
import { textKey } from '../../../foundation/i18n';

interface MonthDatePickerProps {
  /** The field that opens the picker. */
  customTrigger: ReactNode;
  /** Any day of the month at which the picker opens. */
  value: Date;
  /** Called with the first day of the month that was picked; a picker that is dismissed changes nothing. */
  onChange: (picked: Date) => void;
}

/** Picks a month with its year. */
export function MonthDatePicker({ customTrigger, value, onChange }: MonthDatePickerProps) {
  const [isOpen, setOpen] = useState(false);

  function confirm(picked: Date) {
    setOpen(false);
    onChange(picked);
  }

  return (
    <>
      <Pressable
        role="button"
        aria-haspopup="dialog"
        onPress={() => setOpen(true)}
        style={({ pressed }) => pressed && styles.pressed}
      >
        {customTrigger}
      </Pressable>
      {isOpen && (
        <DateTimeDialog
          mode="month"
          date={value}
          confirmTitle={textKey('ok')}
          onCancel={() => setOpen(false)}
          onConfirm={confirm}
        />
      )}
    </>
  );
}

interface MonthFieldProps {
  /** "YYYY-MM" */
  month: string;
  onChange: (month: string) => void;
}

/** The month that figures are for. */
export function MonthField({ month, onChange }: MonthFieldProps) {
  const firstDay = dayjs(`${month}-01`);

  return (
    <MonthDatePicker
      value={firstDay.toDate()}
      onChange={(picked) => onChange(dayjs(picked).format('YYYY-MM'))}
      customTrigger={
        <View style={styles.field}>
          <Text style={styles.month}>{firstDay.format('MMMM-YYYY')}</Text>
          <Glyph name="down" size={16} />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    borderRadius: 10,
    backgroundColor: colors.card,
  },
  month: typeface('regular', 14, colors.text),
  pressed: { opacity: 0.6 },
});
