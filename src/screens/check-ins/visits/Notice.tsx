import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import type { IconProps } from '../../../components/icons/Icon';
import { sharedStyles } from '../../../components/styles';

interface NoticeProps {
  Icon: (props: IconProps) => ReactNode;
  /** Translation key. */
  msg: string;
}

/** What the user has to know or to decide, under a large sign. */
export function Notice({ Icon, msg }: NoticeProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.notice}>
      <Icon />
      <Text style={[sharedStyles.headerSemiBold, styles.text]}>{t(msg)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 14 },
  text: { textAlign: 'center', lineHeight: 23 },
});
