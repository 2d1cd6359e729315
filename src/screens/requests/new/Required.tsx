import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { colors } from '../../../components/styles';
import { typeface } from '../../../components/typography';
import { textStart } from '../../../platform/direction';
import type { InputProps } from './inputs';

interface RequiredProps extends Pick<InputProps, 'missing'> {
  field: string;
  /** Translation key. */
  msg?: string;
}

/** Says under an input that it was left out. */
export function Required({ field, missing, msg = 'This Field Is Required.' }: RequiredProps) {
  const { t } = useTranslation();
  if (!missing.includes(field)) return null;
  return (
    <Text role="alert" style={styles.notice}>
      {t(msg)}
    </Text>
  );
}

const styles = StyleSheet.create({
  notice: { ...typeface('regular', 12, colors.dangerText), textAlign: textStart },
});
