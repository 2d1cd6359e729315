import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { allReasonsOf, isLost } from '@/api/errors';
import { accountCheck } from '@/api/sameAccount';
import { ChangedMeanwhile } from '@/api/sendChange';
import { SavedAfterAll } from '@/api/sendNew';
import { MustAgree } from '@/api/sendOnce';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';
import type { KioskVisitor } from '@/platform/types';
import { tellLateChange, useLateChange } from '../answers/lateChanges';
import { type FieldNames, messagesOf } from '../answers/serverMessages';
import { useChange } from '../answers/useChange';
import { useIsDrawn } from '../hooks/general';
import { useInView, useIsInView } from '../hooks/useInView';
import { goBack, hasListBelow } from '../navigate';
import { attemptsOn, type Entries, type KnownAttempts, useDrawnEntry } from './entries';
import { nothingTold, type State, type Subject, valuesOf, writersOf } from './entry';
import { useShowFault } from './marks';
import { useLeaving } from './useLeaving';

/** By field: a translation key, or a text of the service. */
type Faults<Field extends string> = Partial<Record<Field, string>>;

interface EntryRules<Values, Field extends string, Sent, Sending> extends Subject {
  /** What the form begins with. */
  initial: () => Values;
  /**
   * What the service calls each field that shows what is wrong with it; from the values where these decide which are drawn, or
   * where it names single rows. What it has against anything else is told of the whole form.
   */
  names?: FieldNames<Field> | ((values: Values) => FieldNames<Field>);
  /** What is missing, or can't be read. */
  check?: (values: Values) => Faults<Field>;
  /** The alert over a form in which something is missing, where it has one: translation keys. */
  missing?: { title: string; text: string };
  /** The thing that lost attempts are remembered by, where the kind alone doesn't say it. */
  attemptsOn?: readonly unknown[];
  /**
   * Throws what the service has against it. Answers `false` where the user gave up. Where something else is to follow, `tellSaved` says
   * that it is saved by now.
   */
  send: (values: Values, attempts: KnownAttempts, tellSaved: () => void) => Sending;
  /** What `sendChange` knows of the record: after a refusal because of others the form shows what holds, under what was touched. */
  known?: { readonly shown: Partial<Values> };
  /**
   * The title of the alert for what belongs to no field: a translation key. Without one only a lost answer is told in an alert, and
   * what the service refuses stands in the form.
   */
  title?: string;
  /** What it is about, for whoever has left it by then or is about to: its title, a translation key, and what tells it from others. */
  about?: (values: Values) => readonly [title: string, detail?: string | null];
  /** What comes of it tells itself: screen readers don't say that it is saved. */
  tellsItself?: boolean;
  /** Who stands before a kiosk. */
  whose?: KioskVisitor;
  /**
   * What the list behind the form must know to show what was saved, or may have been although the answer was lost. `answer` is that of
   * `send`, where there is one.
   */
  sent?: (values: Values, answer?: Awaited<Sending>) => Sent;
  /** The form can be opened from anywhere: the next one tells what was saved behind its back. */
  opensAnywhere?: boolean;
  /** The way back, to where what was saved can be seen, unless that is where one comes from. */
  onSaved?: () => unknown;
  /** The same where the record has gone or, without `known`, was changed by somebody else. */
  onOutdated?: () => unknown;
  /** Closes the form; without it one goes a screen back. */
  onClose?: () => unknown;
}

const isEmpty = (value: unknown) => !value || (Array.isArray(value) && value.length === 0);

/** What is wrong with each field. What the service said about a value goes once the value is another one. */
function errorsIn<Values extends object, Field extends string>(
  state: State<Values>,
  names: FieldNames<Field>,
  faults: Faults<Field>,
) {
  const { told } = state;
  const errors = { ...faults };
  const values = valuesOf(state);
  for (const field in names) {
    const isAsTold = Object.is(Reflect.get(values, field), Reflect.get(told.values ?? values, field));
    if (isAsTold) errors[field] ??= told.fields[field];
  }
  return errors;
}

/**
 * Draws an entry, from its first value to the way back. It marks what is missing from the first try to save on, tells what the service
 * has against it at the fields concerned, and sends once. What keeps it from being saved comes into view. Whoever looks elsewhere finds
 * a new entry as they left it; whoever leaves it while it is sent finds the next one empty, and it comes back where it wasn't saved.
 */
export function useEntry<
  Values extends object,
  Field extends string,
  Sent = void,
  Sending extends Promise<unknown> = Promise<unknown>,
>(entries: Entries<Values, Sent>, rules: EntryRules<Values, Field, Sent, Sending>) {
  const screen = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const { title, onClose = goBack, onSaved = onClose } = rules;
  const { entry, state, values, change, begin, takeBack } = useDrawnEntry(entries, rules, rules.initial);
  const { isTried, told } = state;
  const isInView = useIsInView();
  const isDrawn = useIsDrawn();
  const showFault = useShowFault();
  /** The way out of a form that is over, for whoever returns to it. */
  const wayOut = useRef<() => unknown>(undefined);
  // Whoever gives up after a lost answer must find in the list below what was recorded all the same.
  const isInDoubt = useRef(false);

  useEffect(
    () => () => {
      if (isInDoubt.current) tellLateChange();
    },
    [],
  );

  const nameLeft = () => {
    if ((isInView() && entries.isOpen(entry)) || !rules.about) return undefined;
    const [what, detail] = rules.about(values);
    return [localizeFns(what), detail].filter(Boolean).join('\n');
  };

  const names = (typeof rules.names === 'function' ? rules.names(values) : rules.names) ?? {};
  const faultsOf = (entered: Values): Faults<Field> => rules.check?.(entered) ?? {};

  function keepReasons(error: unknown, entered: Values) {
    const { fields, general } = messagesOf(error, names);
    entry.change({ told: { values: entered, fields, general, isUnseen: !isInView() } });
    return general;
  }

  function checkFiles() {
    const { lacksFiles, mayLackFiles } = entry.current();
    if (!lacksFiles || mayLackFiles) return;
    const question = textKey('Your files are no longer attached. Save without them?');
    throw new MustAgree(question, () => entry.change({ mayLackFiles: true }));
  }

  async function send() {
    // The lists in view belong to whoever uses the application by then.
    const checkAccount = accountCheck();
    // A button may have changed them as it was pressed.
    const entered = valuesOf(entry.current());
    // What was sent once never becomes another thing by itself, such as a wish for the next day.
    if (!entry.edits && !rules.known) change(entered);
    entry.change({ told: nothingTold, isSending: true, isSaved: false });
    const before = rules.known?.shown;
    const attempts = attemptsOn(entries.kind, ...(rules.attemptsOn ?? []));
    attempts.form = entry.id;
    attempts.check = checkFiles;
    try {
      const answer = await rules.send(entered, attempts, () => entry.change({ isSaved: true }));
      checkAccount();
      isInDoubt.current = false;
      if (answer === false) return false;
      entries.remove(entry);
      if (rules.sent) entries.tellSent(rules.sent(entered, answer));
      return answer;
    } catch (error) {
      checkAccount();
      if (error instanceof MustAgree) throw error;
      if (isLost(error)) {
        isInDoubt.current = true;
        if (rules.sent) entries.tellSent(rules.sent(entered));
        if (!isInView()) keepReasons(error, entered);
        throw error;
      }
      entry.change({ isSaved: error instanceof SavedAfterAll });
      const present = rules.known?.shown;
      if (present !== before) entry.change({ base: { ...entry.current().base, ...present } });
      // What nobody sees must not cover what others have written there.
      if (error instanceof ChangedMeanwhile) entry.change({ hidden: {} });
      if (error instanceof ChangedMeanwhile && rules.onOutdated && (error.isGone || !rules.known)) {
        entries.remove(entry);
        leaveOutdated(rules.onOutdated);
        throw error;
      }
      const general = keepReasons(error, entered);
      // Whoever has left the form reads it in an alert.
      if (!isInView()) throw new Error(allReasonsOf(error));
      if (general && title) showAlert(localizeFns(title), localizeFns(general), [], rules.whose);
      return false;
    } finally {
      entry.change({ isSending: false });
      if (!isDrawn()) entries.comeBack(entry);
    }
  }

  function leaveOutdated(onOutdated: () => unknown) {
    if (isInView()) return onOutdated();
    wayOut.current = () => {
      onOutdated();
      // The list may have kept its rows.
      tellLateChange();
    };
  }

  const saving = useChange(send, {
    title,
    whose: rules.whose,
    tellsItself: rules.tellsItself,
    about: nameLeft,
    whenUnseen() {
      // The next in line has saved nothing.
      if (entry.isKept === false) return;
      entries.change({ savedUnseen: nameLeft() ?? '' });
      wayOut.current = () => {
        if (!entry.edits && !(screen && hasListBelow(screen))) return tellSaved();
        entries.change({ savedUnseen: undefined });
        onSaved();
      };
    },
  });

  function tellSaved() {
    const { savedUnseen } = entries.current();
    if (savedUnseen === undefined) return;
    entries.change({ savedUnseen: undefined });
    showAlert(localizeFns(textKey('Your last entry was saved')), savedUnseen);
  }

  function arrive() {
    const leave = wayOut.current ?? (rules.opensAnywhere ? tellSaved : undefined);
    wayOut.current = undefined;
    if (entry.current().isAside) entry.change({ isAside: false });
    if (!entries.isOpen(entry)) begin();
    else if (!takeBack() && !entry.edits && !entry.current().isSending) {
      entry.change({ base: rules.initial() });
    }
    leave?.();
  }

  /** Behind another tab a form stays as it is, even where its stack begins anew. */
  function putAside() {
    if (screen?.getState().routes.some(({ key }) => key === route?.key)) entry.change({ isAside: true });
  }
  useInView(arrive, putAside);
  // The one before may be saved, or come back, while this one is filled in.
  useLateChange(arrive);

  const isSaving = saving.running || state.isSending;
  const { isHeld, mayGoOn, leave, cancel } = useLeaving(entries, entry, {
    about: () => rules.about?.(values)[1],
    close: onClose,
  });

  const errors = errorsIn(state, names, isTried ? faultsOf(values) : {});

  return {
    values,
    /** What the form began with, whatever was changed since. */
    base: state.base,
    ...writersOf(entry),
    errors,
    /** What is wrong with its files, for the place that takes them. */
    filesError: state.lacksFiles ? textKey('Your files are no longer attached') : undefined,
    /** What keeps the whole of it from being saved, where no alert has told it over the form. Its frame draws it. */
    refusal: title && !told.isUnseen ? '' : told.general,
    isSaving,
    /** It holds what would be lost: whoever leaves it is asked first. */
    isHeld,
    /** For a button that empties the form: asks whether what was entered may be lost. */
    mayGoOn,

    async save() {
      entry.change({ isTried: true });
      // A button may have changed them as it was pressed.
      const entered = valuesOf(entry.current());
      const faults = faultsOf(entered);
      const faulty = Object.keys(faults).filter((field) => Reflect.get(faults, field));
      if (faulty.length > 0) {
        const { missing } = rules;
        // What can't be read isn't missing: its field says what is wrong.
        const isMissing = faulty.some((field) => isEmpty(Reflect.get(entered, field)));
        if (missing && isMissing) showAlert(localizeFns(missing.title), localizeFns(missing.text));
        showFault();
        return;
      }
      const save = () => saving.run();
      const isMade = await (entry.edits ? entries.keepBusy(entry.edits, save) : save());
      if (isMade) onSaved();
    },

    leave,
    cancel,
  };
}
