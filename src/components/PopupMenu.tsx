import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, Text } from 'react-native';
import { textStart } from '@/platform/direction';
import { Popover } from './float/Popover';
import { Glyph } from './looks/Glyph';
import { colors, fingerRoom } from './looks/styles';
import { typeface } from './looks/typography';

interface MenuEntry {
  /** Translation key. */
  title: string;
  icon?: ReactNode;
  onPress: () => unknown;
  disabled?: boolean;
}

interface PopupMenuProps {
  /** Translation key: what screen readers call the trigger and the menu. */
  label?: string;
  /** What can be done; an entry that doesn't apply now may stand as `false`. */
  entries: readonly (MenuEntry | false | null | undefined)[];
  /** What opens it: three dots unless given. */
  trigger?: ReactNode;
  /** Shows that one of the entries is at work. */
  isBusy?: boolean;
}

/** What else can be done with a row, behind one small control. Nothing where there is nothing to do. */
export function PopupMenu({
  label = 'more actions',
  entries,
  trigger = <Glyph name="more" strokeWidth={3} />,
  isBusy,
}: PopupMenuProps) {
  const { t } = useTranslation();
  const possible = entries.flatMap((entry) => entry || []);
  if (possible.length === 0) return null;

  return (
    <Popover
      trigger={trigger}
      triggerLabel={t(label)}
      label={t(label)}
      isBusy={isBusy}
      triggerStyle={fingerRoom}
      style={styles.menu}
    >
      {(close) =>
        possible.map(({ title, icon, onPress, disabled }) => (
          <Pressable
            key={title}
            role="button"
            disabled={disabled}
            onPress={() => {
              close();
              onPress();
            }}
            style={({ pressed }) => [styles.entry, pressed && styles.pressed, disabled && styles.disabled]}
          >
            {icon}
            <Text style={styles.title}>{t(title)}</Text>
          </Pressable>
        ))
      }
    </Popover>
  );
}

const styles = StyleSheet.create({
  menu: { padding: 6 },
  entry: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    borderRadius: 8,
  },
  pressed: { backgroundColor: colors.track },
  disabled: { opacity: 0.5 },
  title: {
    flexShrink: 1,
    ...typeface('regular', 14, colors.dark),
    textAlign: textStart,
    textTransform: 'capitalize',
  },
});
