import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { TextField } from '@/components/form/TextField';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { AcceptButton } from '@/components/press/Buttons';
import { GlyphButton } from '@/components/press/GlyphButton';
import { SelectModal } from '@/components/select/SelectModal';
import { Languages } from '@/foundation/constants';
import { alternativeNames, emptyEmployee } from '../employeeForm';
import type { EmployeeForm } from '../useEmployeeForm';

const { translations: noNames, newTranslation: noName } = emptyEmployee;

/** The employee's name in other languages. Closing it takes them all back. */
export function AddMultiLanguageNameSection(employee: EmployeeForm) {
  const { translations, newTranslation } = employee.form;
  const { t } = useTranslation();
  const [isOpened, setOpened] = useState(false);
  const isOpen = isOpened || translations.length > 0 || newTranslation !== noName;
  const title = t('add alternative name in multiple languages');

  function toggle() {
    setOpened(!isOpen);
    employee.change({ translations: noNames, newTranslation: noName });
  }

  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Text style={[sharedStyles.label, styles.text]}>{title}</Text>
        <GlyphButton
          name={isOpen ? 'close' : 'plus'}
          color={colors.accentText}
          label={title}
          isExpanded={isOpen}
          onPress={toggle}
        />
      </View>
      {isOpen && <Names {...employee} />}
    </View>
  );
}

function Names({ form, change, changeIn, errors }: EmployeeForm) {
  const { t } = useTranslation();
  const { translations, newTranslation } = form;
  const { locale, value } = newTranslation;
  const isUsed = (language: string) => translations.some((entry) => entry.locale === language);

  const add = () => change({ translations: alternativeNames(form), newTranslation: noName });

  return (
    <>
      {translations.map((entry) => (
        <View key={entry.locale} style={styles.row}>
          <UserText style={[sharedStyles.value, styles.text]}>
            <Text style={styles.locale}>{`${entry.locale}: `}</Text>
            {entry.value}
          </UserText>
          <GlyphButton
            name="close"
            size={16}
            label={`${t('remove')}: ${entry.value}`}
            onPress={() => change({ translations: translations.filter((other) => other !== entry) })}
          />
        </View>
      ))}
      <SelectModal
        label="choose language"
        searchable
        data={Languages.filter((language) => !isUsed(language.locale))}
        optionLabel="name"
        optionVal="locale"
        value={Languages.find((language) => language.locale === locale)?.locale}
        onChange={(chosen) => changeIn('newTranslation', { locale: chosen })}
        error={errors.newTranslation}
      />
      <TextField
        label="alternative name"
        placeholder="alternative name"
        value={value}
        onChangeText={(text) => changeIn('newTranslation', { value: text })}
      />
      <View style={styles.row}>
        <AcceptButton title="add name" disabled={!locale || !value.trim()} onPress={add} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 10,
    padding: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.muted,
    borderRadius: 10,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  text: { flex: 1 },
  locale: typeface('bold', 14, colors.dark),
});
