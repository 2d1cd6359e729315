import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';

/** Whom and what a question is about, in the user's language. */
export type Subject = readonly (string | null | undefined)[];

export const subjectText = (subject: Subject) => subject.filter(Boolean).join(' · ');

/** Asks in an alert above everything, wherever the user looks by now. The title and the text are translation keys. */
export const askAbove = (title: string, text: string, subject: Subject) =>
  new Promise<boolean>((answer) => {
    const whole = [subjectText(subject), localizeFns(text)].filter(Boolean).join('\n\n');
    showAlert(localizeFns(title), whole, [
      { text: localizeFns('cancel'), style: 'cancel', onPress: () => answer(false) },
      { text: localizeFns('confirm'), onPress: () => answer(true) },
    ]);
  });
