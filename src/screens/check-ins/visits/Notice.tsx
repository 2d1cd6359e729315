import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { fonts } from '../../../components/fonts';
import type { IconProps } from '../../../components/icons/Icon';
import { colors } from '../../../components/styles';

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
      <Text style={styles.text}>{t(msg)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 14 },
  text: { fontFamily: fonts.medium, fontSize: 15, lineHeight: 23, color: colors.dark, textAlign: 'center' },
});
