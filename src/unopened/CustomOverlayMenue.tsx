/*
 * Draws a popover whose trigger names the chosen status and whose content lists the options, the
 * chosen one marked. It holds no choice of its own: a press reports the option's value to the
 * caller, and the mark moves when `selectedStatus` comes back changed.
 */
import { Fragment, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Popover } from '@/components/float/Popover';
import { Glyph } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Press } from '@/components/press/Press';
import { textKey } from '@/foundation/i18n';
import { textStart } from '@/platform/direction';

/**
 * One line of the menu. `value` is compared with the chosen status and also serves as React key,
 * so it must be unique among the options.
 */
interface MenuOption {
  value: string;
  /** Translation key. */
  name: string;
  icon?: ReactNode;
  /**
   * Kept while chosen too, unless the menu has an `activeColor`.
   */
  color?: string;
}

interface CustomOverlayMenueProps {
  options: readonly MenuOption[];
  /**
   * Also translated as the trigger's text, so a status that matches no option still shows there,
   * with nothing marked.
   */
  selectedStatus: string;
  handleCustomOverlayMenue: (value: string) => void;
  /** What opens it: a box with the chosen status unless given. */
  customTrigger?: ReactNode;
  /** Of the chosen option; else it has its own. */
  activeColor?: string;
  optionsStyle?: StyleProp<ViewStyle>;
  /**
   * Applied last, so a colour in it overrides the one from `colorOf`.
   */
  textStyle?: StyleProp<TextStyle>;
  /** Stands between two options. */
  betweenOptComponent?: ReactNode;
}

/** A small menu that shows which of its options is chosen. */
export function CustomOverlayMenue({
  options,
  selectedStatus,
  handleCustomOverlayMenue,
  customTrigger,
  activeColor,
  optionsStyle,
  textStyle,
  betweenOptComponent,
}: CustomOverlayMenueProps) {
  const { t } = useTranslation();
  // `un_paid` is the one status that is not its own translation key.
  const chosen = t(selectedStatus === 'un_paid' ? textKey('Unpaid') : selectedStatus);

  // With `color` red and `activeColor` blue, an option is blue while chosen and red otherwise;
  // with neither, it is #2f63a9 or #6e6c70.
  function colorOf({ value, color }: MenuOption) {
    if (value === selectedStatus) return activeColor ?? color ?? '#2f63a9';
    return color ?? '#6e6c70';
  }

  // `position > 0` leaves out the first option, so three options get two separators.
  return (
    <Popover
      label="status"
      triggerLabel={`${t('status')}: ${chosen}`}
      trigger={
        customTrigger ?? (
          <View style={styles.trigger}>
            <Text style={styles.title}>{chosen}</Text>
            <Glyph name="down" size={16} />
          </View>
        )
      }
      style={optionsStyle}
    >
      {(close) =>
        options.map((option, position) => (
          <Fragment key={option.value}>
            {position > 0 && betweenOptComponent}
            <Press
              aria-pressed={option.value === selectedStatus}
              onPress={() => {
                // Closes before the choice is reported, so the menu is already told to go when the
                // handler opens something else.
                close();
                handleCustomOverlayMenue(option.value);
              }}
              style={[styles.option, option.value === selectedStatus && styles.active]}
            >
              {option.icon}
              <Text style={[styles.title, { color: colorOf(option) }, textStyle]}>{t(option.name)}</Text>
            </Press>
          </Fragment>
        ))
      }
    </Popover>
  );
}

const styles = StyleSheet.create({
  trigger: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 10,
  },
  option: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 12 },
  active: { backgroundColor: '#e7eff5' },
  title: { ...typeface('regular', 14, colors.text), textAlign: textStart, textTransform: 'capitalize' },
});
