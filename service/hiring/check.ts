import { withoutGaps } from '@/foundation/withoutGaps';
import type { Company } from '../company';
import { invalid } from '../errors';
import { mainLeaveProfile } from './leaves';
import { type OwnField, offersOf } from './offers';
import { phoneOf, type Sent } from './sent';
import type { Work } from './work';

type Faults = Record<string, string | false | undefined>;

const isDay = (text: string | null | undefined) => /^\d{4}-\d\d-\d\d$/.test(text ?? '');

/** What is wrong with the login; an address in use may be confirmed. */
function loginFaults({ people }: Company, input: Sent['input']): Faults {
  if (input.has_credentials !== 1) return {};
  const { email } = input;
  const phone = phoneOf(input);
  const isUsed = people.some((person) => email && person.email === email);
  return {
    email:
      (!email && !phone && 'Please provide either an email or phone number') ||
      (email && !/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email) && 'The email must be a valid email address.') ||
      undefined,
    phone: people.some((person) => phone && person.phone === phone) && 'The phone has already been taken.',
    force_email: isUsed && !input.force_email && 'The email has already been taken.',
  };
}

function isAsked({ only }: OwnField, input: Sent['input']) {
  const chosen = { offices: input.office_id, departments: input.department_id, positions: input.position_id };
  return !only || only.ids.includes(chosen[only.of] ?? '');
}

function missingField(company: Company, input: Sent['input']) {
  const given = new Map(
    withoutGaps(input.company_custom_fields).map((field) => [field.company_custom_field_id, field.value]),
  );
  return offersOf(company).fields.find(
    (field) =>
      field.isRequired && field.kind !== 'checkbox' && isAsked(field, input) && !given.get(field.id)?.trim(),
  );
}

/** Refuses what can't be hired, naming each field. */
export function check(company: Company, sent: Sent, work: Work | undefined) {
  const { input, isFlexible } = sent;
  const unknown = (records: readonly { id: string }[], id: string | null | undefined, name: string) =>
    !records.some((record) => record.id === id) && `The ${name} is required.`;
  const leaves = mainLeaveProfile(company, input.permissionLeavesBreakSettingId);
  const field = missingField(company, input);
  const faults: Faults = {
    name: !input.name?.trim() && 'The name is required.',
    starts_at: !isDay(input.starts_at) && 'The start date is required.',
    office_id: unknown(company.workplaces, input.office_id, 'office'),
    department_id: unknown(company.departments, input.department_id, 'department'),
    position_id: unknown(company.positions, input.position_id, 'position'),
    manager_id: unknown(company.people, input.manager_id, 'manager'),
    role_id: unknown(offersOf(company).roles, input.role_id, 'role'),
    permissionLeavesBreakSettingId:
      leaves?.isFlexible !== isFlexible && 'The leave and break profile is required.',
    attendanceType: !work && 'The attendance profile or work group is required.',
    company_custom_fields: field && `${field.name} is required.`,
    ...loginFaults(company, input),
  };
  const found = Object.entries(faults).flatMap(([name, fault]) =>
    fault ? [[`input.${isFlexible ? 'flex_user_input' : 'user_input'}.${name}`, [fault]]] : [],
  );
  if (found.length > 0) throw invalid(Object.fromEntries(found));
}
