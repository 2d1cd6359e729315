import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Entered } from '../form/Entered';
import { usePendingPress } from '../hooks/general';
import { Loader } from '../looks/Loader';
import { colors } from '../looks/styles';
import { KeyboardRoom } from './KeyboardRoom';
import { PullToRefresh } from './PullToRefresh';
import { ScrollView } from './scrolling';
import { TAB_BAR_ROOM } from './tabBarRoom';

interface ScreenProps {
  children: ReactNode;
  header?: ReactNode;
  /** For forms and details. Lists scroll by themselves. */
  scrolls?: boolean;
  /** Holds only what is read. Nothing in it takes the focus: the arrow keys scroll the whole. */
  isToRead?: boolean;
  /** Draws the busy mark over the screen. */
  busy?: boolean;
  /** Called when the content of a scrolling screen is pulled down; the mark stays until its promise has ended. */
  onRefresh?: () => unknown;
  contentStyle?: StyleProp<ViewStyle>;
  /** For a form: what was entered, which is all of the content, is on its way. */
  isSending?: boolean;
  /** Follows the content, and can be used while that is sent: the buttons of a form, and what keeps it from being saved. */
  end?: ReactNode;
}

/** The frame of a screen: its background and header, and content that keeps clear of the floating tab bar. */
export function Screen({
  children,
  header,
  scrolls = false,
  isToRead = false,
  busy = false,
  onRefresh,
  contentStyle,
  isSending = false,
  end,
}: ScreenProps) {
  const { pending, press } = usePendingPress(onRefresh);

  return (
    <KeyboardRoom role="main" style={styles.screen}>
      {header && <View style={styles.column}>{header}</View>}
      {scrolls ? (
        <ScrollView
          tabIndex={isToRead ? 0 : undefined}
          style={[styles.fill, styles.scroller]}
          contentContainerStyle={[styles.column, contentStyle, styles.scrolled]}
          refreshControl={onRefresh && <PullToRefresh refreshing={pending} onRefresh={press} />}
          automaticallyAdjustKeyboardInsets
        >
          {end ? <Entered isSending={isSending}>{children}</Entered> : children}
          {end}
        </ScrollView>
      ) : (
        <View style={[styles.fill, styles.column, contentStyle]}>{children}</View>
      )}
      {busy && <Loader />}
    </KeyboardRoom>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.screen },
  fill: { flex: 1 },
  // Wide windows don't stretch what is made for a hand.
  column: { width: '100%', maxWidth: 640, alignSelf: 'center' },
  scroller: { scrollPaddingBottom: TAB_BAR_ROOM },
  scrolled: { flexGrow: 1, paddingBottom: TAB_BAR_ROOM },
});
