import { allEmployeesQuery } from '@/api/documents/employees';
import { askService } from '@/components/answers/askService';
import { withoutGaps } from '@/foundation/withoutGaps';
import { boardVariables } from '../boardFilters';
import type { OnBehalfSlot } from '../entry';

/** What the board has by now about the day of an employee; nothing where it doesn't show them. */
export async function recordsOfDay({ id, name, date }: OnBehalfSlot) {
  const asked = { ...boardVariables({ working_status: 'All', date }, name ?? ''), employee_id: id };
  const { users } = await askService(allEmployeesQuery, asked);
  const employee = withoutGaps(users?.data).find((one) => one.id === id);
  return employee && withoutGaps(employee.emp_multiple_sign_ins);
}
