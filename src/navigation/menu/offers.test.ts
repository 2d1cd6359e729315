/*
 * Pins down which menu entries and quick actions each kind of user is offered, and which screen
 * each of them opens. Users are signed in first and then run through the real `menuEntriesFor` and
 * `quickActionsFor`; only the navigation functions are replaced, so that their calls can be
 * compared. Some tests look at whole users, others give one right at a time to show what it brings
 * by itself. A new entry or a new right on an entry therefore has to be added to the expectations
 * here.
 */
import { expect, test, vi } from 'vitest';
import { openAlone, openInMenu } from '@/components/navigate';
import { PRIVILEGES } from '@/foundation/privileges';
import { signInAs } from '@/foundation/signInAs';
import type { UserProfile } from '@/state/types';
import { menuEntriesFor } from './menuEntries';
import { quickActionsFor } from './quickActions';

// Vitest moves this call above the imports, so the entries get these fakes although the import is
// written first.
vi.mock('@/components/navigate', () => ({ openAlone: vi.fn(), openInMenu: vi.fn() }));

const { BUSINESS_PARTNER_PRIVILEGES: partner, VIEW_EMPLOYEES: employees } = PRIVILEGES;

/** Signs the user in; their rights are read from the session too. */
function signIn(userProfile: UserProfile) {
  // Has to come before the offers are worked out, so that the session and the object passed along
  // describe the same user.
  signInAs(userProfile);
  return userProfile;
}

/**
 * Labels stand for entries in the comparisons; they are translation keys, so no language matters.
 */
const menuOf = (user: UserProfile) => menuEntriesFor(signIn(user)).map(({ label }) => label);
/**
 * The company may grow unless a test says otherwise; with false, 'Add new employee' would be
 * missing from the results.
 */
const actionsOf = (user: UserProfile, canAdd = true) =>
  quickActionsFor(signIn(user), canAdd).map(({ label }) => label);

/** What each right alone brings, by its name. */
const broughtBy = (labelsOf: (id: string) => string[]) =>
  Object.fromEntries(
    Object.entries(PRIVILEGES)
      .filter(([, id]) => id !== partner)
      .map(([name, id]) => [name, labelsOf(id)] as const)
      .filter(([, labels]) => labels.length > 0),
  );

/**
 * The entries with `allowBP`, in menu order, except 'inbound requests'. That one is expected only
 * for a partner who is also an employee.
 */
const partnersMenu = [
  'Employee Claims',
  'employees penalties',
  'employee directory',
  'assignments',
  'adjustments',
  'Loan Requests',
  'Announcements',
  'tasks',
  'work schedules',
  'subscription info',
];

// Each row gives a name for the title, a user and the labels expected. `toSpliced` returns a copy,
// so `partnersMenu` stays as it is for the other row; index 6 puts 'my adjustments' between 'Loan
// Requests' and 'Announcements'.
test.each<[string, UserProfile, string[]]>([
  ['nobody known', {}, []],
  [
    'an employee with both feature tabs taken',
    { user_type: 'Employee', prviliege_ids: [employees, '28', '48', '53'] },
    ['my requests', 'inbound requests', 'breaks', 'my adjustments'],
  ],
  [
    'an employee whose requests are a tab',
    { user_type: 'Employee', prviliege_ids: ['48', '207'] },
    ['my assignments', 'my adjustments'],
  ],
  [
    'an employee on flexible hours who visits places',
    {
      user_type: 'Employee',
      work_day_type: 'Flex',
      prviliege_ids: ['53'],
      attendance_profile: { allow_multiple_check_ins: true },
    },
    ['Check-ins', 'my adjustments'],
  ],
  [
    'a holder of petty cash',
    { user_type: 'owner', prviliege_ids: ['114'], userPettyCash: [{ id: '1' }] },
    ['my petty cash', 'petty cash'],
  ],
  ['a business partner', { user_type: 'owner', prviliege_ids: [partner] }, partnersMenu],
  [
    'a business partner who is an employee',
    { user_type: 'Employee', prviliege_ids: [partner] },
    ['inbound requests', ...partnersMenu.toSpliced(6, 0, 'my adjustments')],
  ],
  ['a shared device', { user_type: 'Office', prviliege_ids: ['281'] }, ['roster', 'Smart roster']],
])('the menu of %s', (_kind, user, labels) => {
  // Compares the order as well as the labels.
  expect(menuOf(user)).toEqual(labels);
});

// The business partner's right is skipped by `broughtBy`, since it opens many entries at once.
test('each right brings its menu entries', () => {
  // What this employee sees without a further right, such as 'my adjustments'. Left in, it would
  // be listed under every right. `VIEW_EMPLOYEES` is part of the base because, with it, the two
  // kinds of requests show up in the menu and not as tabs.
  const always = menuOf({ user_type: 'Employee', prviliege_ids: [employees] });
  const brought = broughtBy((id) =>
    menuOf({ user_type: 'Employee', prviliege_ids: [employees, id] }).filter((one) => !always.includes(one)),
  );

  // Rights that bring nothing are dropped beforehand, so one that starts to open an entry fails
  // here until it is listed. The petty cash right brings one label only, as this user has no petty
  // cash.
  expect(brought).toEqual({
    VIEW_PENALTIES: ['my penalties'],
    VIEW_PETTY_CASH_BALANCE_LIST: ['my petty cash'],
    VIEW_REQUESTS: ['my requests'],
    VIEW_EMPLOYEE_REQUESTS: ['inbound requests'],
    TAKE_BREAKS: ['breaks'],
    SEND_OPEN_CHECK_IN: ['open Check-ins'],
    VIEW_EMPLOYEE_CLAIMS: ['Employee Claims'],
    APPLY_FOR_CLAIM_REQUESTS: ['My Claims'],
    VIEW_EMPLOYEE_PENALTIES: ['employees penalties'],
    VIEW_ASSIGNMENTS_DEFAULT_PRIVILEGE: ['my assignments'],
    VIEW_EMPLOYEE_DIRECTORY_IN_MY_DEPARTMENT: ['employee directory'],
    VIEW_EMPLOYEE_ASSIGNMENTS: ['assignments'],
    VIEW_ASSIGNMENTS_IN_MY_OFFICE: ['assignments'],
    VIEW_ASSIGNMENTS_IN_OTHER_OFFICES: ['assignments'],
    VIEW_ASSIGNMENTS_IN_MY_DEPARTMENT: ['assignments'],
    VIEW_ASSIGNMENTS_IN_OTHER_DEPARTMENTS: ['assignments'],
    VIEW_EMPLOYEE_BONUSES_DEDUCTIONS: ['adjustments'],
    REQUEST_CANCEL_LOAN: ['My Loans'],
    VIEW_LOAN_REQUEST: ['Loan Requests'],
    VIEW_PAYROLL: ['Payroll'],
    VIEW_COMPANY_ANNOUNCEMENT: ['Announcements'],
    VIEW_MY_ASSETS: ['my assets'],
    SUBMIT_ASSET_REQUEST: ['my assets'],
    VIEW_MY_ASSET_REQUEST: ['my assets'],
    VIEW_TASKS: ['tasks'],
    VIEW_MY_TASKS: ['tasks'],
    VIEW_EMPLOYEE_SCHEDULES: ['work schedules'],
    PLAN_NEW_SCHEDULES_FOR_MANAGED_WORKGROUPS: ['work schedules'],
    PLAN_NEW_SCHEDULES_FOR_MANAGED_TEAMS_AND_MANAGED_EMPLOYEES: ['work schedules'],
    ACCESS_SUBSCRIPTION_INFORMATION_AS_A_CLIENT: ['subscription info'],
    VIEW_MY_LETTERS: ['hr documents'],
  });
});

// No base has to be subtracted here: every quick action asks for a right, so a user without any
// gets none.
test('each right brings its quick actions', () => {
  expect(broughtBy((id) => actionsOf({ prviliege_ids: [id] }))).toEqual({
    ADD_EDIT_DELETE_EMPLOYEE_ASSIGNMENTS: ['New Assignment'],
    ADD_EDIT_DELETE_ASSIGNMENTS_IN_MY_OFFICE: ['New Assignment'],
    ADD_EDIT_DELETE_ASSIGNMENTS_IN_OTHER_OFFICES: ['New Assignment'],
    ADD_EDIT_DELETE_ASSIGNMENTS_IN_MY_DEPARTMENT: ['New Assignment'],
    ADD_EDIT_DELETE_ASSIGNMENTS_IN_OTHER_DEPARTMENTS: ['New Assignment'],
    CHANGE_SHIFT: ['change shifts'],
    SIGN_IN_OUT_ON_BEHALF_OF_EMPLOYEES: ['New Sign-in record'],
    SUBMIT_REQUEST_ON_BEHALF_OF_EMPLOYEES: ['Request On Behalf'],
    APPLY_FOR_REQUESTS: ['New Request'],
    ADD_EDIT_DELETE_BONUSES_DEDUCTIONS: ['New Deduction', 'New Bonus'],
    ADD_EDIT_DELETE_EMPLOYEES: ['Add new employee'],
  });
});

// 'New Request' is absent because it lacks `allowBP`: partners need the right for it like everyone
// else.
test('a business partner can create all but own requests, and employees if the company may grow', () => {
  const everything = [
    'New Assignment',
    'change shifts',
    'New Sign-in record',
    'Request On Behalf',
    'New Deduction',
    'New Bonus',
  ];
  expect(actionsOf({ prviliege_ids: [partner] }, false)).toEqual(everything);
  expect(actionsOf({ prviliege_ids: [partner] }, true)).toEqual([...everything, 'Add new employee']);
});

test('each offer opens its own screen', () => {
  // Meets every condition except being a shared device. `VIEW_EMPLOYEES` occurs twice in the list,
  // which makes no difference.
  const user = signIn({
    user_type: 'Employee',
    prviliege_ids: [employees, ...Object.values(PRIVILEGES)],
    attendance_profile: { allow_multiple_check_ins: true },
    userPettyCash: [{ id: '1' }],
  });

  for (const { onPress } of menuEntriesFor(user)) onPress();
  // The two roster entries need a shared device, which the first user is not, so a second user
  // supplies them.
  for (const { onPress } of menuEntriesFor(signIn({ user_type: 'Office' }))) onPress();
  // Both loops add to the same record: 25 calls from the first user, then two from the shared
  // device. 'PettyCash' appears twice since two entries lead there.
  expect(vi.mocked(openInMenu).mock.calls).toEqual([
    ['Penalties'],
    ['PettyCash'],
    ['RequestsStack'],
    ['HrRequestsStack'],
    ['Break'],
    ['OpenCheck-ins'],
    ['Check-ins'],
    ['EmployeeClaimRequestsStack'],
    ['SelfClaimRequestsStack'],
    ['HrPenaltiesStack'],
    ['Schedule'],
    ['EmployeeDirectory'],
    ['PettyCash'],
    ['AssignmentsScreen'],
    ['AdjustmentsStack'],
    ['SelfLoanRequestsStack'],
    ['EmployeeLoanRequestsStack'],
    ['PayRollScreen'],
    ['MyAdjustmentsScreen', { isMyAdjustments: true }],
    ['AnnouncementsStack'],
    ['AssetsStack'],
    ['Tasks'],
    ['WorkSchedulesStack'],
    ['ClientSubscriptionInfoStack'],
    ['SelfHrLetterRequestsStack'],
    ['RosterScreen'],
    ['SmartRosterStack'],
  ]);

  // The office user signed in last, but the actions are asked for the first user, who is offered
  // all eight.
  for (const { onPress } of quickActionsFor(user, true)) onPress();
  expect(vi.mocked(openAlone).mock.calls).toEqual([
    ['AssignmentFormScreen'],
    ['ChangeShiftScreen', { isRequest: false, isChangeShift: true }],
    ['Sign in Record'],
    ['RequestOnBehalfScreen', { onBehalf: true }],
    ['RequestOnBehalfScreen', { onBehalf: false }],
    ['addNew', { isBonus: false, editForm: false }],
    ['addNew', { isBonus: true, editForm: false }],
    ['EmployeeFormScreen'],
  ]);
});
