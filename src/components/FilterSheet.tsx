import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { AcceptButton, CancelButton } from './Buttons';
import { Dialog } from './Dialog';
import { Glyph } from './Glyph';
import { roundControl } from './styles';

interface FilterSheetProps<Values> {
  /** What the list is filtered by now. */
  values: Values;
  /** What "reset" puts into the fields. */
  initial: Values;
  onApply: (values: Values) => void;
  /** Draws the fields from the values that are being chosen. */
  children: (values: Values, change: (changes: Partial<Values>) => void) => ReactNode;
}

/**
 * The round filter button of a list and its sheet. What is chosen there counts once it is applied, by the button or by a press
 * beside the sheet. The close mark applies nothing; what was chosen is still there at the next opening.
 */
export function FilterSheet<Values extends object>({
  values,
  initial,
  onApply,
  children,
}: FilterSheetProps<Values>) {
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  const [held, setHeld] = useState({ values, draft: values });
  const draft = JSON.stringify(held.values) === JSON.stringify(values) ? held.draft : values;

  const choose = (changes: Partial<Values>) => setHeld({ values, draft: { ...draft, ...changes } });

  function apply() {
    setOpen(false);
    onApply(draft);
  }

  return (
    <>
      <Pressable
        role="button"
        aria-haspopup="dialog"
        aria-label={t('filter')}
        onPress={() => setOpen(true)}
        style={({ pressed }) => [roundControl, pressed && styles.pressed]}
      >
        <Glyph name="sliders" />
      </Pressable>
      {isOpen && (
        <Dialog
          title="filter"
          position="bottom"
          mustBeRead={false}
          onClose={() => setOpen(false)}
          onBackdropPress={apply}
          buttons={
            <>
              <CancelButton title="reset" onPress={() => choose(initial)} />
              <AcceptButton title="apply" onPress={apply} />
            </>
          }
        >
          {children(draft, choose)}
        </Dialog>
      )}
    </>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
