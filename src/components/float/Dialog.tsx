import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { textStart } from '@/platform/direction';
import { Entered } from '../form/Entered';
import { PullToRefresh } from '../frame/PullToRefresh';
import { ScrollView } from '../frame/scrolling';
import { usePendingPress } from '../hooks/general';
import { colors, fingerRoom } from '../looks/styles';
import { typeface } from '../looks/typography';
import { GlyphButton } from '../press/GlyphButton';
import { Overlay } from './Overlay';

interface DialogProps {
  /** Translation key, or a text that is translated already. */
  title?: string;
  /** What screen readers call a dialog without a title; a translation key too. */
  label?: string;
  /** The close mark, the Escape key and the device's back gesture. */
  onClose: () => void;
  /** A press beside the dialog; it closes unless told otherwise, and `null` does nothing: for forms that take long to fill in. */
  onBackdropPress?: (() => void) | null;
  /** What was entered is on its way: until the answer its fields take nothing, and no press beside the dialog closes it. */
  isSending?: boolean;
  children: ReactNode;
  /** Stand side by side below the content, always in sight. */
  buttons?: ReactNode;
  /** "bottom" slides up as a sheet. */
  position?: 'center' | 'bottom';
  /** For what an answer opens, not the user: it takes no press until it can have been read. */
  mustBeRead?: boolean;
  /** Switched off for content that scrolls by itself, such as a list. */
  scrolls?: boolean;
  /** Called when the content is pulled down; the mark stays until its promise has ended. */
  onRefresh?: () => unknown;
  style?: StyleProp<ViewStyle>;
}

/** The frame of every dialog: its title beside one close mark, content that scrolls, buttons that stay in place. */
export function Dialog({
  title,
  label = title,
  onClose,
  onBackdropPress = onClose,
  isSending = false,
  children,
  buttons,
  position = 'center',
  mustBeRead = false,
  scrolls = true,
  onRefresh,
  style,
}: DialogProps) {
  const { t } = useTranslation();
  const { pending, press } = usePendingPress(onRefresh);

  return (
    <Overlay
      mustBeRead={mustBeRead}
      isLong
      position={position}
      label={label}
      onBackdropPress={isSending ? undefined : (onBackdropPress ?? undefined)}
      onEscape={onClose}
      onRefresh={onRefresh}
      style={[styles.panel, style]}
    >
      <View style={styles.header}>
        <Text role={title ? 'heading' : undefined} aria-level={title ? 2 : undefined} style={styles.title}>
          {title && t(title)}
        </Text>
        <GlyphButton name="close" color={colors.text} label="close" onPress={onClose} />
      </View>
      {scrolls ? (
        <ScrollView
          style={[styles.scroller, styles.wide]}
          refreshControl={onRefresh && <PullToRefresh refreshing={pending} onRefresh={press} />}
        >
          <Entered isSending={isSending} style={[styles.content, styles.inset]}>
            {children}
          </Entered>
        </ScrollView>
      ) : (
        <Entered isSending={isSending} style={[styles.scroller, styles.content]}>
          {children}
        </Entered>
      )}
      {buttons && <View style={styles.buttons}>{buttons}</View>}
    </Overlay>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 14 },
  header: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: 12 },
  title: {
    flex: 1,
    ...typeface('semiBold', 18, colors.dark),
    textAlign: textStart,
    textTransform: 'capitalize',
  },
  scroller: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 14 },
  // With room for a finger around small controls at its sides: whatever is wider can be scrolled sideways.
  wide: { marginHorizontal: -fingerRoom.padding },
  inset: { paddingHorizontal: fingerRoom.padding },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
