import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { textStart } from '@/platform/direction';
import { colors } from '../looks/styles';
import { typeface } from '../looks/typography';
import { openAlone } from '../navigate';
import { NotificationButton } from '../press/Buttons';
import { Press } from '../press/Press';
import { Avatar, type Portrayed } from './Avatar';
import { OnBreak } from './OnBreak';
import { OwnPicture } from './OwnPicture';

interface ShownProfile extends Portrayed {
  position?: { name?: string | null } | null;
  department?: { name?: string | null } | null;
  on_break?: boolean | null;
}

interface SchedleProfilCardProps {
  data?: { profile?: ShownProfile | null } | null;
  /** Takes the place of the card's own look. */
  conatainerStyle?: StyleProp<ViewStyle>;
  hideNotification?: boolean;
  /** The card shows another employee: the picture can't be pressed. */
  isEmp?: boolean;
  /** A press on the picture changes it; otherwise it opens the own profile. */
  updatePFP?: boolean;
  /** Drawn right under the card. */
  children?: ReactNode;
}

/** Who somebody is, at the top of the screens about their working days. */
export function SchedleProfilCard({
  data,
  conatainerStyle = styles.card,
  hideNotification = false,
  isEmp = false,
  updatePFP = false,
  children,
}: SchedleProfilCardProps) {
  const { t } = useTranslation();
  const profile = data?.profile ?? {};
  const picture = <Avatar person={profile} size={50} />;

  return (
    <>
      <View style={[styles.row, conatainerStyle]}>
        {isEmp && picture}
        {!isEmp && updatePFP && <OwnPicture person={profile} size={50} hasBadge />}
        {!isEmp && !updatePFP && (
          <Press label="profile" onPress={() => openAlone('Profile')}>
            {picture}
          </Press>
        )}
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {t(profile.name ?? '')}
          </Text>
          <Text numberOfLines={1} style={styles.detail}>
            {t(profile.position?.name ?? '')}
          </Text>
          <View style={styles.lastLine}>
            {profile.on_break && <OnBreak />}
            <Text numberOfLines={1} style={[styles.detail, styles.department]}>
              {t(profile.department?.name ?? '')}
            </Text>
          </View>
        </View>
        {!hideNotification && <NotificationButton />}
      </View>
      {children}
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    // Nothing below moves when the texts arrive.
    minHeight: 86,
    paddingHorizontal: 20,
    paddingVertical: 12,
    backgroundColor: colors.card,
    borderBottomStartRadius: 20,
    borderBottomEndRadius: 20,
    boxShadow: '0px 2px 6px rgba(25, 30, 40, 0.06)',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  // No line of its own: what lies below would move.
  lastLine: { flexDirection: 'row', gap: 8 },
  department: { flexShrink: 1 },
  name: { ...typeface('medium', 17, colors.dark), textAlign: textStart },
  detail: { ...typeface('regular', 12, colors.muted), textAlign: textStart },
});
