import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Glyph } from '../../../components/Glyph';
import { Overlay } from '../../../components/Overlay';
import { colors, sharedStyles } from '../../../components/styles';

interface VisitOverlayProps {
  /** Translation key. */
  title?: string;
  /** What screen readers call a dialog without a title; a translation key. */
  caption?: string;
  onClose: () => void;
  children: ReactNode;
}

/** A dialog that only its close control closes: a press beside it would lose what was written. */
export function VisitOverlay({ title, caption = '', onClose, children }: VisitOverlayProps) {
  const { t } = useTranslation();

  return (
    <Overlay label={t(title ?? caption)} onBackdropPress={Keyboard.dismiss} style={styles.panel}>
      <View style={styles.header}>
        <Text role={title ? 'heading' : undefined} style={[sharedStyles.labelLg, styles.title]}>
          {title && t(title)}
        </Text>
        <Pressable
          role="button"
          aria-label={t('close')}
          onPress={onClose}
          hitSlop={10}
          style={({ pressed }) => [styles.close, pressed && styles.pressed]}
        >
          <Glyph name="close" size={16} />
        </Pressable>
      </View>
      <ScrollView
        style={styles.scroller}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  panel: { padding: 0 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 20,
    paddingTop: 14,
    paddingBottom: 4,
  },
  title: { flex: 1 },
  close: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colors.track,
  },
  pressed: { opacity: 0.6 },
  scroller: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 16, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 20 },
});
