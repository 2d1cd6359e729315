import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import type { openCheckInQuery } from '@/api/documents/check-ins';
import type { ResultOf } from '@/api/graphql';
import { MapPin, SignInIcon } from '@/components/icons/attendance';
import { colors, sharedStyles } from '@/components/looks/styles';
import { closedMap, MapView } from '@/components/map/MapView';
import { Press } from '@/components/press/Press';
import { shownDate } from '@/foundation/shownDate';
import { timeText } from '@/foundation/time';

type Profile = NonNullable<ResultOf<typeof openCheckInQuery>['profile']>;

export type OpenCheckIn = NonNullable<NonNullable<Profile['openCheckIns']>[number]>;

const NOTHING = '_ _ : _ _';

export function OpenCheckInCard({ checkIn }: { checkIn: OpenCheckIn }) {
  const { t } = useTranslation();
  const [map, setMap] = useState(closedMap);
  const { datetime, lat, lng } = checkIn;

  return (
    <View style={[sharedStyles.cardStyle, styles.card]}>
      <Text style={sharedStyles.labelMedium}>
        {datetime ? shownDate(datetime, 'dddd, DD MMMM YYYY') : NOTHING}
      </Text>
      <View style={styles.row}>
        <View style={styles.fact}>
          <SignInIcon size={14} color={colors.success} />
          <Text style={sharedStyles.value}>{timeText(datetime, 'hh:mm:ss A') || NOTHING}</Text>
        </View>
        <Press
          does="shows"
          onPress={() => lat && lng && setMap({ isVisible: true, title: '', lat, lng })}
          hasRoom
          style={styles.fact}
        >
          <MapPin />
          <Text style={[sharedStyles.value, styles.link]}>{t('view location')}</Text>
        </Press>
      </View>
      <MapView {...map} dismiss={() => setMap(closedMap)} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, paddingBottom: 12 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  link: { textDecorationLine: 'underline' },
});
