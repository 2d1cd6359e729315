import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { textStart } from '@/platform/direction';
import { FieldWork, House } from '../icons/workPlaces';
import { colors } from '../looks/styles';
import { typeface } from '../looks/typography';
import type { Portrayed } from './Avatar';
import { PersonRow } from './PersonRow';

interface EmployeeRowProps {
  employee: Portrayed & {
    position?: { name: string | null } | null;
    department?: { name: string | null } | null;
    on_break?: boolean | null;
  };
  /** Where somebody works today who isn't at the office; 0 or 1. */
  from_home?: number | null;
  from_field?: number | null;
  ring?: string;
  end?: ReactNode;
  onPress?: () => void;
}

/** An employee in a list of many: who it is, and where they are now. */
export function EmployeeRow({ employee, from_home, from_field, ...row }: EmployeeRowProps) {
  const { t } = useTranslation();
  const { position, department, on_break } = employee;
  return (
    <PersonRow
      {...row}
      person={employee}
      detail={[position?.name, department?.name].filter(Boolean).join(' - ')}
      mark={
        Boolean(from_home) && (
          <View role="img" aria-label={t(from_field ? 'work from field' : 'work from home')}>
            {from_field ? <FieldWork size={16} /> : <House size={16} />}
          </View>
        )
      }
      note={on_break && <Text style={styles.onBreak}>{t('on break')}</Text>}
    />
  );
}

const styles = StyleSheet.create({
  onBreak: { ...typeface('medium', 12, colors.warningText), textAlign: textStart },
});
