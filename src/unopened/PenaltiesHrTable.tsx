/*
 * Draws the head and the rows of a table of penalties as two separate components, which the caller
 * puts together. They line up because both use the same row style and the same flex widths. Values
 * that are missing show as two dashes.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { openAbove } from '@/components/navigate';
import { Press } from '@/components/press/Press';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { textKey } from '@/foundation/i18n';
import { PRIVILEGES } from '@/foundation/privileges';
import { shownDate } from '@/foundation/shownDate';
import { isEven, nameShorten } from '@/foundation/text';
import { textStart } from '@/platform/direction';
import type { PenaltyRecord } from '@/screens/penalties/penalty';

/**
 * Shares of a row: 2 + 2 + 1 + 1.5 + 1.5 make 8, so the employee's column gets a quarter of what
 * padding and gaps leave.
 */
const wide = { flex: 2 };
const middle = { flex: 1.5 };
const narrow = { flex: 1 };

/**
 * The order and widths must match the cells of `PenaltiesHrRow`, which are written out there one
 * by one.
 */
const columns = [
  { title: textKey('employee'), width: wide },
  { title: textKey('date'), width: wide },
  { title: textKey('value'), width: narrow },
  { title: textKey('from'), width: middle },
  { title: textKey('type'), width: middle },
];

/** The titles over the rows of penalties, for wide windows. */
export function PenaltiesHrTableHead() {
  const { t } = useTranslation();
  return (
    <View role="row" style={styles.row}>
      {columns.map(({ title, width }) => (
        <Text key={title} role="columnheader" style={[styles.title, width]}>
          {t(title)}
        </Text>
      ))}
    </View>
  );
}

interface PenaltiesHrRowProps extends PenaltyRecord {
  /** Its place in the table. */
  order: number;
}

/** One penalty in a line; the name leads to the employee for those who may see them. */
export function PenaltiesHrRow({ order, ...penalty }: PenaltiesHrRowProps) {
  const { t } = useTranslation();
  // Without an employee or user both are undefined: the name shows as dashes and a press does
  // nothing.
  const { id: emp_id, name } = penalty.employee?.user ?? {};
  // Used twice: inside the link, and alone for those who may not open the employee.
  const shortName = <UserText style={styles.text}>{nameShorten(name) ?? '--'}</UserText>;
  // The translation keys are in lower case, so "SALARY" is looked up as "salary"; null and an
  // empty text give dashes.
  const named = (text: string | null) => (text ? t(text.toLowerCase()) : '--');

  // The link passes on the whole penalty, with the employee's `emp_id` and `name` set last so that
  // they win over fields of the same name. `order` was taken out before and serves only the
  // shading.
  return (
    <View role="row" style={[styles.row, isEven(order) && styles.even]}>
      <View role="cell" style={wide}>
        <HasPrivileges reqireMain={[PRIVILEGES.VIEW_EMPLOYEE_PROFILES]} allowBP altChildren={shortName}>
          <Press
            role="link"
            onPress={() => emp_id && openAbove('EmployeeDetails', { ...penalty, emp_id, name: name ?? '' })}
            hasRoom
          >
            {shortName}
          </Press>
        </HasPrivileges>
      </View>
      <Text role="cell" style={[styles.text, wide]}>
        {shownDate(penalty.date, 'DD/MM/YYYY')}
      </Text>
      <Text role="cell" style={[styles.text, narrow]}>
        {penalty.quantity ?? '--'}
      </Text>
      <Text role="cell" style={[styles.text, middle]}>
        {named(penalty.deducted_from)}
      </Text>
      <Text role="cell" style={[styles.text, middle]}>
        {named(penalty.penalty_reason)}
      </Text>
    </View>
  );
}

/**
 * `even` follows `row` in the style list, so its background replaces the card colour.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 15,
    paddingVertical: 12,
    backgroundColor: colors.card,
  },
  even: { backgroundColor: 'rgba(245, 245, 245, 0.38)' },
  title: { ...typeface('medium', 13, colors.dark), textAlign: textStart, textTransform: 'capitalize' },
  text: { ...typeface('regular', 13, colors.text), textAlign: textStart },
});
