import { type ReactNode, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { dayText } from '@/foundation/time';
import { DateTimeDialog } from './DateTimeDialog';

interface DateTriggerProps {
  /** Called with the day that was picked, "YYYY-MM-DD"; with the first one of a month. */
  onPick: (day: string) => void;
  mode?: 'date' | 'month';
  /** Where the calendar starts; today unless given. */
  date?: Date;
  /** What the button that confirms reads: a translation key. */
  confirmTitle?: string;
  style?: StyleProp<ViewStyle>;
  /** What is pressed to open the calendar. */
  children: ReactNode;
}

/** Opens the calendar from whatever tells the present day or month. */
export function DateTrigger({ onPick, style, children, ...dialog }: DateTriggerProps) {
  const [isOpen, setOpen] = useState(false);

  return (
    <>
      <Pressable
        role="button"
        aria-haspopup="dialog"
        onPress={() => setOpen(true)}
        style={({ pressed }) => [style, pressed && styles.pressed]}
      >
        {children}
      </Pressable>
      {isOpen && (
        <DateTimeDialog
          {...dialog}
          onCancel={() => setOpen(false)}
          onConfirm={(picked) => {
            setOpen(false);
            onPick(dayText(picked));
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
