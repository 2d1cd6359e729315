import { type ReactNode, type RefObject, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SlideUpComponent, type SlideUpMenuHandle } from '@/components/float/SlideUpMenu';
import { PickField } from '@/components/form/PickField';
import { Glyph } from '@/components/looks/Glyph';
import { colors, sharedStyles } from '@/components/looks/styles';
import { UserText } from '@/components/looks/UserText';
import { Button } from '@/components/press/Buttons';
import { textKey } from '@/foundation/i18n';
import { type ItemRecord, readItem } from './items';
import { SelectBoxList, type SelectBoxListProps } from './SelectBoxList';

interface SlideUpSelectMenueProps<Item extends ItemRecord> extends Omit<SelectBoxListProps<Item>, 'data'> {
  options?: readonly Item[];
  selectMenuRef?: RefObject<SlideUpMenuHandle | null>;
  /** Translation key. */
  placeHolder?: string;
  labelIcon?: ReactNode;
  /** The field's name in `validator`, which holds what is wrong with each field. */
  name?: string;
  validator?: Partial<Record<string, string>>;
  /** Translation key. */
  submitBtnLabel?: string;
  haveReset?: boolean;
  resetLabel?: string;
  handleResetSelection?: () => void;
  disabled?: boolean;
  trigerRootStyle?: StyleProp<ViewStyle>;
  /** Sums up a multiple choice in the field; a translated text. */
  showMultiVal?: string;
}

/** A select whose options slide up from the bottom. Every pick counts at once: its buttons only close or reset. */
export function SlideUpSelectMenue<Item extends ItemRecord>({
  options = [],
  selectMenuRef,
  placeHolder = 'select',
  labelIcon,
  name = '',
  validator,
  submitBtnLabel = textKey('Confirm'),
  haveReset = false,
  resetLabel = textKey('reset'),
  handleResetSelection,
  disabled = false,
  trigerRootStyle,
  showMultiVal,
  ...list
}: SlideUpSelectMenueProps<Item>) {
  const { t } = useTranslation();
  const ownRef = useRef<SlideUpMenuHandle>(null);
  const menu = selectMenuRef ?? ownRef;
  const { value, isMultiple } = list;
  const fault = validator?.[name];

  function chosenText() {
    if (isMultiple) return Array.isArray(value) && value.length > 0 && !disabled ? showMultiVal : undefined;
    if (value === undefined || value === null || value === '') return;
    const { labelOf, idOf } = readItem(list);
    const chosen = options.find((option) => idOf(option) === idOf(value));
    return chosen ? t(labelOf(chosen)) : '';
  }

  return (
    <View>
      <PickField
        text={chosenText()}
        prompt={showMultiVal === undefined || disabled ? t(placeHolder) : ''}
        label={placeHolder}
        start={labelIcon}
        end={<Glyph name="down" size={18} color={colors.muted} />}
        disabled={disabled}
        isWrong={Boolean(fault)}
        style={[styles.underlined, disabled ? styles.disabled : trigerRootStyle]}
        onPress={() => menu.current?.open()}
      />
      {fault && <UserText style={sharedStyles.validationText}>{fault}</UserText>}
      <SlideUpComponent menuRef={menu} triggerChildren={null} label={placeHolder}>
        <SelectBoxList data={options} {...list} />
        <View style={styles.bar} />
        <View style={styles.buttons}>
          <Button title={submitBtnLabel} onPress={() => menu.current?.close()} />
          {haveReset && <Button title={resetLabel} backgroundColor="#fff" onPress={handleResetSelection} />}
        </View>
      </SlideUpComponent>
    </View>
  );
}

const styles = StyleSheet.create({
  underlined: { borderWidth: 0, borderBottomWidth: 1, borderRadius: 0 },
  disabled: { backgroundColor: colors.track },
  bar: { height: 1, marginVertical: 12, backgroundColor: colors.border },
  buttons: { gap: 10 },
});
