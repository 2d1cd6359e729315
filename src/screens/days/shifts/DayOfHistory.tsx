import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/looks/Card';
import { colors } from '@/components/looks/styles';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { AttendanceRecord } from '@/state/types';
import { WorkingHourCard, type WorkingHourCardProps } from './WorkingHourCard';

interface DayOfHistoryProps
  extends Pick<WorkingHourCardProps, 'page' | 'emp_id' | 'employeeName' | 'onReview' | 'onViewPunches'> {
  record: AttendanceRecord;
  /** Called with the sign-in to correct, which may be a further one of the day. */
  onEdit?: (record: AttendanceRecord) => void;
}

/** A day with all its sign-ins, one below the other. */
export function DayOfHistory({ record, onEdit, ...shared }: DayOfHistoryProps) {
  const signIns = [record, ...withoutGaps(record.multiple_sign_ins)];
  const waiting = signIns.filter((signIn) => signIn.hasPendingEditAttendanceRequests);

  return (
    <Card style={styles.day}>
      {signIns.map((signIn, index) => (
        <Fragment key={signIn.id}>
          {index > 0 && <View style={styles.line} />}
          <WorkingHourCard
            {...shared}
            {...signIn}
            hideDay={index > 0}
            isOneOfSeveral={waiting.length > 1}
            onEdit={onEdit && (() => onEdit(signIn))}
          />
        </Fragment>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  day: { marginHorizontal: 15, marginBottom: 10, paddingHorizontal: 12, paddingTop: 12, paddingBottom: 12 },
  line: { height: 1, backgroundColor: colors.track },
});
