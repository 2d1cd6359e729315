import { useState } from 'react';
import { allReasonsOf, validationOf } from '@/api/errors';
import { isEmailQuestion, sendAsking } from '@/api/questions';
import { SavedAfterAll } from '@/api/sendNew';
import { useQuestion } from '@/components/float/useQuestion';
import { useAttempts } from '@/components/form/useAttempts';
import { useSaving } from '@/components/form/useSaving';
import { useIsInView } from '@/components/hooks/useInView';
import { goBack } from '@/components/navigate';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';
import { useAppSelector } from '@/state/hooks';
import type { Hiring } from './employeeInput';
import { hireEmployee } from './hireEmployee';
import type { Faults } from './validation';

interface HiringRules {
  hired: Omit<Hiring, 'company_id'>;
  /** This employee has gone out before, whatever became of it. */
  wasSent: boolean;
  onSend: () => void;
  /** Another employee has the same address, and that is all right. */
  onAgreed: () => void;
  /** The service refuses the e-mail address or the phone number. */
  onContactRefused: () => void;
  /** It refuses something else, which may have gone since it was offered. */
  onRefused: () => void;
  /** It is on its way, or no longer. */
  onSending: (isSending: boolean) => void;
  /** Empties the form. */
  reset: () => void;
}

const isContact = (field: string) => field === 'email' || field === 'phone';

/** By the last part of its name, such as "email" of "input.user_input.email". */
const refusedFields = (error: unknown) =>
  Object.entries(validationOf(error)).map(
    ([name, message]) => [name.slice(name.lastIndexOf('.') + 1), message] as const,
  );

const isContactRefused = (error: unknown) => refusedFields(error).some(([field]) => isContact(field));

/** Sends a new employee, and holds what the service has against them. */
export function useHiring({ hired, wasSent, ...rules }: HiringRules) {
  const { form } = hired;
  const company_id = useAppSelector(({ auth }) => auth.userProfile.company?.id ?? null);
  const [told, setTold] = useState<Faults>({});
  const [refused, setRefused] = useState<ReturnType<typeof refusedFields>>([]);
  const { ask, dialog } = useQuestion({ title: textKey('Validation Error') });
  const isInView = useIsInView();
  const attempts = useAttempts('employee');

  const usedAddress = {
    isAsked: (error: unknown) => isEmailQuestion(error) && !isContactRefused(error),
    async ask() {
      const isAgreed = await ask(textKey('Email already exists. Do you want to force save?'), [form.name]);
      if (isAgreed) rules.onAgreed();
      return isAgreed;
    },
    agreed: { force_email: true },
  };

  async function send() {
    setTold({});
    setRefused([]);
    rules.onSending(true);
    try {
      const made = await sendAsking(
        ({ force_email = form.force_email }: { force_email?: boolean }) =>
          hireEmployee(attempts, { ...hired, company_id, form: { ...form, force_email } }, rules.onSend),
        [usedAddress],
      );
      return made !== undefined;
    } catch (error) {
      if (error instanceof SavedAfterAll) {
        // It was the one before, who was given up.
        if (!wasSent) throw error;
        const text = localizeFns(
          textKey('The employee was saved as first entered, without the later changes'),
        );
        showAlert(localizeFns('warning'), [form.name, text].filter(Boolean).join('\n'));
        return true;
      }
      const fields = refusedFields(error);
      if (fields.length === 0) throw error;
      if (!isInView()) throw new Error(allReasonsOf(error));
      setTold(Object.fromEntries(fields));
      if (fields.some(([field]) => !isContact(field))) {
        setRefused(fields);
        rules.onRefused();
      }
      if (!isContactRefused(error)) throw error;
      rules.onContactRefused();
      if (!form.email.trim() && !form.phone.number.trim()) {
        showAlert(
          localizeFns('Validation Error'),
          localizeFns('Please provide either an email or phone number'),
        );
      }
      return false;
    } finally {
      rules.onSending(false);
    }
  }

  return {
    ...useSaving(send, {
      attempts,
      // Whoever has left the form may think of somebody else by now.
      about: () => (isInView() ? undefined : form.name),
      reset: rules.reset,
      onSaved() {
        rules.reset();
        goBack();
      },
    }),
    /** What the service said about fields that haven't changed since. */
    told,
    forget(changes: object) {
      const changed = 'has_credentials' in changes ? ['email', 'phone'] : Object.keys(changes);
      if (!changed.some((field) => field in told)) return;
      setTold((present) =>
        Object.fromEntries(Object.entries(present).filter(([field]) => !changed.includes(field))),
      );
    },
    /** All that it refused in the last save, where that was more than the e-mail address or the phone number. */
    refused,
    question: dialog,
  };
}
