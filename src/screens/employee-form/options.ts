import type { GET_EMPLOYEE_FORM_DATA } from '@/api/documents/employee-form';
import { isRecord } from '@/api/errors';
import type { ResultOf } from '@/api/graphql';
import { EMAIL_FIELD, WeekendDays } from '@/foundation/constants';
import { textKey } from '@/foundation/i18n';
import { withoutGaps } from '@/foundation/withoutGaps';
import { type EmployeeFormState, type Payment, shownOf } from './employeeForm';
import { countryFields } from './general/countryFields';
import type { CountryOptions } from './payment/countryOptions';

/** What can be chosen from; nothing before it has arrived. */
export type FormOptions = Partial<ResultOf<typeof GET_EMPLOYEE_FORM_DATA>> | undefined;

const byId = <Row extends { id: string | null }>(
  rows: readonly (Row | null)[] | null | undefined,
  id: string | null | undefined,
) => withoutGaps(rows).find((row) => id && row.id === id);

// The office

export const officeOf = ({ office_id }: EmployeeFormState, options: FormOptions) =>
  byId(options?.company_offices?.data, office_id);

export const countryFieldsOf = (form: EmployeeFormState, options: FormOptions) =>
  countryFields[officeOf(form, options)?.country?.id ?? ''] ?? [];

const intervals = [
  { value: 'monthly', label: textKey('Month'), name: 'month' },
  { value: 'weekly', label: textKey('Week'), name: 'week' },
];

function listIn(json: string | null | undefined): unknown[] {
  try {
    const list: unknown = JSON.parse(json ?? '');
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}

/** How often the office pays; nothing where it doesn't say. */
export function paymentIntervals(form: EmployeeFormState, options: FormOptions) {
  const names = listIn(officeOf(form, options)?.payment_intervals).map((name) => String(name).toLowerCase());
  return names.length > 0 ? intervals.filter(({ name }) => names.includes(name)) : undefined;
}

// The attendance profile

/** Who works by shifts has none, whatever was chosen before. */
const profileOf = (form: EmployeeFormState, options: FormOptions) =>
  shownOf(form).hasShifts ? undefined : byId(options?.company_attendance_profiles?.data, form.att_profile_id);

/** In which directions the profile lets employees have workplaces of their own. */
export function customLocations(form: EmployeeFormState, options: FormOptions) {
  const profile = profileOf(form, options);
  const { allow_locations_custom_override, sign_out_locations_custom_override, same_policies } =
    profile?.activeConfiguration ?? {};
  return {
    sign_in: Boolean(allow_locations_custom_override),
    sign_out: Number(sign_out_locations_custom_override) !== 0 && Number(same_policies) === 0,
    /** Without them no weekday is offered. */
    hasWorkdays: Boolean(profile?.workdays),
  };
}

/** The days of the profile, which come as a list or as a text that names them. */
export function homeDays(form: EmployeeFormState, options: FormOptions) {
  const workdays: unknown = profileOf(form, options)?.workdays;
  const named = isRecord(workdays) ? Object.values(workdays) : String(workdays ?? '');
  return WeekendDays.filter(({ value }) => named.includes(value));
}

// The work group

export const workGroups = ({ workdayType }: EmployeeFormState, options: FormOptions) =>
  workdayType === 'flexible' ? options?.flex_work_groups_menu : options?.work_groups_menu;

/** The teams of the chosen group. */
export const workTeams = ({ workdayType, workGroupId }: EmployeeFormState, options: FormOptions) =>
  workdayType === 'flexible'
    ? withoutGaps(options?.flexWorkTeams?.data).filter(
        ({ flexWorkGroup }) => flexWorkGroup?.id === workGroupId,
      )
    : withoutGaps(options?.workTeams?.data).filter(({ workGroup }) => workGroup?.id === workGroupId);

// The leave profile

/** The chosen profile of leaves and breaks, its versions, and which of them counts. */
export function leaveProfile(form: EmployeeFormState, options: FormOptions) {
  const profiles = options?.company_leaves_breaks?.data;
  const main = byId(profiles, form.mainPermissionLeavesBreakSettingId);
  const versions = main ? [main, ...withoutGaps(main.children)] : [];
  const version =
    byId(profiles, form.permissionLeavesBreakSettingId) ??
    byId(versions, form.permissionLeavesBreakSettingId);
  const { allow_annual_leaves, allowed_emergency_leaves } = version?.annualLeaveSetting ?? {};
  const allowed_sick_leaves = version?.sickLeaveSetting?.allowed_sick_leaves;
  return {
    offered: withoutGaps(profiles).filter(({ applicable_type }) => applicable_type === form.workdayType),
    versions,
    hasAnnual: Boolean(allow_annual_leaves),
    hasEmergency: Boolean(allowed_emergency_leaves),
    hasSick: Boolean(allowed_sick_leaves) && allowed_sick_leaves !== '0',
    hasBalances: Boolean(allow_annual_leaves || allowed_emergency_leaves || allowed_sick_leaves),
    /** Those that begin with a balance. All versions have those of the main profile. */
    custom: withoutGaps(main?.companyCustomLeave).flatMap(({ id, name, allow_balance }) =>
      allow_balance && id && name ? [{ id, name }] : [],
    ),
  };
}

// The company's own fields

type FieldDefinition = NonNullable<NonNullable<NonNullable<FormOptions>['companyCustomFields']>[number]>;

const appliesTo = (
  { apply_to, position_ids, department_ids, office_ids }: FieldDefinition,
  { position_id, department_id, office_id }: EmployeeFormState,
) =>
  apply_to === 'ALL_USERS' ||
  (apply_to === 'SELECTED_POSITIONS' && Boolean(position_ids?.includes(position_id))) ||
  (apply_to === 'SELECTED_DEPARTMENTS' && Boolean(department_ids?.includes(department_id))) ||
  (apply_to === 'SELECTED_OFFICES' && Boolean(office_ids?.includes(office_id)));

const kinds = ['1', '2', '3', '4', '5', '6', '7', '8'];

/** The company's own fields that this employee has. */
export const customFields = (form: EmployeeFormState, options: FormOptions) =>
  withoutGaps(options?.companyCustomFields).flatMap((field) => {
    const kind = field.customField?.id ?? '';
    return field.id && kinds.includes(kind) && appliesTo(field, form)
      ? [{ ...field, id: field.id, kind }]
      : [];
  });

export type CustomField = ReturnType<typeof customFields>[number];

/** Those of them with a rule. */
export const validatedFields = (form: EmployeeFormState, options: FormOptions) =>
  customFields(form, options).filter(({ is_required, kind }) => is_required || kind === EMAIL_FIELD);

// What is chosen

type Menu = readonly ({ id: string | null } | null)[] | null | undefined;

const offered = (list: Menu, id: string | null) => byId(list, id)?.id ?? null;

/** What was chosen from the lists and still stands there: nobody could read anything else. */
function stillOffered(form: EmployeeFormState, options: NonNullable<FormOptions>) {
  const { managers } = options;
  const leaves = leaveProfile(form, options);
  return {
    office_id: offered(options.company_offices?.data, form.office_id) ?? '',
    department_id: offered(options.company_departments?.data, form.department_id) ?? '',
    position_id: offered(options.companyPositionsMenu, form.position_id) ?? '',
    role_id: offered(options.user?.availableAccessLevels, form.role_id) ?? '',
    manager_id: offered(managers, form.manager_id) ?? '',
    copied_managers: form.copied_managers.filter((id) => offered(managers, id)),
    nationality_id: offered(options.countries, form.nationality_id ?? null) ?? undefined,
    att_profile_id: offered(options.company_attendance_profiles?.data, form.att_profile_id),
    workGroupId: offered(workGroups(form, options), form.workGroupId),
    workTeamId: offered(workTeams(form, options), form.workTeamId),
    mainPermissionLeavesBreakSettingId: offered(leaves.offered, form.mainPermissionLeavesBreakSettingId),
    permissionLeavesBreakSettingId: offered(leaves.versions, form.permissionLeavesBreakSettingId),
  };
}

const noCountryFields = {
  national_id: null,
  insurance_number: null,
  total_income_amount: null,
  total_tax_amount: null,
  number_id: null,
  residency_number: null,
};

/** Whether the employee gets their money through a bank or the like, which differ between countries. */
export const isPaidThrough = ({ payment_method }: Payment) =>
  payment_method !== null && payment_method !== 'cash';

/**
 * The form as it is shown and sent, once the lists are there: what has gone, or the present office or attendance profile doesn't
 * offer, counts as not chosen, what they don't ask for as not entered, the only way to be paid as chosen, and the company's own
 * fields begin with their defaults.
 */
export function withinOptions(
  form: EmployeeFormState,
  options: FormOptions,
  country: CountryOptions,
): EmployeeFormState {
  if (!options) return form;
  const { payment } = form;
  const places = customLocations(form, options);
  const workplaces = withoutGaps(options.company_offices_workplaces).map(({ value }) => value);
  const days = homeDays(form, options).map(({ value }) => String(value));
  const isOffered = (key: string) =>
    places.hasWorkdays && places[key.endsWith('_sign_in_location') ? 'sign_in' : 'sign_out'];
  const paid = paymentIntervals(form, options) ?? [];
  const interval = paid.length === 1 ? paid[0] : paid.find(({ value }) => value === form.payment_interval);
  return {
    ...form,
    ...stillOffered(form, options),
    ...noCountryFields,
    ...Object.fromEntries(countryFieldsOf(form, options).map(({ field }) => [field, form[field]])),
    custom_fields: Object.fromEntries(
      customFields(form, options).map(({ id, default_value }) => [
        id,
        form.custom_fields[id] ?? default_value ?? '',
      ]),
    ),
    home_days: form.home_days.filter((day) => days.includes(day)),
    payment_interval: interval?.value ?? null,
    // Another country has others, which may be on their way.
    payment:
      country === undefined
        ? payment
        : {
            ...payment,
            bank_id: offered(country?.banks, payment.bank_id),
            prepaid_card_id: offered(country?.prepaidCards, payment.prepaid_card_id),
            phone_wallet_id: offered(country?.phoneWallets, payment.phone_wallet_id),
          },
    inOutLocations: Object.fromEntries(
      Object.entries(form.inOutLocations)
        .filter(([key]) => isOffered(key))
        .map(([key, ids]) => [key, ids.filter((id) => workplaces.includes(id))]),
    ),
  };
}
