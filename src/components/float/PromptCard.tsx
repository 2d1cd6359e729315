import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ScrollView } from '../frame/scrolling';
import type { IconProps } from '../icons/Icon';
import { colors, sharedStyles } from '../looks/styles';
import { typeface } from '../looks/typography';
import { UserText } from '../looks/UserText';
import { Button } from '../press/Buttons';
import { GlyphButton } from '../press/GlyphButton';
import { Overlay } from './Overlay';

interface PromptCardProps {
  /** What screen readers call it, a translation key or a finished text: the question itself unless given. */
  label?: string;
  Icon?: (props: IconProps) => ReactNode;
  /** Whom it is about, where that is not the user, or which day. */
  whose?: string | null;
  /** Translated. */
  question?: string;
  /** Fields for the answer. */
  children?: ReactNode;
  /** Translation keys. */
  no: string;
  yes: string;
  onNo: () => void;
  onYes: () => unknown;
  /** "Yes" is being carried out: it shows a busy mark and ignores presses. */
  loading?: boolean;
  /** Shows a close mark: for prompts in which "no" is an answer too. */
  onClose?: () => void;
}

/**
 * A question with two answers. It closes only through its controls: a press beside it does nothing, and the Escape key
 * presses the close mark, or "no" where there is none.
 */
export function PromptCard({
  whose,
  question,
  label = question,
  Icon,
  children,
  no,
  yes,
  onNo,
  onYes,
  loading,
  onClose,
}: PromptCardProps) {
  return (
    <Overlay mustBeRead label={label} onEscape={onClose ?? onNo} style={styles.card}>
      {onClose && (
        <GlyphButton
          name="close"
          size={16}
          color={colors.danger}
          strokeWidth={2.4}
          label="close"
          onPress={onClose}
          style={styles.close}
        />
      )}
      {Icon && (
        <View style={styles.icon}>
          <Icon />
        </View>
      )}
      {whose && <UserText style={[sharedStyles.headerSemiBold, styles.whose]}>{whose}</UserText>}
      <ScrollView style={styles.scroller} contentContainerStyle={styles.content}>
        {question !== undefined && <Text style={styles.question}>{question}</Text>}
        {children}
      </ScrollView>
      <View style={styles.buttons}>
        <Answer title={no} color={colors.danger} onPress={onNo} />
        <Answer title={yes} color={colors.success} onPress={onYes} loading={loading} />
      </View>
    </Overlay>
  );
}

interface AnswerProps {
  title: string;
  color: string;
  onPress: () => unknown;
  loading?: boolean;
}

const Answer = (props: AnswerProps) => (
  <Button {...props} backgroundColor="#fff" style={[styles.answer, { borderColor: props.color }]} />
);

const styles = StyleSheet.create({
  card: { gap: 16 },
  // The service's reason may be long: the buttons stay in reach.
  scroller: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 16 },
  icon: { alignSelf: 'center', marginTop: 4 },
  whose: { textAlign: 'center' },
  question: { ...typeface('medium', 15, colors.dark), textAlign: 'center' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 4 },
  answer: { flex: 1, minWidth: 80, borderWidth: 1 },
  close: {
    position: 'absolute',
    top: 12,
    end: 12,
    margin: 0,
    padding: 5,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.danger,
  },
});
