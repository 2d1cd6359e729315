import { allEmployeesQuery } from '@/api/documents/employees';
import { askService } from '@/components/answers/askService';
import { withoutGaps } from '@/foundation/withoutGaps';
import { boardVariables } from '../boardFilters';
import type { OnBehalfSlot } from '../entry';

/** What the board has by now about the day of an employee. */
export async function recordsOfDay({ id, date }: OnBehalfSlot) {
  const asked = { ...boardVariables({ working_status: 'All', date }, ''), employee_id: id };
  const { users } = await askService(allEmployeesQuery, asked);
  const employee = withoutGaps(users?.data).find((one) => one.id === id);
  return withoutGaps(employee?.emp_multiple_sign_ins);
}
