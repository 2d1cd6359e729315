import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import type { getDashboardWidgetsQuery } from '@/api/documents/employees';
import type { ResultOf } from '@/api/graphql';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { openAbove, openRequests } from '@/components/navigate';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';
import { withoutGaps } from '@/foundation/withoutGaps';
import { cardGrid, useCardRoom } from '../figures/cardRoom';
import { Skeleton } from '../figures/Skeleton';
import { ColoredCard } from './ColoredCard';
import type { Scope } from './DashboardFilter';
import { type DayCounts, dayCounters, peopleBehind } from './dayCounters';
import { RequestsCard } from './RequestsCard';

interface AdminDashboardProps {
  data?: DayCounts | null;
  usersRequestsCount?: ResultOf<typeof getDashboardWidgetsQuery>['usersRequestsCount'];
  loading: boolean;
  /** The office and department that the counts are of. */
  filters: Scope;
}

/** How the employees spend the day, and what waits for a decision. Each number leads to what is behind it. */
export function AdminDashboard({ data, usersRequestsCount, loading, filters }: AdminDashboardProps) {
  const { whole, half, height } = useCardRoom();
  const placeholder = (width: number) => (
    <Skeleton width={width} height={height} borderRadius={12} color="#E0E0E0" highlightColor="#D3D3D3" />
  );

  return (
    <>
      <View role="list" aria-busy={loading} style={cardGrid.grid}>
        {dayCounters.map((counter) => (
          <View key={counter.field} role="listitem" style={counter.isWhole ? cardGrid.whole : cardGrid.half}>
            {loading ? (
              placeholder(counter.isWhole ? whole : half)
            ) : (
              <ColoredCard
                number={data?.[counter.field]}
                color1={counter.gradient[0]}
                color2={counter.gradient[1]}
                numberText={counter.label}
                contentColor={counter.color}
                hideShowAll={data?.[counter.field] === 0}
                onShowAllPress={() =>
                  openAbove('DashBoardCardDetailsScreen', { input: peopleBehind(counter), filters })
                }
              />
            )}
          </View>
        ))}
      </View>
      <HasPrivileges reqireMain={[PRIVILEGES.VIEW_EMPLOYEE_REQUESTS]} allowBP>
        <SectionTitle title="requests" />
        {usersRequestsCount === undefined ? (
          loading && <View style={sharedStyles.mx20}>{placeholder(whole)}</View>
        ) : (
          <PendingRequests counts={withoutGaps(usersRequestsCount)} />
        )}
      </HasPrivileges>
    </>
  );
}

type RequestsCount = NonNullable<NonNullable<AdminDashboardProps['usersRequestsCount']>[number]>;

function PendingRequests({ counts }: { counts: RequestsCount[] }) {
  const { t } = useTranslation();

  if (counts.length === 0) return <Text style={styles.nothing}>{t('no requests available')}</Text>;
  return (
    <View role="list" style={cardGrid.grid}>
      {counts.map(({ count, request_type, request_type_id }) => (
        <View key={request_type_id} role="listitem" style={cardGrid.half}>
          <RequestsCard
            requestTypeName={request_type ?? ''}
            number={String(count ?? 0)}
            onSeeMoreClick={() => request_type_id && openRequests(request_type_id)}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  nothing: { ...typeface('regular', 14, colors.muted), textAlign: 'center', margin: 20 },
});
