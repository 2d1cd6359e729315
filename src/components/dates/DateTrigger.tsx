import { type ReactNode, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Press } from '../press/Press';
import { DateTimeDialog } from './DateTimeDialog';

interface DateTriggerProps {
  /** Called with the day that was picked, "YYYY-MM-DD"; with the first one of a month. */
  onPick: (day: string) => void;
  mode?: 'date' | 'month';
  /** Where the calendar starts, "YYYY-MM-DD"; today unless given. */
  day?: string;
  /** What the button that confirms reads: a translation key. */
  confirmTitle?: string;
  style?: StyleProp<ViewStyle>;
  /** What is pressed to open the calendar. */
  children: ReactNode;
}

/** Opens the calendar from whatever tells the present day or month. */
export function DateTrigger({ onPick, day, style, children, ...dialog }: DateTriggerProps) {
  const [isOpen, setOpen] = useState(false);

  return (
    <>
      <Press aria-haspopup="dialog" onPress={() => setOpen(true)} style={style}>
        {children}
      </Press>
      {isOpen && (
        <DateTimeDialog
          {...dialog}
          startsAt={day ? { day } : undefined}
          onCancel={() => setOpen(false)}
          onConfirm={({ day }) => {
            setOpen(false);
            onPick(day);
          }}
        />
      )}
    </>
  );
}
