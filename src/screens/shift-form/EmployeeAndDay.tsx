import { View } from 'react-native';
import { Card } from '../../components/Card';
import { DatePicker } from '../../components/dates/DatePicker';
import { FieldError } from '../../components/FieldError';
import { Labelled } from '../../components/Labelled';
import { SelectModal } from '../../components/select/SelectModal';
import { colors } from '../../components/styles';
import { UserText } from '../../components/UserText';
import { shownDate } from '../../foundation/shownDate';
import { dayText } from '../../foundation/time';
import { withoutGaps } from '../../foundation/withoutGaps';
import type { ShiftSection } from './ShiftSection';

interface Employee {
  id: string | null;
  name: string | null;
  work_day_type: string | null;
}

interface EmployeeAndDayProps extends ShiftSection {
  /** Given from the start, like the day: else they are chosen here. */
  name: string | null | undefined;
  day: string | null | undefined;
  /** The template of the wished shift. */
  template: string | null | undefined;
  employees: readonly (Employee | null)[] | null | undefined;
}

/** Whose shift it is, and on which day. */
export function EmployeeAndDay({
  name,
  day,
  template,
  employees,
  form,
  change,
  isFlex,
  errors,
}: EmployeeAndDayProps) {
  const kind = isFlex ? 'Flex' : 'Fixed';
  return (
    <Card>
      {name === undefined ? (
        <View>
          <SelectModal
            label="employee"
            data={withoutGaps(employees).filter(({ work_day_type }) => work_day_type === kind)}
            optionLabel="name"
            optionVal="id"
            searchable
            placeholder="select employee"
            borderColor={errors.employee_id ? colors.danger : undefined}
            value={form.employee_id}
            onChange={(id) => id && change({ employee_id: id })}
          />
          <FieldError>{errors.employee_id}</FieldError>
        </View>
      ) : (
        <Labelled label="employee">{name}</Labelled>
      )}
      {template && <UserText>{template}</UserText>}
      {day === undefined ? (
        <View>
          <DatePicker
            label="date"
            placeholder="select date"
            value={form.date}
            onChange={(picked) => change({ date: dayText(picked) })}
          />
          <FieldError>{errors.date}</FieldError>
        </View>
      ) : (
        <Labelled label="date">{shownDate(day, 'DD/MM/YYYY')}</Labelled>
      )}
    </Card>
  );
}
