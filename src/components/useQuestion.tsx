import { useState } from 'react';
import { SwalModal } from './ConfirmDialog';

interface Question {
  text: string;
  answer: (isYes: boolean) => void;
}

/** Asks the user in the middle of an action: `ask` waits for the answer, `dialog` is drawn by the screen. */
export function useQuestion() {
  const [question, setQuestion] = useState<Question>();

  const ask = (text: string) =>
    new Promise<boolean>((answer) => {
      setQuestion({ text, answer });
    });

  function dismiss() {
    // After a yes nobody listens any more.
    question?.answer(false);
    setQuestion(undefined);
  }

  const dialog = question && (
    <SwalModal isModalVisible msg={question.text} submit={question.answer} dismiss={dismiss} />
  );
  return { ask, dialog };
}
