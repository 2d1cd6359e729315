/*
 * Shows whose shift it is and on which day, as plain text where that is settled and as an input
 * where it isn't. The two are decided separately: a name or day of undefined brings up its input,
 * which writes into the form through change. Below them come the template and the replaced shifts,
 * if there are any.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { DatePicker } from '@/components/dates/DatePicker';
import { Labelled } from '@/components/form/Labelled';
import { Card } from '@/components/looks/Card';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { SelectModal } from '@/components/select/SelectModal';
import { filledIn } from '@/foundation/filledIn';
import { shownDate } from '@/foundation/shownDate';
import type { ShiftSection } from './ShiftSection';

interface Employee {
  id: string | null;
  name: string | null;
  /**
   * Compared with 'Flex' or 'Fixed' to the letter; an employee with null here matches neither and
   * isn't listed.
   */
  work_day_type: string | null;
}

/**
 * ShiftSection brings the form, its change function, isFlex and the errors; the props added here
 * are for showing and choosing.
 */
interface EmployeeAndDayProps extends ShiftSection {
  /** Given from the start, like the day: else they are chosen here. */
  name: string | null | undefined;
  /**
   * Only undefined opens the date picker. A null counts as given and goes to shownDate.
   */
  day: string | null | undefined;
  /** The template of the wished shift. */
  template: string | null | undefined;
  /**
   * Needed only where the employee is chosen here; with a given name the list isn't used.
   */
  employees: readonly (Employee | null)[] | null | undefined;
  /** The shifts that this one takes the place of, by name. */
  replaced?: readonly string[];
}

/** Whose shift it is, and on which day. */
export function EmployeeAndDay({
  name,
  day,
  template,
  employees,
  replaced = [],
  form,
  change,
  isFlex,
  errors,
}: EmployeeAndDayProps) {
  const { t } = useTranslation();
  // Limits the list to people with the same kind of hours as the shift. Switching the kind changes
  // who is listed, but an employee_id already in the form isn't cleared here.
  const kind = isFlex ? 'Flex' : 'Fixed';
  // An empty choice of employee is ignored, so the form keeps the one it had; the date is passed
  // on as it comes. The names of replaced shifts are joined into one text: ['Early', 'Late'] fills
  // in as "Early, Late".
  return (
    <Card>
      {name === undefined ? (
        <SelectModal
          label="employee"
          data={employees}
          optionLabel="name"
          optionVal="id"
          isListed={({ work_day_type }) => work_day_type === kind}
          searchable
          placeholder="select employee"
          error={errors.employee_id}
          value={form.employee_id}
          onChange={(id) => id && change({ employee_id: id })}
        />
      ) : (
        <Labelled label="employee">{name}</Labelled>
      )}
      {template && <UserText style={styles.text}>{template}</UserText>}
      {day === undefined ? (
        <DatePicker
          label="date"
          placeholder="select date"
          value={form.date}
          onChange={(date) => change({ date })}
          error={errors.date}
        />
      ) : (
        <Labelled label="date">{shownDate(day, 'DD/MM/YYYY')}</Labelled>
      )}
      {replaced.length > 0 && (
        <UserText style={styles.text}>
          {filledIn(t('Takes the place of: {{shifts}}'), { shifts: replaced.join(', ') })}
        </UserText>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ text: typeface('regular', 14, colors.dark) });
