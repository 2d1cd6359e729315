import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Labelled } from '@/components/form/Labelled';
import { Clock, MapPin } from '@/components/icons/attendance';
import { Fact } from '@/components/looks/Fact';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { shownDate } from '@/foundation/shownDate';
import { getTimeDifferent, timeText } from '@/foundation/time';
import { textStart } from '@/platform/direction';
import { momentOf, momentText } from './moments';

type Told = string | null | undefined;

interface Work {
  /** Date-times. */
  start: Told;
  end: Told;
  /** Where that was; nothing at all where the answer has no field for it. */
  startOffice?: Told;
  endOffice?: Told;
}

interface RecordedTimesProps {
  /** Translation key. */
  label: string;
  /** The day that stands above: times on another one say so. */
  date: Told;
  /** One stretch after the other. */
  work: readonly Work[];
  /** What is recorded, as far as that is known, where other times are asked for: they stand out. */
  recorded?: readonly Work[];
  /** Stands for a missing end. */
  noEnd?: string;
}

const isSame = (one: Told, other: Told) => momentText(momentOf(one, '')) === momentText(momentOf(other, ''));

const likeness = (one: Work, other: Work) =>
  Number(isSame(one.start, other.start)) + Number(isSame(one.end, other.end));

/** In place of which of several stretches other times are asked for is for nobody to tell: the most alike will do. */
const closestTo = (work: Work, recorded: readonly Work[]) =>
  [...recorded].sort((one, other) => likeness(other, work) - likeness(one, work))[0];

/** From when to when somebody worked, where, and how long that was. */
export function RecordedTimes({ label, date, work, recorded, noEnd = '--:--' }: RecordedTimesProps) {
  const otherDay = (moment: Told) =>
    moment && momentOf(moment, '').day !== momentOf(date, '').day
      ? shownDate(moment, 'ddd DD/MM/YYYY')
      : undefined;
  return (
    <Labelled label={label}>
      {work.map((stretch) => {
        const { start, end, startOffice, endOffice } = stretch;
        const known = recorded && closestTo(stretch, recorded);
        return (
          <View key={`${start} ${end}`} style={styles.row}>
            <Side
              time={timeText(start) || '--:--'}
              day={otherDay(start)}
              isOther={known && !isSame(known.start, start)}
              office={startOffice}
            />
            <Side
              time={timeText(end) || noEnd}
              day={otherDay(end)}
              isOther={known && !isSame(known.end, end)}
              office={endOffice}
            />
            <Fact icon={<Clock size={16} />} lines={1} style={styles.duration}>
              {getTimeDifferent(end, start)}
            </Fact>
          </View>
        );
      })}
    </Labelled>
  );
}

interface SideProps {
  time: string;
  /** Where it isn't the one that stands above. */
  day?: string;
  isOther?: boolean;
  office: Told;
}

function Side({ time, day, isOther = false, office }: SideProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.side}>
      <Text numberOfLines={1} style={[styles.time, isOther && styles.other]}>
        {time}
      </Text>
      {day && <Fact>{day}</Fact>}
      {office !== undefined && <Fact icon={<MapPin size={13} />}>{office || t('unspecified location')}</Fact>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10, rowGap: 8 },
  side: { flexGrow: 1, flexShrink: 1, flexBasis: 80, minWidth: 0, gap: 4 },
  time: { ...typeface('regular', 14, colors.text), textAlign: textStart },
  other: typeface('semiBold', 14, colors.accentText),
  // As wide for any digits: the times of two rows stand below each other.
  duration: { minWidth: 70 },
});
