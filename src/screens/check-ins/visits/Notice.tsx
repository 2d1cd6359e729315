import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { DialogSubject } from '@/components/float/DialogSubject';
import type { IconProps } from '@/components/icons/Icon';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';

interface NoticeProps {
  Icon: (props: IconProps) => ReactNode;
  /** Translation key. */
  msg: string;
}

/** What the user has to know or to decide, under a large sign. */
export function Notice({ Icon, msg }: NoticeProps) {
  const { t } = useTranslation();
  return (
    <DialogSubject style={styles.notice}>
      <Icon />
      <Text style={styles.text}>{t(msg)}</Text>
    </DialogSubject>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 14 },
  text: { ...typeface('medium', 15, colors.dark), textAlign: 'center' },
});
