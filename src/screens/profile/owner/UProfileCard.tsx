/*
 * Draws the card of the signed-in user, with a coloured bar along its starting edge for the
 * standing of the day. The profile arrives whole as props, and the bar's colour is derived from
 * its working status and sign-out time alone.
 */
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { OwnPicture } from '@/components/people/OwnPicture';
import { nameShorten } from '@/foundation/text';
import { textStart } from '@/platform/direction';
import type { UserProfile } from '@/state/types';

/**
 * Keys must match the status exactly, capitals included; another spelling finds nothing.
 */
const statusColors: Partial<Record<string, string>> = {
  Leave: '#FFCC00',
  Absent: '#d9d9d9',
  Late: '#ff6a6a',
  Present: '#27b40c',
};

/** Of the bar that tells how the day stands; none for a status that has none. */
export function renderCardBorderColor({
  working_status,
  sign_out_time,
}: Pick<UserProfile, 'working_status' | 'sign_out_time'>) {
  // Asked before the table, which knows only the status: Present with a sign-out time gives
  // #2764ac, Present without one gives #27b40c.
  if (working_status === 'Present' && sign_out_time) return '#2764ac';
  // A null status looks up the empty key, finds nothing and takes the card's own background
  // colour, so the bar keeps its width but cannot be seen.
  return statusColors[working_status ?? ''] ?? colors.card;
}

/** The signed-in user: picture, name, position and company. */
export function UProfileCard(profile: UserProfile) {
  return (
    <View style={[styles.card, { borderStartColor: renderCardBorderColor(profile) }]}>
      <OwnPicture person={profile} size={60} hasBadge />
      <View style={styles.texts}>
        <View style={styles.line}>
          <UserText style={styles.name}>{nameShorten(profile.name)}</UserText>
          {profile.position?.name ? <Text style={styles.detail}>{profile.position.name}</Text> : null}
        </View>
        <UserText style={styles.detail}>{profile.company?.name}</UserText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginHorizontal: 15,
    padding: 14,
    borderRadius: 12,
    borderStartWidth: 5,
    backgroundColor: colors.card,
    boxShadow: '0px 2px 1.84px rgba(0, 0, 0, 0.1)',
  },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  name: { ...typeface('medium', 16, colors.dark), textAlign: textStart },
  detail: { ...typeface('regular', 13, colors.text), textAlign: textStart },
});
