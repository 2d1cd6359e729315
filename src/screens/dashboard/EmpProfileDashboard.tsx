import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { FetchAgain } from '../../components/answers/FetchAgain';
import { usePendingPress } from '../../components/hooks';
import { PullToRefresh } from '../../components/PullToRefresh';
import { ScrollView } from '../../components/scrolling';
import { sharedStyles } from '../../components/styles';
import { TAB_BAR_ROOM } from '../../components/tabBarRoom';
import { textKey } from '../../foundation/i18n';
import { ChosenTime } from './figures/ChosenTime';
import { MyDashboard } from './figures/MyDashboard';
import { useFigures } from './figures/useFigures';
import { SectionTitle } from './SectionTitle';

interface EmpProfileDashboardProps {
  user_id: string;
  isFlex: boolean;
  /** Scrolls with the figures, above them. */
  header?: ReactElement;
}

/** What another employee worked and used. */
export function EmpProfileDashboard({ user_id, isFlex, header }: EmpProfileDashboardProps) {
  const figures = useFigures({ user_id, isFlex, title: textKey('warning') });
  const { pending, press } = usePendingPress(figures.refresh);

  return (
    <ScrollView
      refreshControl={<PullToRefresh refreshing={pending} onRefresh={press} />}
      contentContainerStyle={styles.content}
    >
      {header}
      <SectionTitle title="used this month">
        <ChosenTime of={figures} isFlex={isFlex} />
      </SectionTitle>
      <View style={sharedStyles.mx20}>
        <FetchAgain of={figures} />
      </View>
      <MyDashboard isEmp isFlex={isFlex} data={figures.answer} loading={figures.loading} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: TAB_BAR_ROOM } });
