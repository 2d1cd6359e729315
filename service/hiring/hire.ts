import { phoneUserName } from '../../src/components/phone/phoneNumber';
import { withoutGaps } from '../../src/foundation/withoutGaps';
import { giveShift } from '../assignments/assignments';
import { addDays, daysBetween, weekdayOf } from '../clock';
import { type Company, makePerson, makeProfile, type Person, type QuestionForm } from '../company';
import { invalid } from '../errors';
import { salariesOf } from '../pay/salaries';
import type { Input } from '../types';
import { weekdayNamed } from './answers';
import { mainLeaveProfile } from './leaves';
import { type OwnField, offersOf } from './offers';

/** A new employee as the form sends them, with fixed work timings or on flexible hours. */
export type Sent =
  { isFlexible: false; input: Input<'UserInput'> } | { isFlexible: true; input: Input<'FlexUserInput'> };

type Work = Pick<Person, 'profile' | 'shifts' | 'daysOff'>;

type Faults = Record<string, string | false | undefined>;

/** How long workplaces by the day of the week are planned ahead. */
const DAYS_AHEAD = 366;

const isDay = (text: string | null | undefined) => /^\d{4}-\d\d-\d\d$/.test(text ?? '');

const phoneOf = ({ phone, country_short_name }: Sent['input']) =>
  phone &&
  phoneUserName({ country: (country_short_name ?? '').toLowerCase(), number: phone.replace(/\D/g, '') });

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
function check(company: Company, sent: Sent, work: Work | undefined) {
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

export const questionForms = ({ people }: Company): QuestionForm[] => [
  ...new Set(people.flatMap(({ profile }) => withoutGaps([profile.checkInForm, profile.checkOutForm]))),
];

/** By the working days of a profile. */
function officeWork(company: Company, input: Input<'UserInput'>): Work | undefined {
  const id = input.attendanceType?.attendanceProfileId;
  const profile = offersOf(company).profiles.find(({ rules }) => rules.id === id);
  if (!profile) return undefined;
  const shift = {
    id: company.nextId(),
    configuration: 'AttendanceProfileWorkTiming',
    timingIds: profile.timingIds,
    workplaceIds: withoutGaps([input.office_id]),
  };
  const daysOff = [0, 1, 2, 3, 4, 5, 6].filter((weekday) => !profile.workdays.includes(weekday));
  return { profile: profile.rules, shifts: [shift], daysOff };
}

/** By the timings and workplaces of a work group. */
function groupWork(company: Company, { attendanceType: type }: Input<'UserInput'>): Work | undefined {
  const group = company.workGroups.find(({ id }) => id === type?.workGroupId);
  if (!group) return undefined;
  const form = (id: string | null | undefined) => questionForms(company).find((known) => known.id === id);
  const checkIns = type?.checkin_setting;
  const profile = makeProfile({
    id: company.nextId(),
    name: group.name,
    allowsCheckIns: type?.allowMultipleCheckIns ?? false,
    checkInForm: form(type?.checkInFormId),
    checkOutForm: form(type?.checkOutFormId),
    checkInFaces: checkIns
      ? {
          id: company.nextId(),
          in: checkIns.face_recognition_check_in ?? false,
          out: checkIns.face_recognition_check_out ?? false,
        }
      : undefined,
  });
  const isWhole = (id: string) => company.timings.some((timing) => timing.id === id && !timing.isHalf);
  const shift = {
    id: company.nextId(),
    configuration: 'ScheduleDetailEmployee',
    timingIds: group.timingIds.filter(isWhole),
    workplaceIds: group.workplaceIds,
  };
  return { profile, shifts: [shift], daysOff: offersOf(company).weekend };
}

/** Without a group, by the company's first template. */
function flexibleWork(company: Company, input: Input<'FlexUserInput'>): Work {
  const { flexGroups, weekend } = offersOf(company);
  const group = flexGroups.find(({ id }) => id === input.attendanceType?.flex_work_group_id);
  const shift = {
    id: company.nextId(),
    configuration: 'FlexScheduleDetailEmployee',
    timingIds: withoutGaps([group?.templateId ?? company.templates[0]?.id]),
    workplaceIds: withoutGaps([input.office_id]),
  };
  return {
    profile: makeProfile({ id: company.nextId(), name: 'Flexible hours' }),
    shifts: [shift],
    daysOff: weekend,
  };
}

function workOf(company: Company, { isFlexible, input }: Sent) {
  if (isFlexible) return flexibleWork(company, input);
  return input.attendanceType?.type === 'shifts' ? groupWork(company, input) : officeWork(company, input);
}

function balanceOf(company: Company, input: Sent['input']): Person['balance'] {
  const { annual_leaves, emergency_leaves, sick_leaves, custom_balance } = input.beginning_balance ?? {};
  const leaves = mainLeaveProfile(company, input.permissionLeavesBreakSettingId)?.ownLeaves ?? [];
  return {
    ...makePerson({ id: '', name: '' }).balance,
    annual: Number(annual_leaves ?? 0),
    emergency: Number(emergency_leaves ?? 0),
    sick: Number(sick_leaves ?? 0),
    custom: withoutGaps(custom_balance).flatMap(({ balance_type_id, quantity }) =>
      leaves
        .filter(({ id }) => id === balance_type_id)
        .map(({ name }) => ({ name, quantity: quantity ?? 0 })),
    ),
  };
}

/** Somebody with places of their own on some weekdays signs in there, and elsewhere on the others. */
function givePlaces(company: Company, person: Person, places: Sent['input']['workday_locations']) {
  const [usual] = person.shifts;
  const days = daysBetween(person.startsAt, addDays(person.startsAt, DAYS_AHEAD)).filter(
    (day) => !company.holidays.includes(day) && !person.daysOff.includes(weekdayOf(day)),
  );
  for (const { workday, type, locations_id } of withoutGaps(places)) {
    if (!usual || type !== 'sign_in') continue;
    const { id: _, ...shift } = usual;
    for (const day of days.filter((one) => weekdayOf(one) === weekdayNamed(workday))) {
      giveShift(company, person, day, { ...shift, isInstead: true, workplaceIds: withoutGaps(locations_id) });
    }
  }
}

function joinGroup(company: Company, person: Person, { isFlexible, input }: Sent) {
  if (isFlexible || input.attendanceType?.type !== 'shifts') return;
  const { workGroupId, workTeamId } = input.attendanceType;
  const group = company.workGroups.find(({ id }) => id === workGroupId);
  const team = group?.teams.find(({ id }) => id === workTeamId);
  (team ?? group)?.memberIds.push(person.id);
}

/** Takes somebody on: from the start date they work, and may log in at once. */
export function hire(company: Company, sent: Sent, pictureId: string | undefined): Person {
  const work = workOf(company, sent);
  check(company, sent, work);
  const { input, isFlexible } = sent;
  const { roles, password } = offersOf(company);
  const role = roles.find(({ id }) => id === input.role_id);
  const mayLogIn = input.has_credentials === 1;
  const isRemoteAllowed = input.attendanceType?.workRemotelySettings?.canWorkRemote ?? false;
  const person = makePerson({
    ...work,
    id: company.nextId(),
    name: input.name?.trim() ?? '',
    code: input.emp_code || undefined,
    email: (mayLogIn && input.email) || '',
    phone: (mayLogIn && phoneOf(input)) || '',
    password: mayLogIn && password ? password : crypto.randomUUID(),
    hasTemporaryPassword: true,
    isActive: input.active !== 0,
    isFlexible,
    rights: role?.rights ?? [],
    rightsOverManaged: role?.rightsOverManaged ?? [],
    managerId: input.manager_id ?? undefined,
    officeId: input.office_id ?? '',
    departmentId: input.department_id ?? undefined,
    positionId: input.position_id ?? undefined,
    leaveProfileId: input.permissionLeavesBreakSettingId ?? undefined,
    startsAt: input.starts_at ?? '',
    isOffRoster: !(input.display_roster ?? true),
    pictureId,
    balance: balanceOf(company, input),
    shifts: (work?.shifts ?? []).map((shift) => ({ ...shift, isRemoteAllowed })),
  });
  company.people.push(person);
  givePlaces(company, person, input.workday_locations);
  joinGroup(company, person, sent);
  salariesOf(company).set(person.id, { base: 0, allowances: [], isExternal: true });
  return person;
}
