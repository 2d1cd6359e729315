import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Clock } from '@/components/icons/attendance';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { closedMap, MapView } from '@/components/map/MapView';
import { Press } from '@/components/press/Press';
import { getTimeDifferent } from '@/foundation/time';
import { textStart } from '@/platform/direction';
import type { CheckInRecord } from '@/state/checkInTypes';
import { Arrived, Left } from '../icons';
import type { Way } from '../visits/visit';
import { CheckInOutModal } from './CheckInOutModal';
import { clockTime, gapAfter, ordinal, sideOf } from './checkInRecord';
import { TimelineStep } from './TimelineStep';

interface CheckInOutCardProps extends CheckInRecord {
  /** All check-ins of the day, in order. */
  data: readonly CheckInRecord[];
  /** Where this one stands among them. */
  index: number;
}

/** One check-in of a day, as an entry of its timeline. */
export function CheckInOutCard({ data, index, ...record }: CheckInOutCardProps) {
  const { t } = useTranslation();
  const [openNotes, setOpenNotes] = useState<Way | null>(null);
  const gap = gapAfter(data, index);

  return (
    <TimelineStep
      leadsOn={index < data.length - 1}
      marker={
        <View style={styles.marker}>
          <Text style={styles.ordinal}>{ordinal(index, t)}</Text>
        </View>
      }
    >
      <View style={styles.card}>
        <View style={styles.columns}>
          <Side record={record} way="in" onNotes={() => setOpenNotes('in')} />
          {record.check_out_time && (
            <>
              <Side record={record} way="out" onNotes={() => setOpenNotes('out')} />
              <View style={styles.duration}>
                <Clock />
                <Text style={sharedStyles.value}>
                  {getTimeDifferent(record.check_out_time, record.check_in_time)}
                </Text>
              </View>
            </>
          )}
        </View>
        {record.project?.name && <Text style={styles.project}>{record.project.name}</Text>}
      </View>
      {gap && <Text style={styles.gap}>{`+ ${gap}`}</Text>}
      {openNotes && (
        <CheckInOutModal
          type={openNotes}
          side={sideOf(record, openNotes)}
          onClose={() => setOpenNotes(null)}
        />
      )}
    </TimelineStep>
  );
}

function Side({ record, way, onNotes }: { record: CheckInRecord; way: Way; onNotes: () => void }) {
  const { t } = useTranslation();
  const [map, setMap] = useState(closedMap);
  const { time, place, lat, lng } = sideOf(record, way);
  const title = place || t('unspecified location');

  return (
    <View style={styles.side}>
      <View style={styles.time}>
        {way === 'in' ? <Arrived /> : <Left />}
        <Text style={sharedStyles.label}>{clockTime(time)}</Text>
      </View>
      <Link text={title} onPress={() => setMap({ isVisible: true, title, lat, lng })} />
      <Link text={t('view notes')} onPress={onNotes} />
      <MapView {...map} dismiss={() => setMap(closedMap)} />
    </View>
  );
}

const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Press does="shows" onPress={onPress} style={styles.linkRoom}>
    <Text numberOfLines={2} style={[sharedStyles.value, styles.link]}>
      {text}
    </Text>
  </Press>
);

const styles = StyleSheet.create({
  marker: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.card,
    boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.12)',
  },
  ordinal: typeface('medium', 12, colors.text),
  card: { gap: 8, padding: 14, borderRadius: 12, backgroundColor: colors.card },
  // On a narrow screen the duration moves below the two sides.
  columns: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 8 },
  side: { flexGrow: 1, flexShrink: 1, flexBasis: 92, alignItems: 'flex-start', gap: 2 },
  time: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  linkRoom: { maxWidth: '100%', paddingVertical: 4 },
  link: { ...typeface('regular', 13), textDecorationLine: 'underline' },
  duration: { alignItems: 'center', gap: 6 },
  project: { ...typeface('medium', 13, colors.accentText), textAlign: textStart },
  gap: { marginTop: 10, ...typeface('medium', 13, colors.muted), textAlign: textStart },
});
