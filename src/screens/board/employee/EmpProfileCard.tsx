import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Labelled } from '@/components/form/Labelled';
import { Clock, CoffeeIcon } from '@/components/icons/attendance';
import { House } from '@/components/icons/workPlaces';
import { Card } from '@/components/looks/Card';
import { Fact } from '@/components/looks/Fact';
import { colors } from '@/components/looks/styles';
import { TellingSign } from '@/components/looks/TellingSign';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { Avatar } from '@/components/people/Avatar';
import { callPhone } from '@/components/people/contact';
import { GlyphButton } from '@/components/press/GlyphButton';
import { shownDate } from '@/foundation/shownDate';
import { nameShorten } from '@/foundation/text';
import { textStart } from '@/platform/direction';
import { renderCardBorderColor } from '@/screens/profile';
import type { EmployeeProfile } from '@/state/types';
import { balancesOf } from './balances';

/** Another employee's day so far, and what is left of their leaves. */
export function EmpProfileCard(profile: EmployeeProfile) {
  const { t } = useTranslation();
  const { name, phone, sign_in_time } = profile;
  const isKnown = profile.id !== undefined;
  const needsSignIn = profile.attendance_profile?.activeWorkTiming?.sign_in_req !== false;
  const { leaves, emergency } = balancesOf(profile);

  return (
    <Card style={[styles.card, { borderStartColor: renderCardBorderColor(profile) }]}>
      <View style={styles.head}>
        <View>
          <Avatar person={profile} size={60} />
          {profile.on_break && (
            <TellingSign label="on break" style={styles.onBreak}>
              <CoffeeIcon size={14} color="#FFCC00" />
            </TellingSign>
          )}
        </View>
        <View style={styles.texts}>
          <UserText numberOfLines={1} style={styles.name}>
            {nameShorten(name) ?? '--'}
          </UserText>
          {profile.position?.name && (
            <UserText numberOfLines={1} style={styles.position}>
              {profile.position.name}
            </UserText>
          )}
        </View>
        {phone && (
          <GlyphButton name="phone" color={colors.accentText} label="call" onPress={() => callPhone(phone)} />
        )}
      </View>
      {isKnown && needsSignIn && (
        <View style={styles.signIn}>
          <Fact icon={<Clock size={16} />}>
            {`${t('Signed in')} : ${sign_in_time ? shownDate(sign_in_time, 'YYYY-MM-DD hh:mm:ss a') : t('Not Signed In Yet')}`}
          </Fact>
          {Boolean(profile.from_home) && (
            <TellingSign label="work from home">
              <House size={16} color={colors.successText} />
            </TellingSign>
          )}
        </View>
      )}
      <View style={styles.balances}>
        {leaves.map(({ label, figure }) => (
          <Labelled key={label} label={label}>
            {figure}
          </Labelled>
        ))}
      </View>
      {emergency !== undefined && (
        <Text style={styles.emergency}>{`${t('emergency credit')} : ${emergency}`}</Text>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: 0, borderStartWidth: 5 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  onBreak: {
    position: 'absolute',
    bottom: -4,
    end: -4,
    padding: 4,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: '#FFCC00',
    backgroundColor: '#333',
  },
  texts: { flex: 1, minWidth: 0 },
  name: { ...typeface('semiBold', 15, colors.dark), textAlign: textStart },
  position: { ...typeface('regular', 13, colors.accentText), textAlign: textStart },
  signIn: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  balances: { flexDirection: 'row', flexWrap: 'wrap', gap: 20 },
  emergency: {
    alignSelf: 'flex-start',
    ...typeface('regular', 13, colors.text),
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderWidth: 1,
    borderColor: colors.cardBorder,
    borderRadius: 8,
  },
});
