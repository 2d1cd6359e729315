import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Labelled } from '@/components/form/Labelled';
import { Clock, MapPin } from '@/components/icons/attendance';
import { Fact } from '@/components/looks/Fact';
import { getTimeDifferent, timeText } from '@/foundation/time';

interface RecordedTimesProps {
  /** Translation key. */
  label: string;
  /** Date-times. */
  start: string | null | undefined;
  end: string | null | undefined;
  /** Where that was; nothing at all where the answer has no field for it. */
  startOffice: string | null | undefined;
  endOffice: string | null | undefined;
  /** Stands for a missing end. */
  noEnd?: string;
}

/** From when to when somebody worked, where, and how long that was. */
export function RecordedTimes({
  label,
  start,
  end,
  startOffice,
  endOffice,
  noEnd = '--:--',
}: RecordedTimesProps) {
  return (
    <Labelled label={label}>
      <View style={styles.row}>
        <Side time={timeText(start) || '--:--'} office={startOffice} />
        <Side time={timeText(end) || noEnd} office={endOffice} />
        <Fact icon={<Clock size={16} />} lines={1} style={styles.duration}>
          {getTimeDifferent(end, start)}
        </Fact>
      </View>
    </Labelled>
  );
}

function Side({ time, office }: { time: string; office: string | null | undefined }) {
  const { t } = useTranslation();
  return (
    <View style={styles.side}>
      <Fact lines={1}>{time}</Fact>
      {office !== undefined && <Fact icon={<MapPin size={13} />}>{office || t('unspecified location')}</Fact>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10, rowGap: 8 },
  side: { flexGrow: 1, flexShrink: 1, flexBasis: 80, minWidth: 0, gap: 4 },
  // As wide for any digits: the times of two rows stand below each other.
  duration: { minWidth: 70 },
});
