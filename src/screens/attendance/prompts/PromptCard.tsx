import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '../../../components/Buttons';
import { Glyph } from '../../../components/Glyph';
import type { IconProps } from '../../../components/icons/Icon';
import { Overlay } from '../../../components/Overlay';
import { colors } from '../../../components/styles';

interface PromptCardProps {
  /** What screen readers call it, translated. */
  label: string;
  Icon?: (props: IconProps) => ReactNode;
  children: ReactNode;
  /** Translation keys. */
  no: string;
  yes: string;
  onNo: () => void;
  onYes: () => void;
  /** Shows a close mark: for prompts in which "no" is an answer too. */
  onClose?: () => void;
}

/** A question with two answers. It closes only through them: a press beside it does nothing. */
export function PromptCard({ label, Icon, children, no, yes, onNo, onYes, onClose }: PromptCardProps) {
  return (
    <Overlay label={label} style={styles.card}>
      {onClose && <CloseMark onPress={onClose} />}
      {Icon && (
        <View style={styles.icon}>
          <Icon />
        </View>
      )}
      {children}
      <View style={styles.buttons}>
        <Answer title={no} color={colors.danger} onPress={onNo} />
        <Answer title={yes} color={colors.success} onPress={onYes} />
      </View>
    </Overlay>
  );
}

function Answer(props: { title: string; color: string; onPress: () => void }) {
  return <Button {...props} backgroundColor="#fff" style={[styles.answer, { borderColor: props.color }]} />;
}

function CloseMark({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <Pressable
      role="button"
      aria-label={t('close')}
      onPress={onPress}
      hitSlop={8}
      style={({ pressed }) => [styles.close, pressed && styles.pressed]}
    >
      <Glyph name="close" size={16} color={colors.danger} strokeWidth={2.4} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
  icon: { alignSelf: 'center', marginTop: 4 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 4 },
  answer: { flex: 1, borderWidth: 1 },
  close: {
    position: 'absolute',
    top: 12,
    end: 12,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.danger,
  },
  pressed: { opacity: 0.6 },
});
