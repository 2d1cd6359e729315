/*
 * Lets a person look up employees and sign others in or out. The directory settles what the caller
 * may see, filters the company's people by that and by the input, and only then cuts out a page.
 * The mutations find their subject through one shared check before any record is touched, hand the
 * work to the onBehalf module and answer with the record. Signing out also brings up overtime.
 */
import type { Person } from '../../company';
import { type Context, caller } from '../../context';
import { missingRight } from '../../errors';
import { pageOf } from '../../lists';
import { departmentsAbove } from '../../people/departments';
import { userAnswer } from '../../people/people';
import { bringUpOvertime } from '../../requests/overtime';
import { callerWith, has, manages, peopleUnder } from '../../rights';
import type { Input, Mutations, Queries } from '../../types';
import { openRecord } from '../day';
import { signInOnBehalf, signOutOnBehalf } from '../onBehalf';
import { signInOutAnswer } from './records';

interface Directory {
  first?: number;
  page?: number;
  input?: Input<'EmployeesDirectoryInput'> | null;
}

/** The departments whose people one may look up; without a list all. */
function departmentsOpenTo(asking: Person) {
  const seesAll = has(asking, 'VIEW_EMPLOYEE_DIRECTORY_IN_OTHER_DEPARTMENTS', 'BUSINESS_PARTNER_PRIVILEGES');
  return seesAll || !asking.departmentId ? undefined : [asking.departmentId];
}

export const boardQueries: Queries = {
  employees_directory({ first, page, input }: Directory, context) {
    const { company } = context;
    const asking = callerWith(
      context,
      'VIEW_EMPLOYEE_DIRECTORY_IN_MY_DEPARTMENT',
      'BUSINESS_PARTNER_PRIVILEGES',
    );
    const open = departmentsOpenTo(asking);
    const fitting = company.people.filter((person) => {
      // Both department tests use this list instead of the person's own department id, so somebody
      // fits as soon as one department in it does.
      const departments = departmentsAbove(company, person.departmentId);
      // A filter that is missing or false sets no condition. Being available means having an open
      // attendance record at this moment.
      return (
        person.isActive &&
        person.userType === 'Employee' &&
        (!open || departments.some((id) => open.includes(id))) &&
        (!input?.department_id || departments.includes(input.department_id)) &&
        (!input?.managed || manages(company, asking, person)) &&
        (!input?.available || openRecord(company, person) !== undefined)
      );
    });
    // Paging comes after filtering so that the totals count only fitting people, and only those on
    // the page are turned into answers.
    const { data, paginatorInfo } = pageOf(fitting, first, page);
    return { paginatorInfo, data: data.map((person) => userAnswer(company, person)) };
  },
};

/** Somebody else, for whom the signed-in person may sign in and out. */
function subordinate(context: Context, id: string | null | undefined) {
  const subject = context.company.person(id);
  const subjects = peopleUnder(context.company, caller(context), 'SIGN_IN_OUT_ON_BEHALF_OF_EMPLOYEES');
  // An unknown id and a person outside the caller's reach give the same error, so the answer does
  // not tell whether an id exists.
  if (!subject || !subjects.includes(subject)) throw missingRight();
  return subject;
}

export const boardMutations: Mutations = {
  sign_in_on_behalf({ input }: { input: Input<'SignInOnBehalfInput'> }, context) {
    const { company } = context;
    const record = signInOnBehalf(company, subordinate(context, input.user_id), input);
    return signInOutAnswer(company, record);
  },

  sign_out_on_behalf({ input }: { input: Input<'SignOutOnBehalfInput'> }, context) {
    const { company } = context;
    const person = subordinate(context, input.user_id);
    const record = signOutOnBehalf(company, person, input);
    // Overtime is worked out from the record that signing out returns, so this cannot move before
    // it.
    bringUpOvertime(company, person, record);
    return signInOutAnswer(company, record);
  },
};
