import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { PullToRefresh } from '@/components/frame/PullToRefresh';
import { ScrollView } from '@/components/frame/scrolling';
import { TAB_BAR_ROOM } from '@/components/frame/tabBarRoom';
import { usePendingPress } from '@/components/hooks/general';
import { textKey } from '@/foundation/i18n';
import { UsedTime } from './figures/UsedTime';
import { useFigures } from './figures/useFigures';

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
      <UsedTime figures={figures} isFlex={isFlex} isEmp />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: TAB_BAR_ROOM } });
