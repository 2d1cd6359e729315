/*
 * Answers the menus of the hiring form and takes in new employees. The queries read the company's
 * workplaces, departments and offers and shape them into answers; those that accept a page size go
 * through one shared helper. Both mutations mark their input as fixed or flexible and hand it to
 * one function, which checks rights, room, payment and picture before it stores the picture and
 * hires. They differ in their answer: one gives the person bare, the other under user.
 */
import type { Person } from '../company';
import { type Context, caller } from '../context';
import { invalid, refusal } from '../errors';
import { pageOf } from '../lists';
import { DAYS, FIXED_AMOUNT, HOURS } from '../pay/adjustments/adjustments';
import { officeAnswer, userAnswer } from '../people/people';
import { callerWith } from '../rights';
import type { Input, Mutations, Queries } from '../types';
import { countryAnswer, fieldAnswer, officeWithTerms, workProfileAnswer } from './answers';
import { hire } from './hire';
import { leaveProfileAnswer } from './leaves';
import { offersOf } from './offers';
import { checkPayment, type Payment } from './payment';
import type { Sent } from './sent';

interface Page {
  first?: number;
}

/** A list as menus ask for it: whole. */
function menuOf<Row>(context: Context, { first }: Page, rows: Row[]) {
  // The result is not needed here, only the call itself, which comes before the rows are paged.
  // Queries that return a bare list or a single record from the company's offers make this call
  // themselves.
  caller(context);
  // The page number is fixed at 1, so a caller can shorten a menu through first but can't leaf
  // through it.
  return { data: pageOf(rows, first, 1).data };
}

export const hiringQueries: Queries = {
  company_departments(page: Page, context) {
    const { company } = context;
    const departments = company.departments.map(({ id, name, parentId, managerId }) => {
      const manager = company.person(managerId);
      // A department for which no manager is found keeps the empty value, and userAnswer is not
      // called for it.
      return { id, name, parent_id: parentId, manager: manager && userAnswer(company, manager) };
    });
    return menuOf(context, page, departments);
  },

  company_attendance_profiles: (page: Page, context) =>
    menuOf(context, page, offersOf(context.company).profiles.map(workProfileAnswer)),

  company_offices(page: Page, context) {
    const { company } = context;
    return menuOf(
      context,
      page,
      company.workplaces.map((office) => officeWithTerms(company, office)),
    );
  },

  locations_menu(page: Page, context) {
    const { company } = context;
    return menuOf(
      context,
      page,
      company.workplaces.map((office) => officeAnswer(company, office)),
    );
  },

  PermissionLeavesBreakSettingsForMenu: (page: Page, context) =>
    menuOf(context, page, offersOf(context.company).leaveProfiles.map(leaveProfileAnswer)),

  flex_work_groups_menu(_: never, context) {
    caller(context);
    return offersOf(context.company).flexGroups.map(({ id, name }) => ({ id, name }));
  },

  flexWorkTeams(page: Page, context) {
    // Flattens the groups into one list of teams, each with the id and name of its group. A group
    // without teams adds nothing: one with Hotline and one with no teams give a single row.
    const teams = offersOf(context.company).flexGroups.flatMap((group) =>
      group.teams.map((team) => ({ ...team, flexWorkGroup: { id: group.id, name: group.name } })),
    );
    return menuOf(context, page, teams);
  },

  countries(_: never, context) {
    caller(context);
    return offersOf(context.company).countries.map(countryAnswer);
  },

  country({ id }: { id: string }, context) {
    caller(context);
    const found = offersOf(context.company).countries.find((country) => country.id === id);
    // An unknown id is answered with undefined, not with an error.
    return found && countryAnswer(found);
  },

  companyCustomFields(_: never, context) {
    caller(context);
    const { company } = context;
    // The position in the company's list is passed along as the order, so moving a field in that
    // list changes what is answered.
    return offersOf(company).fields.map((field, order) => fieldAnswer(company, field, order));
  },

  // The ids are the constants that pay adjustments use, so both places must go on sharing them;
  // only the labels are written here.
  payment_factors: () => [
    { id: FIXED_AMOUNT, factor: 'Fixed Amount' },
    { id: DAYS, factor: 'Days' },
    { id: HOURS, factor: 'Hours' },
  ],

  getCompanySettingMenu(_: never, context) {
    caller(context);
    return {
      id: context.company.id,
      probation_unit: 'months',
      probation_value: 3,
      allow_linked_shifts: true,
    };
  },

  // Salaries of new employees are reckoned elsewhere: nothing is kept to copy from.
  monthOptions: () => [],
  regulation_types: () => [],
  presets_menu: () => [],
};

/** Only some of those who may hire may say how somebody is paid. */
async function hireFrom(context: Context, sent: Sent, payment: Payment): Promise<Person> {
  const { company } = context;
  callerWith(context, 'ADD_EDIT_DELETE_EMPLOYEES', 'BUSINESS_PARTNER_PRIVILEGES');
  // Asked only when a payment was sent, so somebody can be hired without one by a caller who lacks
  // the salary right.
  if (payment) callerWith(context, 'ADD_EMPLOYEE_SALARY_CONFIGURATION', 'BUSINESS_PARTNER_PRIVILEGES');
  if (!company.takesNewEmployees) throw refusal('Your subscription has no room for another employee');
  // Runs before the upload is kept, so a refused payment leaves no picture behind.
  checkPayment(company, sent.input.office_id, payment);
  const picture = sent.input.user_image;
  // The prefix covers every image type, so image/png passes and application/pdf is refused.
  if (picture?.type && !picture.type.startsWith('image/')) {
    throw invalid({ 'input.user_image': ['The picture must be an image.'] });
  }
  // Kept last of all before hiring, because hire needs the id of the stored file; without a
  // picture it gets undefined.
  const pictureId = picture ? await company.keepUpload(picture) : undefined;
  return hire(company, sent, pictureId);
}

export const hiringMutations: Mutations = {
  async store_user_with_user_salary_config({ input }: { input: Input<'StoreUserInput'> }, context) {
    // The literal false ties the input to the fixed-hours form of Sent, by which later code tells
    // the two kinds apart. Missing input becomes an empty record, so that reading its fields
    // doesn't throw.
    const sent = { isFlexible: false as const, input: input.user_input ?? {} };
    return userAnswer(context.company, await hireFrom(context, sent, input.user_payment));
  },

  async store_flex_user_with_user_salary_config({ input }: { input: Input<'StoreFlexUserInput'> }, context) {
    const sent = { isFlexible: true as const, input: input.flex_user_input ?? {} };
    const person = await hireFrom(context, sent, input.user_payment);
    return { user: userAnswer(context.company, person) };
  },
};
