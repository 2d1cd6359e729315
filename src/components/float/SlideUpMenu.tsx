import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { textStart } from '@/platform/direction';
import { ScrollView } from '../frame/scrolling';
import { Glyph } from '../looks/Glyph';
import { colors, roundControl } from '../looks/styles';
import { typeface } from '../looks/typography';
import { Press } from '../press/Press';
import { Overlay } from './Overlay';

/** What the owner of a sheet can do with it. */
export interface SlideUpMenuHandle {
  open(): void;
  close(): void;
}

interface SlideUpProps {
  /**
   * What the trigger shows: the round filter button of the list screens unless this or `triggerTxt` is given. With `null` there
   * is none, and `menuRef` opens the sheet.
   */
  triggerChildren?: ReactNode;
  /** Translation key. */
  triggerTxt?: string;
  /** Translation key: what the trigger is called where it shows only a sign. */
  label?: string;
  triggerStyles?: StyleProp<ViewStyle>;
  /** Called beside opening the sheet. */
  triggerPress?: () => void;
  /** Translation key. */
  optionsTitle?: string;
  optionsTitleStyle?: StyleProp<TextStyle>;
  optionsStyles?: StyleProp<ViewStyle>;
  closeIcon?: ReactNode;
  children?: ReactNode;
  menuRef?: Ref<SlideUpMenuHandle>;
  /** Called before the sheet closes by its close control or by a press beside it. */
  cleanUp?: () => void;
  /** Replaces clean-up and closing on a press beside the sheet. */
  onBackdropPress?: () => void;
  onOpen?: () => void;
}

/** A sheet that slides up from the bottom when its trigger is pressed. */
export function SlideUpComponent({
  triggerChildren,
  triggerTxt = '',
  label = 'filter',
  triggerStyles,
  triggerPress,
  optionsTitle = '',
  optionsTitleStyle,
  optionsStyles,
  closeIcon = <Glyph name="close" color={colors.muted} />,
  children,
  menuRef,
  cleanUp,
  onBackdropPress,
  onOpen,
}: SlideUpProps) {
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);

  function open() {
    setOpen(true);
    onOpen?.();
  }

  function close() {
    cleanUp?.();
    setOpen(false);
  }

  // It scrolls with the content, which would be cut off above an empty band otherwise.
  const { paddingBottom = 20, ...sheet } = StyleSheet.flatten(optionsStyles) ?? {};

  useImperativeHandle(menuRef, () => ({ open, close: () => setOpen(false) }));

  return (
    <>
      {triggerChildren !== null && (
        <Press
          aria-haspopup="dialog"
          label={triggerTxt || label}
          onPress={() => {
            triggerPress?.();
            open();
          }}
          style={triggerStyles}
        >
          {triggerChildren ??
            (triggerTxt ? <Text style={styles.triggerText}>{t(triggerTxt)}</Text> : <FilterSign />)}
        </Press>
      )}
      {isOpen && (
        <Overlay
          position="bottom"
          label={optionsTitle || label}
          onBackdropPress={onBackdropPress ?? close}
          style={[sheet, styles.sheet]}
        >
          <View style={styles.header}>
            <Text role="heading" aria-level={2} style={[styles.title, optionsTitleStyle]}>
              {t(optionsTitle)}
            </Text>
            <Press label="close" onPress={close} hasRoom>
              {closeIcon}
            </Press>
          </View>
          <ScrollView style={styles.content} contentContainerStyle={{ paddingBottom }}>
            {children}
          </ScrollView>
        </Overlay>
      )}
    </>
  );
}

function FilterSign() {
  return (
    <View style={roundControl}>
      <Glyph name="sliders" />
    </View>
  );
}

const styles = StyleSheet.create({
  triggerText: { ...typeface('regular', 14, '#fff'), textTransform: 'capitalize' },
  sheet: { paddingBottom: 0 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    marginBottom: 12,
  },
  title: {
    flex: 1,
    ...typeface('semiBold', 20, colors.accentText),
    textAlign: textStart,
    textTransform: 'capitalize',
  },
  content: { flexGrow: 0, flexShrink: 1 },
});
