import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, ScrollView, StyleSheet, Text, View } from 'react-native';
import { GlyphButton } from '../../../components/GlyphButton';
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
        <GlyphButton name="close" size={16} label={t('close')} onPress={onClose} style={styles.close} />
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
  close: { margin: 0, padding: 8, borderRadius: 16, backgroundColor: colors.track },
  scroller: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 16, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 20 },
});
