import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { Card } from './Card';
import { cardGrid } from './cardRoom';
import { type MonthFigures, monthCards, type PeriodFigures, periodCards } from './figureCards';
import { HoursBanner } from './HoursBanner';

interface MyDashboardProps {
  /** The answer that holds the figures: of a month, or of a period on flexible hours. */
  data?: { userDashboardData?: MonthFigures | null; flexUserDashboardData?: PeriodFigures | null };
  loading?: boolean;
  /** The month that the banner names, "YYYY-MM"; on flexible hours there is none. */
  month?: string;
  /** The figures are another employee's: there is no banner. */
  isEmp?: boolean;
  isFlex?: boolean;
}

/** What somebody worked and used. */
export function MyDashboard({
  data = {},
  loading = false,
  month,
  isEmp = false,
  isFlex = false,
}: MyDashboardProps) {
  const { t } = useTranslation();
  const { userDashboardData, flexUserDashboardData } = data;
  const cards = isFlex ? periodCards(flexUserDashboardData, t) : monthCards(userDashboardData, t);

  return (
    <View aria-busy={loading}>
      {!isEmp && (
        <HoursBanner
          figures={isFlex ? flexUserDashboardData : userDashboardData}
          month={month}
          loading={loading}
        />
      )}
      <View role="list" style={cardGrid.grid}>
        {cards.map(({ title, icon, text }) => (
          <View key={title} role="listitem" style={cardGrid.half}>
            <Card text={text} icon={icon} bottomText={title} loading={loading} />
          </View>
        ))}
      </View>
    </View>
  );
}
