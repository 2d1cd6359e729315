import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { rowKeys } from '@/components/lists/rowKeys';
import { Card } from '@/components/looks/Card';
import { openAbove } from '@/components/navigate';
import { EmployeeRow } from '@/components/people/EmployeeRow';
import { withoutGaps } from '@/foundation/withoutGaps';
import { useAppSelector } from '@/state/hooks';
import { isFlexible } from '@/state/profileFacts';
import type { EmployeeBoardEntry, OnBehalfSlot } from '../entry';
import { RecordActions } from './RecordActions';
import { RecordLine } from './RecordLine';
import { actionsOn, getCurrentSignIn, replacedShifts, ringOf } from './recordRules';

interface DublicateCardProps {
  employee: EmployeeBoardEntry & { id: string };
  /** The board's day, YYYY-MM-DD. */
  date: string;
  onOpenSignInOnBehalf: (slot: OnBehalfSlot) => void;
  onOpenSignOutOnBehalf: (slot: OnBehalfSlot) => void;
  toggelEditAttendanceModal: (slot: OnBehalfSlot) => void;
}

/** An employee's day: who it is and how it stands, and a box for each shift with what may be done about it. */
export function DublicateCard({
  employee,
  date,
  onOpenSignInOnBehalf,
  onOpenSignOutOnBehalf,
  toggelEditAttendanceModal,
}: DublicateCardProps) {
  const viewer = useAppSelector(({ auth }) => auth.userProfile);
  const [expanded, setExpanded] = useState<readonly string[]>([]);
  const { id, name, work_day_type, position, department } = employee;
  const isFlex = isFlexible(employee);
  const records = withoutGaps(employee.emp_multiple_sign_ins);
  const current = getCurrentSignIn(records);
  const replaced = replacedShifts(records);
  // Signing somebody in leaves the box open.
  const keys = rowKeys(
    records.map((record) => ({ id: `${record.applicable_type_config_id} ${record.work_timing_id}` })),
  );
  const profile_picture = { path: employee.profile_picture?.path ?? employee.face?.path };
  const person = { id, name, work_day_type, profile_picture, position, department };

  const toggle = (key: string) =>
    setExpanded(expanded.includes(key) ? expanded.filter((one) => one !== key) : [...expanded, key]);

  return (
    <Card style={styles.card}>
      <EmployeeRow
        employee={{ ...person, on_break: employee.on_break }}
        from_home={current?.from_home}
        from_field={current?.from_field}
        ring={ringOf(records[0]?.status)}
        onPress={() => openAbove('EmpProfile', { isEmp: true, ...person })}
      />
      {records.map((record, index) => {
        const key = keys[index] ?? '';
        const isExpanded = expanded.includes(key);
        const actions = actionsOn(viewer, { ...record, date, isFlex, replaced });
        const slot = { ...record, id, name, date };
        return (
          <View key={key} style={records.length > 1 && styles.box}>
            <RecordLine
              slot={slot}
              isFlex={isFlex}
              isExpanded={actions.length > 0 ? isExpanded : undefined}
              onToggle={() => toggle(key)}
              onSignIn={() => onOpenSignInOnBehalf(slot)}
              onSignOut={() => onOpenSignOutOnBehalf(slot)}
            />
            {isExpanded && actions.length > 0 && (
              <RecordActions
                slot={slot}
                actions={actions}
                employee={person}
                replacedShifts={replaced}
                onEdit={() => toggelEditAttendanceModal(slot)}
              />
            )}
          </View>
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({
  // Many people at a glance.
  card: { gap: 8, marginBottom: 10, paddingTop: 12, paddingBottom: 12 },
  box: { padding: 10, borderWidth: 1, borderColor: '#D7DEDD', borderRadius: 10 },
});
