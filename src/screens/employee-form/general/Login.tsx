import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { TextField } from '@/components/form/TextField';
import { sharedStyles } from '@/components/looks/styles';
import { PhoneField } from '@/components/phone/PhoneField';
import type { EmployeeForm } from '../useEmployeeForm';

/** By what the new employee logs in. */
export function Login({ form, change, errors }: EmployeeForm) {
  const { t } = useTranslation();
  return (
    <>
      <TextField
        label="email"
        placeholder="email"
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        value={form.email}
        onChangeText={(email) => change({ email })}
        error={errors.email}
      />
      <View style={styles.field}>
        <Text style={sharedStyles.label}>{t('phone number')}</Text>
        <PhoneField
          label="phone number"
          placeholder="Enter your phone number"
          value={form.phone}
          onChange={(phone) => change({ phone })}
          error={errors.phone}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ field: { gap: 5 } });
