import { saysWhatWasSent } from '@/api/alike';
import { client } from '@/api/client';
import {
  createNewEmployeeSalaryMutation,
  createNewFlexEmployeeSalaryMutation,
  GET_EMPLOYEE_FORM_DATA,
} from '@/api/documents/employee-form';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { today } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import { discard } from '@/platform/uploads';
import {
  type Hiring,
  serializeNewEmployeeMutationVariabels,
  serializeNewFlexEmployeeMutationVariabels,
} from './employeeInput';

/** Makes the employee, once. */
export function hireEmployee(attempts: Attempts, hiring: Hiring, onSend: () => void) {
  const { force_email, ...entered } = hiring.form;
  return sendNew(attempts, {
    entered,
    // Whoever may hire sees others only among the possible managers, of whom a new one needn't be.
    async list() {
      const offered = await askService(GET_EMPLOYEE_FORM_DATA, { attendanceProfileDate: today() });
      return { data: offered.managers, pagination: null };
    },
    isSent: ({ name }) => saysWhatWasSent([name, entered.name.trim()]),
    async send(): Promise<{ id?: string | null }> {
      onSend();
      if (entered.workdayType === 'flexible') {
        await client.mutate({
          mutation: createNewFlexEmployeeSalaryMutation,
          variables: serializeNewFlexEmployeeMutationVariabels(hiring),
        });
      } else {
        await client.mutate({
          mutation: createNewEmployeeSalaryMutation,
          variables: serializeNewEmployeeMutationVariabels(hiring),
        });
      }
      discard(withoutGaps([entered.user_image?.upload]));
      return {};
    },
  });
}
