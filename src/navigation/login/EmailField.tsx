import { useTranslation } from 'react-i18next';
import { IconField, type IconFieldProps } from '@/components/form/IconField';

export function EmailField(props: IconFieldProps) {
  const { t } = useTranslation();
  return (
    <IconField
      icon="envelope"
      aria-label={t('email')}
      inputMode="email"
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="email"
      {...props}
    />
  );
}
