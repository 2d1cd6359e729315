import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { platformName } from '@/platform/device';

interface TellingSignProps {
  /** Translation key: what screen readers say in its place. */
  label: string;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A sign that tells something which stands nowhere in words. */
export function TellingSign({ label, children, style }: TellingSignProps) {
  const { t } = useTranslation();
  return (
    <View
      role="img"
      aria-label={t(label)}
      // Phones know no view that only holds others. Android would take one that is `accessible` out of the row around it.
      collapsable={false}
      accessible={platformName === 'ios'}
      style={style}
    >
      {children}
    </View>
  );
}
