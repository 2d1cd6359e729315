/*
 * Turns the company's people, offices, files and forms into the shapes that clients receive. The
 * user's answer is the centre: the employment, profile, office and file answers hang from it. Many
 * fields that lead to other records are functions, worked out only when called, which lets a user
 * and their employment refer to each other without endless recursion. Today's attendance record,
 * by contrast, is looked up at once, since several plain fields read from it.
 */
import { openBreakOf, presentRecord, workingStatus } from '../attendance/day';
import { cardsOf } from '../attendance/dayCards';
import { cardAnswer } from '../attendance/resolvers/dayCards';
import { clockInAnswer, flag, signInOutAnswer } from '../attendance/resolvers/records';
import type { Company, KeptFile, Person, QuestionForm, Workplace } from '../company';
import type { Context } from '../context';
import { leavesAllowed } from '../hiring/leaves';
import { balancesOf } from '../petty-cash/pettyCash';
import { applicableTemplates, applicableTimings } from '../requests/resolvers/options';
import { idsOf } from '../rights';
import type { Answer } from '../types';

/**
 * The name is encoded because it may hold characters with a meaning in an address: "my photo.png"
 * becomes "my%20photo.png".
 */
const addressIn = ({ key, name }: KeptFile, { origin }: Context) =>
  `${origin}/storage/${key}/${encodeURIComponent(name)}`;

const storedFile = (file: KeptFile): Answer<'StoredFile'> => ({
  id: file.id,
  // The address needs the origin of the request, which is known only from the context, so it is
  // built when the field is asked for.
  path: (_: never, context) => addressIn(file, context),
});

/**
 * Gives undefined for a missing or unknown file id, without building an address.
 */
export function addressOf(context: Context, fileId: string | undefined) {
  const file = context.company.files.find(({ id }) => id === fileId);
  return file && addressIn(file, context);
}

export function fileAnswer(company: Company, id: string | undefined) {
  const file = company.files.find((kept) => kept.id === id);
  return file && storedFile(file);
}

function companyAnswer(company: Company): Answer<'Company'> {
  return {
    id: company.id,
    name: company.name,
    attendance_type: company.attendanceType,
    allow_cost_center: true,
    allow_biometric_device: true,
    canAddNewEmployee: company.takesNewEmployees,
    dont_allow_fake_location: company.refusesMockedPositions,
  };
}

/**
 * Null stands for a person without a workplace. When the company has no time zone of its own, the
 * one this process runs in is used.
 */
export function officeAnswer(company: Company, office: Workplace | undefined): Answer<'Office'> | null {
  if (!office) return null;
  return {
    id: office.id,
    name: office.name,
    address: office.address,
    time_zone: company.timeZone ?? Intl.DateTimeFormat().resolvedOptions().timeZone,
    is_workplace: true,
    ignore_location: office.ignoresLocation ?? false,
    company: () => companyAnswer(company),
    locations: office.places.map((place) => ({ ...place, office_id: office.id })),
  };
}

/**
 * The same for everybody; employmentAnswer lays what leavesAllowed gives for the person over a
 * copy, so this shared object must not be changed in place.
 */
const leaveSettings: Answer<'PermissionLeavesBreakSetting'> = {
  id: '1',
  name: 'Standard leaves',
  request_leaves: true,
  submitRequestAbility: { id: '1', type: 'any' },
  annualLeaveSetting: {
    id: '1',
    allow_annual_leaves: true,
    allowed_annual_leaves: 21,
    allowed_emergency_leaves: 6,
  },
  sickLeaveSetting: { id: '1', sick_leaves: true, allowed_sick_leaves: '10' },
  unpaidLeaveSetting: { unpaid_leaves: true },
  permissionSetting: { allow_permissions: true, min_permission_unit: 30 },
  breakSetting: { allow_break: true },
  companyCustomLeave: [],
  children: [],
};

const typeConfiguration = (type: string): Answer<'AttendanceTypeConfiguration'> => ({
  type,
  workRemotelySettings: {
    can_work_home: true,
    employee_can_request: true,
    flexible_home: true,
    can_ex_days: true,
    home_days: 'Sunday,Tuesday',
  },
});

function balanceAnswer({ balance }: Person): Answer<'LeaveBalance'> {
  return {
    remaining_annual_leaves: balance.annual,
    remaining_emergency_leaves: balance.emergency,
    remaining_sick_leaves: balance.sick,
    remaining_permissions: balance.permissions,
    custom_balance: balance.custom,
  };
}

/** The employment side of a person; devices and owners have none. */
export function employmentAnswer(company: Company, person: Person): Answer<'EmployeeRecord'> | null {
  if (person.userType !== 'Employee') return null;
  // Looked up once and shared with the function below that answers today's sign-in or clock-in,
  // whichever kind of employee this is.
  const record = presentRecord(company, person);
  // The fields that both kinds of employee have; each branch below spreads them into its own type.
  const shared = {
    user: () => userAnswer(company, person),
    on_probation: false,
    balance: balanceAnswer(person),
    permission_leaves_break_setting: { ...leaveSettings, ...leavesAllowed(company, person) },
    can_request_day_off: true,
    can_request_change_shift: true,
    can_request_ignore_assignment: true,
    // Left as a function so that the petty cash movements are added up only for those who ask.
    get_total_employee_balance: () => balancesOf(company, person),
  };
  // The working pattern picks the type name, and with it the names of the fields: fixed employees
  // have sign-ins and timings, flexible ones clock-ins and templates.
  if (!person.isFlexible) {
    return {
      __typename: 'Employee',
      ...shared,
      relevantAttendanceTypeConfiguration: typeConfiguration('fixed'),
      applicableWorkTimings: (asked: { date: string }) => applicableTimings(company, person, asked),
      // Without a present record this gives that missing value instead of an answer.
      getTodaySignIn: () => record && signInOutAnswer(company, record),
    };
  }
  return {
    __typename: 'FlexEmployee',
    ...shared,
    flexRelevantAttendanceTypeConfiguration: typeConfiguration('flex'),
    applicableWorkTimings: (asked: { date: string }) => applicableTemplates(company, person, asked),
    getTodayClockIn: () => record && clockInAnswer(company, record),
  };
}

export function formAnswer(
  company: Company,
  form: QuestionForm | undefined,
): Answer<'CheckInOutForm'> | null {
  // A profile need not have each form, so an absent one becomes null.
  if (!form) return null;
  return {
    id: form.id,
    name: form.name,
    company: companyAnswer(company),
    checkInOutFormFields: form.questions.map(({ id, name, type, isRequired }) => ({
      id,
      name,
      type,
      attachement_required: isRequired ?? false,
      canDelete: false,
      checkInOutForm: { id: form.id, name: form.name },
    })),
  };
}

/**
 * Face settings are optional: without them both the id and the setting are left undefined, whereas
 * the flag for open check-ins falls back to false.
 */
function profileAnswer(company: Company, { profile }: Person): Answer<'AttendanceProfile'> {
  const { checkInFaces: faces } = profile;
  return {
    id: profile.id,
    name: profile.name,
    allow_multiple_check_ins: profile.allowsCheckIns,
    isHalfDayAvailable: true,
    activeWorkTiming: { sign_in_req: true },
    checkin_setting_id: faces?.id,
    checkInSetting: faces && { id: faces.id, face_recognition_in: faces.in, face_recognition_out: faces.out },
    checkInForm: formAnswer(company, profile.checkInForm),
    checkOutForm: formAnswer(company, profile.checkOutForm),
    open_checkin: profile.allowsOpenCheckIns,
    openCheckInForm: formAnswer(company, profile.openCheckInForm),
    require_face_recognition_for_open_checkin: profile.openCheckInNeedsFace ?? false,
  };
}

function openCheckInsOf(company: Company, person: Person): Answer<'OpenCheckIn'>[] {
  // The filter makes a new array, so reversing at the end leaves the company's own list untouched.
  // The check-in stored last comes first.
  return company.openCheckIns
    .filter(({ personId }) => personId === person.id)
    .map(({ id, at, position }) => ({ id, user_id: person.id, datetime: at, ...position }))
    .reverse();
}

/**
 * Builds the whole user from one person. Plain values are worked out on every call, even for each
 * row of a list, so costly additions belong in functions.
 */
export function userAnswer(company: Company, person: Person): Answer<'User'> {
  // Shared by the single office field and the list of offices, which holds just this one.
  const office = () => officeAnswer(company, company.workplace(person.officeId));
  const department = company.departments.find(({ id }) => id === person.departmentId);
  const record = presentRecord(company, person);
  // Empty addresses and phone numbers are answered as null. Somebody without a code gets one from
  // their id: "7" becomes "T0007", while "12345" becomes "T12345" as it is already long enough.
  return {
    id: person.id,
    name: person.name,
    email: person.email || null,
    phone: person.phone || null,
    emp_code: person.code ?? `T${person.id.padStart(4, '0')}`,
    user_type: person.userType,
    work_day_type: person.isFlexible ? 'Flex' : 'Fixed',
    active: person.isActive,
    hasActiveCompany: true,
    isManager: company.people.some(({ managerId }) => managerId === person.id),
    has_temporary_password: person.hasTemporaryPassword,
    locale: person.locale,
    prviliege_ids: idsOf(person.rights),
    prviliege_ids_with_all_employee_scope: idsOf(person.rightsOverAll),
    prviliege_ids_with_managed_employee_scope: idsOf(person.rightsOverManaged),
    profile_picture: () => fileAnswer(company, person.pictureId),
    company: () => companyAnswer(company),
    office,
    offices: () => [office()],
    department: department && { id: department.id, name: department.name },
    position: company.positions.find(({ id }) => id === person.positionId),
    // Must stay a function: each manager is a full user with a manager of their own, so building
    // them at once would climb the whole chain.
    manager: () => {
      const manager = company.person(person.managerId);
      return manager && userAnswer(company, manager);
    },
    employee: () => employmentAnswer(company, person),
    starts_at: person.startsAt,
    // Following is stored on the follower, so the followers are found by searching everybody's
    // lists for this person.
    watched_by: () =>
      company.people
        .filter(({ followedIds }) => followedIds.includes(person.id))
        .map((follower) => userAnswer(company, follower)),
    userPettyCash: [],
    attendance_profile: () => profileAnswer(company, person),
    working_status: workingStatus(company, person),
    from_home: flag(record?.isRemote),
    on_break: openBreakOf(record) !== undefined,
    sign_in_time: record?.in?.at,
    sign_out_time: record?.out?.at,
    // A null or empty date means today, as does leaving it out.
    card_details: ({ date }: { date?: string | null }) =>
      cardsOf(company, person, date || company.today()).map((card) => cardAnswer(company, card)),
    openCheckIns: () => openCheckInsOf(company, person),
    projects: company.projects,
  };
}
