import { type ComponentProps, type ReactNode, useContext, useSyncExternalStore } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { platformName } from '@/platform/device';
import { lacksFile, subscribeToPreparing } from '@/platform/preparing';
import { pressByEar } from '@/platform/pressByEar';
import { useFormAround } from '../form/marks';
import { ButtonsWait } from '../hooks/useUnread';
import { colors, fingerRoom } from '../looks/styles';

type PressableProps = ComponentProps<typeof Pressable>;

/** What a press does, and so what it waits for: see `Press`. */
export type Effect = 'shows' | 'changes' | 'sends';

interface PressProps
  extends Omit<PressableProps, 'children' | 'style' | 'disabled' | 'onPress' | 'aria-label' | 'aria-busy'> {
  children?: ReactNode;
  /** Translation key or finished text: what screen readers call it where its content doesn't say it. */
  label?: string;
  /** Whom or what it is about, where several controls on a screen have its name. Screen readers say it behind that. */
  about?: string;
  /** Without it there is nothing to press, it looks as always and is no button unless its `role` says so. */
  onPress?: () => unknown;
  does?: Effect;
  /** Can't be pressed, and looks so. */
  disabled?: boolean;
  /** Can't be pressed until what it has begun is done; its content shows that. */
  isBusy?: boolean;
  /** What it opens or switches holds: it looks so by itself, and screen readers tell it. */
  isOn?: boolean;
  /** For what is small and stands alone: a finger meets it from a little beside, too. */
  hasRoom?: boolean;
  /** How it answers a finger. */
  look?: keyof typeof looks;
  style?: StyleProp<ViewStyle>;
}

const isBrowser = platformName === 'web';

/** Phones know no pressed buttons. */
const PRESSED = isBrowser ? 'aria-pressed' : 'aria-selected';

/**
 * Stands under everything that can be pressed. What only "shows" something never waits: links, tabs and whatever opens and closes
 * a part of the screen do by themselves. All else "changes" something and takes no press while the rows around it may just have
 * moved. What "sends" something waits for files that are still to come into its form, too.
 */
export function Press({
  label,
  about,
  onPress,
  accessible,
  role = accessible === false || !onPress ? undefined : 'button',
  'aria-expanded': isExpanded,
  does = role === 'link' || role === 'tab' || isExpanded !== undefined ? 'shows' : 'changes',
  disabled = false,
  isBusy = false,
  isOn,
  hasRoom = false,
  look = 'fades',
  style,
  tabIndex,
  ...props
}: PressProps) {
  const { t } = useTranslation();
  const mayHaveMoved = useContext(ButtonsWait) && does !== 'shows';
  const form = useFormAround();
  const lacksFiles = useSyncExternalStore(subscribeToPreparing, () => does === 'sends' && lacksFile(form));
  const isOff = disabled || lacksFiles;
  const takesNone = isOff || isBusy || mayHaveMoved || !onPress;

  return (
    <Pressable
      {...props}
      {...(isOn !== undefined && { [PRESSED]: isOn })}
      accessible={accessible}
      // iPhones have no word for a tab, and would read it as a plain text.
      role={role === 'tab' && platformName === 'ios' ? 'button' : role}
      aria-label={label ? [t(label), about].filter(Boolean).join(', ') : undefined}
      aria-expanded={isExpanded}
      aria-busy={isBusy}
      disabled={takesNone}
      // What the Tab key passes by, Android's screen reader could not press: that is only for what it needn't find.
      tabIndex={isBrowser || accessible === false ? tabIndex : undefined}
      onPress={() => void onPress?.()}
      {...(onPress && pressByEar(() => !takesNone && onPress()))}
      style={({ pressed }) => [
        hasRoom && fingerRoom,
        style,
        isOff && !isBusy && styles.off,
        pressed && looks[look],
      ]}
    />
  );
}

const looks = StyleSheet.create({
  fades: { opacity: 0.6 },
  darkens: { backgroundColor: colors.track },
  stays: {},
});

const styles = StyleSheet.create({ off: { opacity: 0.5 } });
