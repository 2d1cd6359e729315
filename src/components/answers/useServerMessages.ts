import { useState } from 'react';
import { isLost, reasonOf, serverReasonOf, validationOf } from '../../api/errors';
import { useIsDrawn } from '../hooks';

/** By field of the form: what the service calls it. */
type FieldNames<Field extends string> = Record<Field, readonly string[]>;

interface Messages<Field extends string> {
  /** What is wrong with each field. */
  fields: Partial<Record<Field, string>>;
  /** What is wrong with none of them in particular. */
  general: string;
}

export function sortMessages<Field extends string>(
  validation: Record<string, string>,
  names: FieldNames<Field>,
): Messages<Field> {
  const left = { ...validation };
  const fields: Messages<Field>['fields'] = {};
  for (const field in names) {
    const told = names[field].flatMap((name) => [`input.${name}`, name]).filter((name) => name in left);
    if (told[0]) fields[field] = left[told[0]];
    for (const name of told) delete left[name];
  }
  return { fields, general: Object.values(left).join(' ') };
}

/** What the service has against a form that was sent, to be read beside its fields. */
export function useServerMessages<Field extends string>(names: FieldNames<Field>) {
  const [messages, setMessages] = useState<Messages<Field>>({ fields: {}, general: '' });
  const isDrawn = useIsDrawn();

  return {
    ...messages,
    clear: () => setMessages({ fields: {}, general: '' }),

    /** Answers `false` where the service refuses. A lost answer is thrown on, and so is a refusal once the form is gone. */
    async reading(send: () => Promise<unknown>, onReason?: (reason: string) => void) {
      try {
        return await send();
      } catch (error) {
        if (isLost(error) || !isDrawn()) throw error;
        const validation = validationOf(error);
        const isAboutFields = Object.keys(validation).length > 0;
        setMessages(
          isAboutFields ? sortMessages(validation, names) : { fields: {}, general: reasonOf(error) },
        );
        const reason = serverReasonOf(error);
        if (reason) onReason?.(reason);
        return false;
      }
    },
  };
}
