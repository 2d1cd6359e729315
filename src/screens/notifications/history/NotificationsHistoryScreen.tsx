/*
 * Shows the notification history as a paged list below an employee choice and a date range.
 * Filter, employees and list all come from one hook. The controls change the filter through
 * `narrow`, which asks for the first page again if something really changed. Nothing of the filter
 * is kept here; the sorted choices and the sign of a slow answer are worked out anew at each
 * render.
 */
import { StyleSheet, View } from 'react-native';
import { FromToFilters } from '@/components/dates/DateFilters';
import { useLasting } from '@/components/hooks/general';
import { PagedList } from '@/components/lists/PagedList';
import { Loader } from '@/components/looks/Loader';
import { colors } from '@/components/looks/styles';
import { ClearButton } from '@/components/press/ClearButton';
import { RecordSelect } from '@/components/select/RecordSelect';
import { textKey } from '@/foundation/i18n';
import { withoutGaps } from '@/foundation/withoutGaps';
import { NotificationCard } from './NotificationCard';
import { useNotificationHistory } from './useNotificationHistory';

/** What the user was told about themselves and about those they look after, newest first. */
export function NotificationsHistoryScreen() {
  const { filter, employees, narrow, list } = useNotificationHistory();
  const { employee, from, to } = filter;
  // Counts a first page that is asked for over rows still on display, as after a refresh. With no
  // rows, or while a further page loads, the extra loader below stays away.
  const isSlow = useLasting(list.loading === 'first' && list.rows.length > 0);
  // Employees without a name compare as empty text and so come first.
  const offered = withoutGaps(employees).sort((one, other) =>
    (one.name ?? '') < (other.name ?? '') ? -1 : 1,
  );
  // The list is filtered by the chosen one even while the choices are unknown.
  const isOffered = !employee || offered.some(({ id }) => id === employee.id);
  // If the chosen employee has id 7 and the offer holds 3 and 5, the choices become 7, 3, 5. That
  // gives the select an entry for its value and lets `onChange` find the employee again instead of
  // falling back to null.
  const choices = isOffered ? offered : [employee, ...offered];

  return (
    <>
      <View style={styles.filters}>
        <View style={styles.line}>
          <View style={styles.field}>
            <RecordSelect
              label="employee"
              placeholder={textKey('select employee')}
              searchable
              data={choices}
              value={employee?.id}
              onChange={(id) => narrow({ employee: choices.find((choice) => choice.id === id) ?? null })}
            />
          </View>
          <Clear what="employee" isSet={employee !== null} onPress={() => narrow({ employee: null })} />
        </View>
        <View style={styles.line}>
          <View style={styles.field}>
            <FromToFilters fromDate={from} toDate={to} onConfirm={narrow} />
          </View>
          <Clear what="date" isSet={from !== '' || to !== ''} onPress={() => narrow({ from: '', to: '' })} />
        </View>
      </View>
      <View style={styles.list}>
        <PagedList
          isToRead
          list={list}
          renderItem={({ item, index }) => (
            <NotificationCard notification={item} isLast={index === list.rows.length - 1} />
          )}
        />
        {isSlow && <Loader />}
      </View>
    </>
  );
}

interface ClearProps {
  /** Translation key. */
  what: string;
  /**
   * Changes the colour alone. The button can be pressed either way; clearing what is already clear
   * leaves the filter equal, and `narrow` then asks for nothing.
   */
  isSet: boolean;
  onPress: () => void;
}

const Clear = ({ what, isSet, onPress }: ClearProps) => (
  <View style={styles.clear}>
    <ClearButton what={what} color={isSet ? colors.danger : colors.muted} onPress={onPress} />
  </View>
);

const styles = StyleSheet.create({
  filters: { gap: 8, paddingHorizontal: 15, paddingBottom: 10 },
  line: { flexDirection: 'row', alignItems: 'flex-end', gap: 14 },
  field: { flex: 1 },
  // Beside the field, not its label.
  clear: { height: 45, justifyContent: 'center' },
  list: { flex: 1 },
});
