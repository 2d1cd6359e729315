import { type Approval, approvalsOf } from '../approvals';
import type { Company, Person } from '../company';

/** Longer absences need the word of the manager's manager too. */
const longAbsence = 5;

/** Whose word an absence of some days takes, in turn; nobody's in particular for those without a manager. */
export const approvalsFor = (company: Company, person: Person, days = 1): Approval[] =>
  approvalsOf(
    company,
    person,
    days >= longAbsence ? 2 : 1,
    'MANAGE_EMPLOYEE_REQUESTS',
    'BUSINESS_PARTNER_PRIVILEGES',
  );
