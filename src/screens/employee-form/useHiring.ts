import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { reasonOf } from '@/api/errors';
import { isEmailQuestion, sendAsking } from '@/api/questions';
import { SavedAfterAll } from '@/api/sendNew';
import { useQuestion } from '@/components/float/useQuestion';
import type { KnownAttempts } from '@/components/form/entries';
import { useEntry } from '@/components/form/useEntry';
import { useIsInView } from '@/components/hooks/useInView';
import { goBack } from '@/components/navigate';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';
import { showToast } from '@/platform/toast';
import { useAppSelector } from '@/state/hooks';
import { employeeEntries, type NewEmployee, newEmployee } from './employeeEntries';
import type { Hiring } from './employeeInput';
import { hireEmployee } from './hireEmployee';
import { isContact, refusalsIn } from './refusals';

interface HiringRules {
  /** What is sent of what was entered. */
  hired: () => Omit<Hiring, 'company_id'>;
  /** Fetches the lists again: what the service refuses may have gone since it was offered. */
  refresh: () => unknown;
}

/** A new employee from their name to the way back, with all that the service has against them. */
export function useHiring({ hired, refresh }: HiringRules) {
  const { t } = useTranslation();
  const company_id = useAppSelector(({ auth }) => auth.userProfile.company?.id ?? null);
  const { ask, dialog } = useQuestion({ title: textKey('Validation Error') });
  const isInView = useIsInView();
  /** An alert has said already what was saved. */
  const isToldOtherwise = useRef(false);
  const entry = useEntry(employeeEntries, {
    initial: () => newEmployee,
    send,
    about: ({ name }) => [textKey('new employee'), name],
    title: 'something went wrong',
    tellsItself: true,
    opensAnywhere: true,
    onSaved() {
      goBack();
      if (!isToldOtherwise.current) showToast(t('Saved successfully'));
    },
  });

  async function askToShareAddress(email: string) {
    const isAgreed = await ask(textKey('Email already exists. Do you want to force save?'), [email]);
    if (isAgreed) entry.change({ force_email: true });
    return isAgreed;
  }

  async function hire(attempts: KnownAttempts) {
    const { form, ...offered } = hired();
    const made = await sendAsking(
      ({ force_email = form.force_email }: { force_email?: boolean }) => {
        const hiring = { ...offered, company_id, form: { ...form, force_email } };
        return hireEmployee(attempts, hiring, () => entry.change({ wasSent: true }));
      },
      [
        {
          isAsked: (error) => isEmailQuestion(error) && !refusalsIn(error).some(isContact),
          ask: () => askToShareAddress(form.email),
          agreed: { force_email: true },
        },
      ],
    );
    return made !== undefined;
  }

  async function send(
    { wasSent, name, email, phone }: NewEmployee,
    attempts: KnownAttempts,
  ): Promise<boolean> {
    entry.change({ refused: [] });
    isToldOtherwise.current = false;
    try {
      return await hire(attempts);
    } catch (error) {
      // Otherwise the same was on its way from another form.
      if (error instanceof SavedAfterAll && wasSent) {
        const text = textKey('The employee was saved as first entered, without the later changes');
        showAlert(localizeFns('warning'), [name, localizeFns(text)].filter(Boolean).join('\n'));
        isToldOtherwise.current = true;
        return true;
      }
      const refused = refusalsIn(error);
      if (refused.length === 0) throw error;
      const isContactWrong = refused.some(isContact);
      entry.change({ refused, ...(isContactWrong && { step: 'general_info' }) });
      if (!refused.every(isContact)) refresh();
      // Whoever has left the form reads all of it in an alert.
      if (!isInView()) throw error;
      // What it says of single fields stands on the form.
      if (!isContactWrong) throw new Error(reasonOf(error));
      if (!email.trim() && !phone.number.trim()) {
        showAlert(
          localizeFns('Validation Error'),
          localizeFns('Please provide either an email or phone number'),
        );
      }
      return false;
    }
  }

  return { entry, question: dialog };
}
