import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useIsInView } from '../hooks/useInView';
import { colors } from '../looks/styles';
import { typeface } from '../looks/typography';
import { UserText } from '../looks/UserText';
import { askAbove, type Subject, subjectText } from './askAbove';
import { SwalModal } from './ConfirmDialog';

interface Question {
  text: string;
  about: string;
  answer: (isYes: boolean) => void;
}

/**
 * Asks the user in the middle of an action: `ask` waits for the answer, `dialog` is drawn by the screen. Whoever has left the
 * screen by then, or still reads another question, is asked in an alert. Both say what it is about. At a kiosk that would be the
 * next in line: there the question is thrown, to be told like a refusal. The title is a translation key.
 */
export function useQuestion({
  isAtKiosk = false,
  title = 'Are you sure?',
}: {
  isAtKiosk?: boolean;
  title?: string;
} = {}) {
  const { t } = useTranslation();
  const [question, setQuestion] = useState<Question>();
  /** What is asked and about what, as long as nobody has answered. */
  const asked = useRef<string>(undefined);
  const isInView = useIsInView();

  /** The text is a translation key, or one of the service. */
  async function ask(text: string, subject: Subject) {
    const about = subjectText(subject);
    const asking = `${text} ${about}`;
    // A double press asks once: the second may come before the question is drawn.
    if (asked.current === asking) return false;
    if (isInView() && asked.current === undefined) {
      asked.current = asking;
      return new Promise<boolean>((answer) => setQuestion({ text, about, answer }));
    }
    if (isAtKiosk) throw new Error(t(text));
    return askAbove(title, text, subject);
  }

  function dismiss() {
    // After a yes nobody listens any more.
    question?.answer(false);
    asked.current = undefined;
    setQuestion(undefined);
  }

  const dialog = question && (
    <SwalModal isModalVisible title={title} msg={question.text} submit={question.answer} dismiss={dismiss}>
      {question.about !== '' && <UserText style={styles.about}>{question.about}</UserText>}
    </SwalModal>
  );
  return { ask, dialog };
}

const styles = StyleSheet.create({ about: { ...typeface('medium', 14, colors.dark), textAlign: 'center' } });
