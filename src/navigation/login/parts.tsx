import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Button } from '../../components/Buttons';
import { fonts } from '../../components/fonts';
import { Glyph } from '../../components/Glyph';
import { colors, sharedStyles } from '../../components/styles';
import { textStart } from '../../platform/direction';

// What the signed-out screens are put together from. Titles and labels are translation keys.

export function Heading({ title, isLoud }: { title: string; isLoud?: boolean }) {
  const { t } = useTranslation();
  return (
    <Text role="heading" aria-level={1} style={[styles.heading, isLoud && styles.loud]}>
      {t(title)}
    </Text>
  );
}

/** A field under its label. */
export function Labelled({ label, children }: { label: string; children: ReactNode }) {
  const { t } = useTranslation();
  return (
    <View style={styles.labelled}>
      <Text style={[sharedStyles.labelLg, sharedStyles.textDark, styles.label]}>{t(label)}</Text>
      {children}
    </View>
  );
}

interface TextLinkProps {
  title: string;
  onPress: () => void;
  /** Stands at the end of its line in place of the middle. */
  isAtEnd?: boolean;
}

export function TextLink({ title, onPress, isAtEnd = false }: TextLinkProps) {
  const { t } = useTranslation();
  return (
    <Pressable
      role="link"
      onPress={onPress}
      hitSlop={10}
      style={({ pressed }) => [styles.link, isAtEnd && styles.atEnd, pressed && styles.pressed]}
    >
      <Text style={styles.linkText}>{t(title)}</Text>
    </Pressable>
  );
}

interface OtherWayProps {
  /** Stands across the line above the button. */
  label: string;
  title: string;
  /** Whether the other way is by phone. */
  isPhone: boolean;
  onPress: () => void;
}

/** Offers to go on by phone in place of e-mail, or the other way round. */
export function OtherWay({ label, title, isPhone, onPress }: OtherWayProps) {
  const { t } = useTranslation();
  return (
    <>
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text style={styles.dividerText}>{t(label)}</Text>
        <View style={styles.line} />
      </View>
      <Button
        title={title}
        icon={<Glyph name={isPhone ? 'phone' : 'envelope'} color={colors.dark} />}
        backgroundColor={colors.card}
        onPress={onPress}
        style={styles.outlined}
        titleStyle={styles.plain}
      />
    </>
  );
}

const styles = StyleSheet.create({
  heading: {
    fontFamily: fonts.semiBold,
    fontSize: 22,
    color: colors.dark,
    textAlign: textStart,
    textTransform: 'capitalize',
  },
  loud: { textTransform: 'uppercase' },
  labelled: { gap: 6 },
  label: { fontSize: 15, textAlign: textStart },
  link: { alignSelf: 'center' },
  atEnd: { alignSelf: 'flex-end' },
  linkText: { fontFamily: fonts.medium, fontSize: 14, color: '#147FBE' },
  pressed: { opacity: 0.5 },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: 4 },
  line: { flex: 1, height: 1, backgroundColor: colors.border },
  dividerText: { fontFamily: fonts.regular, fontSize: 13, color: colors.muted },
  outlined: { borderWidth: 1, borderColor: colors.border },
  plain: { textTransform: 'none' },
});
