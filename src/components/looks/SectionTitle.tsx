import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { sharedStyles } from './styles';

interface SectionTitleProps {
  /** Translation key. */
  title: string;
  /** What the section is narrowed down by. */
  children?: ReactNode;
}

/** Heads one section of a page. */
export function SectionTitle({ title, children }: SectionTitleProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <Text role="heading" aria-level={2} style={[sharedStyles.sectionHeaderBold, styles.title]}>
        {t(title)}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    marginTop: 10,
    marginBottom: 5,
    paddingHorizontal: 20,
  },
  title: { flexShrink: 1, marginHorizontal: 0, marginBottom: 0 },
});
