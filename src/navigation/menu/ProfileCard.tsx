import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Glyph } from '@/components/looks/Glyph';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { openInMenu } from '@/components/navigate';
import { Avatar } from '@/components/people/Avatar';
import { Press } from '@/components/press/Press';
import { textStart } from '@/platform/direction';
import type { UserProfile } from '@/state/types';

/** Who is signed in, and the way to the own profile. */
export function ProfileCard({ user }: { user: UserProfile }) {
  const { t } = useTranslation();
  return (
    <Press onPress={() => openInMenu('Profile')} look="darkens" style={[styles.card, sharedStyles.shadow]}>
      <Avatar person={user} size={50} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {t(user.name ?? '')}
        </Text>
        <Text numberOfLines={1} style={[styles.detail, styles.muted]}>
          {t(user.position?.name ?? user.user_type ?? '')}
        </Text>
        <Text numberOfLines={1} style={styles.detail}>
          {t(user.department?.name ?? user.company?.name ?? '')}
        </Text>
      </View>
      <Glyph name="forward" size={18} color={colors.muted} />
    </Press>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 15,
    marginBottom: 5,
    paddingHorizontal: 15,
    paddingVertical: 12,
    borderRadius: 10,
    backgroundColor: colors.card,
  },
  texts: { flex: 1 },
  name: { ...typeface('medium', 17, colors.dark), textAlign: textStart },
  detail: { ...typeface('regular', 12, colors.text), textAlign: textStart },
  muted: { color: colors.muted },
});
