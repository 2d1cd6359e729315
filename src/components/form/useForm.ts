import { useEffect, useRef, useState } from 'react';
import { allReasonsOf, isLost } from '@/api/errors';
import { accountCheck } from '@/api/sameAccount';
import { ChangedMeanwhile } from '@/api/sendChange';
import { MayBeSaved } from '@/api/sendOnce';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';
import { tellLateChange } from '../answers/lateChanges';
import { messagesOf } from '../answers/useServerMessages';
import { useIsInView } from '../hooks/useInView';
import { useShowFault } from './marks';
import type { KnownAttempts } from './useAttempts';
import { useSaving } from './useSaving';

/** By field: a translation key, or a text of the service. */
type Faults<Field extends string> = Partial<Record<Field, string>>;

/** What the service had against the form, and what was entered then. */
interface Told<Values, Field extends string> {
  values?: Values;
  fields: Faults<Field>;
  general: string;
}

const nothingTold = { fields: {}, general: '' };

type FieldNames<Field extends string> = { [Name in Field]?: readonly string[] };

interface FormRules<Values, Field extends string> {
  /** What the service calls each field that can be wrong; from the values where it names single rows. */
  names: FieldNames<Field> | ((values: Values) => FieldNames<Field>);
  /** What is missing, or can't be read. */
  check: (values: Values) => Faults<Field>;
  /** The alert over a form in which something is missing, where it has one: translation keys. */
  missing?: { title: string; text: string };
  /** Throws what the service has against it. Answers `false` where the user gave up. */
  send: (values: Values) => Promise<unknown>;
  /** The title of the alert where no answer came. */
  lostTitle?: string;
  /** The title of the alert for what belongs to no field. Without one it stands in `refusal`, for the form to draw. */
  refusalTitle?: string;
  /**
   * What a failure is about, for whoever has left the form by then: its title, a translation key, and what tells this entry from
   * others.
   */
  about?: (values: Values) => readonly [title: string, detail?: string | null];
  /** Tells the list behind the form what it must show by now: what was saved, or may have been although the answer was lost. */
  onSent?: (values: Values) => void;
  /** Of a form that can be opened from anywhere. */
  attempts?: KnownAttempts;
  /** The way back, to where what was saved can be seen. */
  onSaved: () => unknown;
  /** The same for a form about a record of the list below, which somebody else has changed meanwhile. */
  onOutdated?: () => unknown;
}

const isEmpty = (value: unknown) => !value || (Array.isArray(value) && value.length === 0);

/**
 * A form from its first value to the way back. It marks what is missing from the first try to save on, tells what the service
 * has against it at the fields concerned, and sends once. What keeps it from being saved comes into view. An answer that comes
 * after the form was left changes nothing else.
 */
export function useForm<Values extends object, Field extends string>(
  initial: Values | (() => Values),
  rules: FormRules<Values, Field>,
) {
  const [values, setValues] = useState(initial);
  const [isTried, setTried] = useState(false);
  const [told, setTold] = useState<Told<Values, Field>>(nothingTold);
  const isInView = useIsInView();
  const showFault = useShowFault();

  // Whoever gives up after a lost answer must find in the list below what was recorded all the same.
  const isInDoubt = useRef(false);
  useEffect(
    () => () => {
      if (isInDoubt.current) tellLateChange();
    },
    [],
  );

  const send = async () => {
    setTold(nothingTold);
    // The lists in view belong to whoever uses the application by then.
    const checkAccount = accountCheck();
    try {
      const answer = await rules.send(values);
      checkAccount();
      isInDoubt.current = false;
      if (answer !== false) rules.onSent?.(values);
      return answer;
    } catch (error) {
      checkAccount();
      if (error instanceof MayBeSaved) throw error;
      if (isLost(error)) {
        isInDoubt.current = true;
        rules.onSent?.(values);
        throw error;
      }
      if (error instanceof ChangedMeanwhile && rules.onOutdated) throw error;
      const names = typeof rules.names === 'function' ? rules.names(values) : rules.names;
      const { fields, general } = messagesOf(error, names);
      setTold({ values, fields, general });
      // Whoever has left the form reads it in an alert.
      if (!isInView()) throw new Error(allReasonsOf(error));
      if (general && rules.refusalTitle) showAlert(localizeFns(rules.refusalTitle), localizeFns(general));
      return false;
    }
  };
  const nameLeft = () => {
    if (isInView() || !rules.about) return undefined;
    const [title, detail] = rules.about(values);
    return [localizeFns(title), detail].filter(Boolean).join('\n');
  };
  function reset() {
    setValues(initial);
    setTried(false);
    setTold(nothingTold);
  }
  const saving = useSaving(send, {
    title: rules.lostTitle,
    refusalTitle: rules.refusalTitle,
    about: nameLeft,
    reset,
    attempts: rules.attempts,
    onSaved: rules.onSaved,
    onOutdated: rules.onOutdated,
  });

  const valueAt = (field: string, of: Values = values): unknown => Reflect.get(of, field);
  const faults = rules.check(values);
  const faulty = Object.keys(faults).filter((field) => Reflect.get(faults, field));
  const errors: Faults<Field> = isTried ? { ...faults } : {};
  for (const field in told.fields) {
    // What the service said about a value goes once the value is another one.
    if (Object.is(valueAt(field), valueAt(field, told.values))) errors[field] ??= told.fields[field];
  }

  return {
    values,
    change: (changes: Partial<Values>) => setValues((present) => ({ ...present, ...changes })),
    /** For changes that follow from the present values. */
    update: setValues,
    errors,
    refusal: rules.refusalTitle ? '' : told.general,
    isSaving: saving.isSaving,

    async save() {
      setTried(true);
      if (faulty.length > 0) {
        const { missing } = rules;
        // What can't be read isn't missing: its field says what is wrong.
        const isMissing = faulty.some((field) => isEmpty(valueAt(field)));
        if (missing && isMissing) showAlert(localizeFns(missing.title), localizeFns(missing.text));
        showFault();
        return;
      }
      await saving.save();
    },

    reset,
  };
}
