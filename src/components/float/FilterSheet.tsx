import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { Glyph } from '../looks/Glyph';
import { colors, holding, namedControl, roundControl } from '../looks/styles';
import { typeface } from '../looks/typography';
import { AcceptButton, CancelButton } from '../press/Buttons';
import { Press } from '../press/Press';
import { Dialog } from './Dialog';

interface FilterSheetProps<Values> {
  /** What the list is filtered by now. */
  values: Values;
  /** What "reset" puts into the fields. */
  initial: Values;
  /** What the screen opens with, unless that is the same: the button shows that something else holds. */
  opening?: Partial<Values>;
  onApply: (values: Values) => void;
  /** Hears of every choice at once, for lists that use it at their next fetch even if nothing is applied. */
  onChange?: (values: Values) => void;
  onOpen?: () => void;
  /** "reset" applies the initial values and closes the sheet. */
  resetsAtOnce?: boolean;
  /** The button says what it is, for headings inside a screen. */
  isNamed?: boolean;
  /** Draws the fields from the values that are being chosen. */
  children: (values: Values, change: (changes: Partial<Values>) => void) => ReactNode;
}

/** A field that narrows nothing down says so in many ways: it may be missing, empty or off. */
const isChosen = (choice: unknown) => (Array.isArray(choice) ? choice.length > 0 : Boolean(choice));

/** What a filter lets through, as text. */
const chosenIn = (values: object) =>
  JSON.stringify(
    Object.entries(values)
      .filter(([, choice]) => isChosen(choice))
      .map(([field, choice]) => [field, Array.isArray(choice) ? [...choice].sort() : choice])
      .sort(),
  );

/**
 * The round filter button of a list and its sheet. What is chosen there counts once it is applied, by the button or by a press
 * beside the sheet. The close mark applies nothing; what was chosen is still there at the next opening, unless the list itself
 * has got another filter by then.
 */
export function FilterSheet<Values extends object>({
  values,
  initial,
  opening = initial,
  onApply,
  onChange,
  onOpen,
  resetsAtOnce = false,
  isNamed = false,
  children,
}: FilterSheetProps<Values>) {
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  const isOn = chosenIn(values) !== chosenIn(opening);
  const filter = JSON.stringify(values);
  const untouched = { filter, draft: values };
  const [held, setHeld] = useState(untouched);
  const { draft } = held.filter === filter ? held : untouched;
  // Even if the list comes back to this filter later on, nothing chosen before counts any more.
  if (held.filter !== filter) setHeld(untouched);

  function choose(changes: Partial<Values>) {
    const chosen = { ...draft, ...changes };
    setHeld({ filter, draft: chosen });
    onChange?.(chosen);
  }

  function open() {
    setOpen(true);
    onOpen?.();
  }

  function apply(chosen: Values) {
    setOpen(false);
    setHeld(untouched);
    onApply(chosen);
  }

  return (
    <>
      <Press
        aria-haspopup="dialog"
        isOn={isOn}
        label="filter"
        onPress={open}
        style={[isNamed ? namedControl : roundControl, isOn && holding.ground]}
      >
        <Glyph name="sliders" color={isOn ? holding.sign : undefined} />
        {isNamed && <Text style={[styles.name, isOn && { color: holding.sign }]}>{t('filter')}</Text>}
      </Press>
      {isOpen && (
        <Dialog
          title="filter"
          position="bottom"
          onClose={() => setOpen(false)}
          onBackdropPress={() => apply(draft)}
          buttons={
            <>
              <CancelButton title="reset" onPress={() => (resetsAtOnce ? apply(initial) : choose(initial))} />
              <AcceptButton title="apply" onPress={() => apply(draft)} />
            </>
          }
        >
          {children(draft, choose)}
        </Dialog>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  name: { ...typeface('regular', 14, colors.text), textTransform: 'capitalize' },
});
