import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';
import { sharedStyles } from './styles';

/** What is wrong with the field above: a translation key, or a text of the service. */
export function FieldError({ children }: { children: string | undefined }) {
  const { t } = useTranslation();
  if (!children) return null;
  return (
    <Text role="alert" style={sharedStyles.validationText}>
      {t(children)}
    </Text>
  );
}
