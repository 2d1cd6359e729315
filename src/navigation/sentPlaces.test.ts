import { expect, test, vi } from 'vitest';
import { emptyAssignment } from '@/screens/assignments/form/assignmentForm';
import {
  serializeAssignmentFormData,
  serializeUpsertingFlexAssignment,
} from '@/screens/assignments/form/assignmentInputs';
import { emptyEmployee } from '@/screens/employee-form/employeeForm';
import { serializeNewEmployeeMutationVariabels } from '@/screens/employee-form/employeeInput';
import { newAlternative } from '@/screens/places';
import { newRequestForm } from '@/screens/requests/new/requestForm';
import { requestKind } from '@/screens/requests/new/requestKinds';
import { serializeRequest } from '@/screens/requests/new/serializeRequest';
import { noWorkOnFreeDay } from '@/screens/schedules/days-off/dayOffWork';
import { shiftEmployee } from '@/screens/schedules/shift/shiftEmployee';
import { newShift } from '@/screens/schedules/shift/shiftForm';
import { emptyShift } from '@/screens/shift-form/shiftForm';
import {
  acceptedFlexShift,
  acceptedShift,
  plannedFlexShift,
  plannedShift,
} from '@/screens/shift-form/shiftInputs';

// The screens need React Native.
vi.mock('@/screens/schedules', () => vi.importActual('@/screens/schedules/days-off/dayOffWork'));

// Where one may sign in and out, as each form sends it.

/** What is chosen in a form: a setting and workplaces for each way, and the default location. */
interface Chosen {
  signIn: [setting: string, ...workplaces: string[]];
  /** None: as for signing in. */
  signOut?: [setting: string, ...workplaces: string[]];
  location: string | null;
}

function own({ signIn: [signIn, ...signInAt], signOut, location }: Chosen) {
  // Chosen before signing out was to follow signing in.
  const [out, ...signOutAt] = signOut ?? ['ALL_COMPANY_WORKPLACES', '7'];
  return {
    employeeCanSignInFrom: signIn,
    signInSpecificWorkPlaces: signInAt,
    applySignInFromAsSignOutFrom: !signOut,
    employeeCanSignOutFrom: out,
    signOutSpecificWorkPlaces: signOutAt,
    space_id: location,
  };
}

/** One alternative with the places of its shift, and one with its own. */
const alternatives = (chosen: Chosen) => [
  { ...newAlternative, work_timing: '5', applyDefaultLocationSettings: true },
  { ...newAlternative, work_timing: '6', ...own(chosen) },
];

const planned = { isChangeShift: true, employeeName: 'Eman Adel' };
const where = {
  resource: 'emp-12',
  date: '2024-03-21',
  locations: [
    { id: '4', name: 'Harbour' },
    { id: '7', name: 'Workshop' },
  ],
};

const request = (chosen: Chosen, isFlex: boolean) => {
  const kind = requestKind('20');
  const form = { ...newRequestForm(where.date), requestType: '20', ...own(chosen) };
  const asked = { kind, isFlex, isForOther: false, showWorkTimingsMenu: false, files: [] };
  return serializeRequest(form, asked);
};

function employee(chosen: Chosen) {
  const work = { ...noWorkOnFreeDay, ...own(chosen), alternativeWorkTimings: alternatives(chosen) };
  const form = {
    ...emptyEmployee,
    attendanceType: 'shifts' as const,
    allowMultipleCheckIns: true,
    check_in_settings_as_work_timing_sign_in_settings: false,
    checkInPlaces: own(chosen),
    allow_work_on_day_off: true,
    dayOffWork: work,
    allow_work_on_holiday: true,
    same_config: false,
    holidayWork: work,
  };
  const hiring = { form, company_id: '1', options: undefined, country: undefined };
  return serializeNewEmployeeMutationVariabels(hiring).user_input?.attendanceType;
}

const assignment = (chosen: Chosen) => ({
  ...emptyAssignment,
  ...own(chosen),
  inLieuOfWorkdayRequestable: null,
  alternativeWorkTimings: alternatives(chosen),
});

const shift = (chosen: Chosen) => ({
  ...emptyShift,
  ...own(chosen),
  alternativeWorkTimings: alternatives(chosen),
});

const scheduled = (chosen: Chosen) => ({
  ...newShift,
  ...own(chosen),
  alternativeWorkTimings: alternatives(chosen),
});

const scheduledDayOff = (chosen: Chosen) => ({
  ...newShift,
  day_off: true,
  allow_work_on_day_off: true,
  dayOffWork: { ...noWorkOnFreeDay, ...own(chosen), alternativeWorkTimings: alternatives(chosen) },
});

const forms = {
  assignment: (chosen) => serializeAssignmentFormData(assignment(chosen)),
  'flexible assignment': (chosen) => serializeUpsertingFlexAssignment(assignment(chosen)),
  'planned shift': (chosen) => plannedShift(shift(chosen), planned),
  'planned flexible shift': (chosen) => plannedFlexShift(shift(chosen), planned),
  'accepted shift': (chosen) => acceptedShift('9', shift(chosen)),
  'accepted flexible shift': (chosen) => acceptedFlexShift('9', shift(chosen)),
  'requested shift': (chosen) => request(chosen, false)?.changeShiftRequestInput,
  'requested flexible shift': (chosen) => request(chosen, true)?.flexChangeShiftRequestInput,
  "schedule's shift": (chosen) => shiftEmployee(scheduled(chosen), where),
  "schedule's day off": (chosen) => shiftEmployee(scheduledDayOff(chosen), where).day_off_exception_config,
  "employee's days off": (chosen) => employee(chosen)?.day_off_exception_config,
  "employee's holidays": (chosen) => employee(chosen)?.holiday_exception_config,
  "employee's check-ins": (chosen) => employee(chosen)?.checkin_setting,
} satisfies Record<string, (chosen: Chosen) => object | null | undefined>;

// The table

const cases = {
  office: { signIn: ['default_office_location', '4'], location: '4' },
  anywhere: { signIn: ['ANY_PLACE', '4'], signOut: ['ALL_COMPANY_WORKPLACES', '7'], location: '4' },
  alike: { signIn: ['DEFAULT', '4', '7'], location: '4' },
  elsewhere: { signIn: ['DEFAULT', '4'], signOut: ['DEFAULT', '7'], location: '4' },
} satisfies Record<string, Chosen>;

type Form = keyof typeof forms;
/** Setting and workplaces for signing in, whether signing out follows, its own setting and workplaces, default location. */
type Values = [unknown, unknown[], 0 | 1, unknown, unknown[], (string | null)?];
type Sent = Record<keyof typeof cases, Values>;

const OFFICE = 'default_office_location';
const ANYWHERE = 'ANY_PLACE';
const COMPANY = 'ALL_COMPANY_WORKPLACES';
const LISTED = 'DEFAULT';

const harbour = { id: '4', name: 'Harbour' };
const workshop = { id: '7', name: 'Workshop' };
const anywhere = { id: ANYWHERE, name: 'Anywhere' };
const inCompany = { id: COMPANY, name: 'Any Wokrplace in the Company' };
const listed = { id: LISTED, name: 'specify additional workplaces' };

const table: [Form[], Sent][] = [
  [
    ['assignment'],
    {
      office: [OFFICE, [], 1, OFFICE, [], null],
      anywhere: [ANYWHERE, [], 0, COMPANY, [], '4'],
      alike: [LISTED, ['4', '7'], 1, LISTED, ['4', '7'], '4'],
      elsewhere: [LISTED, ['4'], 0, LISTED, ['7'], '4'],
    },
  ],
  [
    ['flexible assignment'],
    {
      office: [OFFICE, ['4'], 1, OFFICE, ['4'], '4'],
      anywhere: [ANYWHERE, ['4'], 0, COMPANY, ['7'], '4'],
      alike: [LISTED, ['4', '7'], 1, LISTED, ['4', '7'], '4'],
      elsewhere: [LISTED, ['4'], 0, LISTED, ['7'], '4'],
    },
  ],
  [
    ['planned shift', 'planned flexible shift', 'accepted shift', 'accepted flexible shift'],
    {
      office: [OFFICE, [], 1, OFFICE, [], null],
      anywhere: [ANYWHERE, [], 0, COMPANY, [], '4'],
      alike: [LISTED, [4, 7], 1, LISTED, [4, 7], '4'],
      elsewhere: [LISTED, [4], 0, LISTED, [7], '4'],
    },
  ],
  [
    ['requested shift', 'requested flexible shift'],
    {
      office: [OFFICE, [], 1, OFFICE, [], null],
      anywhere: [ANYWHERE, [], 0, COMPANY, [], null],
      alike: [LISTED, [4, 7], 1, LISTED, [], null],
      elsewhere: [LISTED, [4], 0, LISTED, [7], null],
    },
  ],
  [
    ["schedule's shift"],
    {
      office: [{ id: OFFICE, name: undefined }, [harbour], 1, inCompany, [workshop], '4'],
      anywhere: [anywhere, [harbour], 0, inCompany, [workshop], '4'],
      alike: [listed, [harbour, workshop], 1, inCompany, [workshop], '4'],
      elsewhere: [listed, [harbour], 0, listed, [workshop], '4'],
    },
  ],
  [
    ["schedule's day off", "employee's days off"],
    {
      office: [OFFICE, ['4'], 1, OFFICE, ['4']],
      anywhere: [ANYWHERE, ['4'], 0, COMPANY, ['7']],
      alike: [LISTED, ['4', '7'], 1, LISTED, ['4', '7']],
      elsewhere: [LISTED, ['4'], 0, LISTED, ['7']],
    },
  ],
  [
    ["employee's holidays", "employee's check-ins"],
    {
      office: [OFFICE, [], 1, OFFICE, []],
      anywhere: [ANYWHERE, [], 0, COMPANY, []],
      alike: [LISTED, ['4', '7'], 1, LISTED, ['4', '7']],
      elsewhere: [LISTED, ['4'], 0, LISTED, ['7']],
    },
  ],
];

/** Those with a name of their own for signing out. */
const flexibleNames: Form[] = ['flexible assignment', 'planned flexible shift'];

function named([signIn, signInAt, isSame, signOut, signOutAt, location]: Values, hasFlexibleNames: boolean) {
  const out = hasFlexibleNames ? 'sign_out' : 'signout';
  return {
    workplace_setting: signIn,
    additional_work_places: signInAt,
    workplace_setting_identical: isSame,
    [`workplace_setting_${out}`]: signOut,
    [`additional_work_places_${out}`]: signOutAt,
    ...(location !== undefined && { space_id: location }),
  };
}

const placesIn = (sent: object) =>
  Object.fromEntries(
    Object.entries(sent).filter(([name]) => /^(workplace_|additional_|space_id)/.test(name)),
  );

const eachCase = Object.entries(cases) as [keyof typeof cases, Chosen][];

const rows = table.flatMap(([names, sent]) => names.map((form) => ({ form, sent })));

test.each(rows)('places of the $form', ({ form, sent }) => {
  for (const [name, chosen] of eachCase) {
    expect(placesIn(forms[form](chosen) ?? {}), name).toEqual(
      named(sent[name], flexibleNames.includes(form)),
    );
  }
});

/** Without lists that don't count, or with them. */
const ownPlaces: [Form[], Sent][] = [
  [
    [
      'assignment',
      'planned shift',
      'accepted shift',
      "schedule's day off",
      "employee's days off",
      "employee's holidays",
    ],
    {
      office: [OFFICE, [], 1, OFFICE, [], null],
      anywhere: [ANYWHERE, [], 0, COMPANY, [], '4'],
      alike: [LISTED, ['4', '7'], 1, LISTED, ['4', '7'], '4'],
      elsewhere: [LISTED, ['4'], 0, LISTED, ['7'], '4'],
    },
  ],
  [
    ["schedule's shift"],
    {
      office: [OFFICE, ['4'], 1, OFFICE, ['4'], '4'],
      anywhere: [ANYWHERE, ['4'], 0, COMPANY, ['7'], '4'],
      alike: [LISTED, ['4', '7'], 1, LISTED, ['4', '7'], '4'],
      elsewhere: [LISTED, ['4'], 0, LISTED, ['7'], '4'],
    },
  ],
];

const record = (value: unknown) => (value instanceof Object ? value : { id: value });

/** An alternative has names and forms of its own for all of it. */
const inAlternative = ([signIn, signInAt, isSame, signOut, signOutAt, location]: Values) => ({
  office_id: location,
  workplace_setting_identical: isSame,
  workplace_setting: record(signIn),
  additional_work_places: signInAt.map(record),
  workplace_setting_sign_out: record(signOut),
  additional_work_places_sign_out: signOutAt.map(record),
});

const alternativesIn = (sent: object): object[] =>
  Object.entries(sent).find(([name]) => /^alternative_?work/i.test(name))?.[1] ?? [];

const withoutName = (value: unknown) => (value instanceof Object && 'id' in value ? value.id : value);

const owners = ownPlaces.flatMap(([names, own]) => names.map((form) => ({ form, own })));

test.each(owners)('alternatives of the $form: one with its places, one with others', ({ form, own }) => {
  const ofShift = rows.find((row) => row.form === form)?.sent;
  for (const [name, chosen] of eachCase) {
    const [signIn, signInAt, isSame, signOut, ...rest] = ofShift?.[name] ?? own[name];
    const following: Values = [withoutName(signIn), signInAt, isSame, withoutName(signOut), ...rest];
    expect(alternativesIn(forms[form](chosen) ?? {}), name).toEqual([
      expect.objectContaining({ work_timing_id: '5', ...inAlternative(following) }),
      expect.objectContaining({ work_timing_id: '6', ...inAlternative(own[name]) }),
    ]);
  }
});
