import { withoutGaps } from '@/foundation/withoutGaps';
import { giveHolidays, giveShift } from '../assignments/assignments';
import { addDays, everyDay, weekdayOf } from '../clock';
import { type Company, makePerson, type Person } from '../company';
import { salariesOf } from '../pay/salaries';
import { joinTeam } from '../schedules/schedules';
import { weekdayNamed } from './answers';
import { check } from './check';
import { mainLeaveProfile } from './leaves';
import { offersOf } from './offers';
import { phoneOf, type Sent } from './sent';
import { workOf } from './work';

/** How long workplaces by the day of the week are planned ahead. */
const DAYS_AHEAD = 366;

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
  const days = everyDay(person.startsAt, addDays(person.startsAt, DAYS_AHEAD)).filter(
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
  const { workGroupId, workTeamId, start } = input.attendanceType;
  const group = company.workGroups.find(({ id }) => id === workGroupId);
  const team = group?.teams.find(({ id }) => id === workTeamId);
  if (!team) group?.memberIds.push(person.id);
  else joinTeam(company, person, team, start && start > person.startsAt ? start : person.startsAt);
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
  giveHolidays(company, person);
  salariesOf(company).set(person.id, { base: 0, allowances: [], isExternal: true });
  return person;
}
