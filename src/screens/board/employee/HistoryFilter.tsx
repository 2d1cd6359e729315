import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { sharedStyles } from '@/components/looks/styles';
import { SelectModal } from '@/components/select/SelectModal';
import { MonthData, YearsData } from '@/foundation/constants';

interface HistoryFilterProps {
  /** "01" to "12" */
  selectedMonth: string;
  handleMonthChange: (month: string) => void;
  selectedYear: string;
  handleYearChange: (year: string) => void;
}

/** The month whose days are shown. */
export function HistoryFilter({
  selectedMonth,
  handleMonthChange,
  selectedYear,
  handleYearChange,
}: HistoryFilterProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.line}>
      <Text role="heading" aria-level={2} style={[sharedStyles.sectionHeaderBold, styles.title]}>
        {t('history')}
      </Text>
      <View style={styles.month}>
        <SelectModal
          placeholder="month"
          data={MonthData}
          optionLabel="value"
          optionVal="key"
          skipLocalization={false}
          value={selectedMonth}
          onChange={(month) => month && handleMonthChange(month)}
        />
      </View>
      <View style={styles.year}>
        <SelectModal
          placeholder="year"
          data={YearsData}
          optionLabel="value"
          optionVal="key"
          value={selectedYear}
          onChange={(year) => year && handleYearChange(year)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 20,
    marginBottom: 12,
  },
  title: { flexGrow: 1, marginHorizontal: 0, marginBottom: 0 },
  month: { flexGrow: 1, minWidth: 130 },
  year: { flexGrow: 1, minWidth: 90 },
});
