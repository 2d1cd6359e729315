/*
 * Builds a complete company in memory, with accounts to log in with, staff to fill the lists, and
 * three months of past attendance. Hours are reckoned from the company's clock, so there is
 * something to try at whatever time it is built. sampleCompany drives everything: it sets the
 * clock, makes the people, adds the places, timings and leaves they refer to by id, then writes
 * their past and their present day, and lets the other sample modules add their share. That order
 * matters, because later steps read what earlier ones have put into the same company object.
 */
import { addSampleAnnouncements } from '../announcements/samples';
import { addSampleAssets } from '../assets/samples';
import { addSampleAssignments } from '../assignments/samples';
import { addSampleClaims } from '../claims/samples';
import { addDays, dayOf, weekdayOf } from '../clock';
import { Company, makePerson, makeProfile, type Person, type QuestionForm } from '../company';
import { addSampleHiring } from '../hiring/samples';
import { addSampleLetters } from '../letters/samples';
import { addSampleLoans } from '../loans/samples';
import { addSampleNotifications } from '../notifications/samples';
import { addSampleAdjustments } from '../pay/adjustments/samples';
import { addSamplePay } from '../pay/samples';
import { addSamplePettyCash } from '../petty-cash/samples';
import { addSampleRequests } from '../requests/samples';
import { everyRight, type Right } from '../rights';
import { addSampleSchedules } from '../schedules/samples';
import { addSampleSubscription } from '../subscription/samples';
import { addSampleTasks } from '../tasks/samples';
import { recordPast, weekendBefore } from './past';
import { hangPortraits } from './portraits';
import { beginDay, sampleStaff, sendOnLeave } from './staff';

/**
 * What an ordinary account may do, mostly about its own days, requests, tasks and letters.
 * managerRights starts from this list, so a right added here reaches managers too, and also the
 * hiring samples, which receive both lists.
 */
const employeeRights: Right[] = [
  'VIEW_PROFILE',
  'VIEW_LEAVE_BALANCE_HISTORY',
  'VIEW_REQUESTS',
  'APPLY_FOR_REQUESTS',
  'APPLY_FOR_CLAIM_REQUESTS',
  'VIEW_ATTENDANCE_HISTORY',
  'TAKE_BREAKS',
  'VIEW_PAYROLL',
  'VIEW_PAYSLIP',
  'VIEW_PENALTIES',
  'VIEW_EMPLOYEE_DIRECTORY_IN_MY_DEPARTMENT',
  'VIEW_EMPLOYEE_EMAILS',
  'VIEW_EMPLOYEE_PHONE_NUMBERS',
  'WATCH_OTHER_EMPLOYEES',
  'CUSTOMIZE_NOTIFICATIONS',
  'VIEW_PETTY_CASH_BALANCE_LIST',
  'ADD_EXPENSE',
  'VIEW_COMMENTS_ON_MY_REQUESTS',
  'COMMENT_ON_MY_REQUESTS',
  'VIEW_NOTIFICATIONS_HISTORY',
  'APPLY_FOR_EDIT_ATTENDANCE_REQUESTS',
  'VIEW_ASSIGNMENTS_DEFAULT_PRIVILEGE',
  'VIEW_COMPANY_ANNOUNCEMENT',
  'CAN_SIGN_IN',
  'REQUEST_CANCEL_LOAN',
  'VIEW_MY_ASSETS',
  'SUBMIT_ASSET_REQUEST',
  'VIEW_MY_ASSET_REQUEST',
  'VIEW_MY_TASKS',
  'ADD_TASKS_TO_MY_SELF',
  'EDIT_DELETE_MY_TASKS',
  'CHANGE_TASK_STATUS',
  'VIEW_TASK_DETAILS',
  'COMMENT_ON_MY_TASKS',
  'COMMENT_ON_ASSIGNEE_TASKS',
  'SEND_OPEN_CHECK_IN',
  'VIEW_MY_LETTERS',
  'SUBMIT_LETTER_REQUEST',
  'DOWNLOAD_MY_LETTERS',
  'INSTALLMENTS_IN_LOAN_REQUEST',
];

/**
 * Holding one of these does not reach everybody: peopleUnder narrows a right to the people one
 * manages, unless it is also in rightsOverAll or the holder has BUSINESS_PARTNER_PRIVILEGES.
 */
const managerRights: Right[] = [
  ...employeeRights,
  'VIEW_EMPLOYEES',
  'VIEW_EMPLOYEE_PROFILES',
  'VIEW_EMPLOYEE_DAILY_STATUSES',
  'VIEW_ATTENDANCE_HISTORY_LOGS',
  'EDIT_EMPLOYEE_ATTENDANCE',
  'MANAGE_EMPLOYEE_ATTENDANCE',
  'VIEW_EMPLOYEE_REQUESTS',
  'MANAGE_EMPLOYEE_REQUESTS',
  'VIEW_COMMENTS_ON_REQUESTS',
  'COMMENT_ON_REQUESTS',
  'VIEW_EMPLOYEE_CLAIMS',
  'MANAGE_CLAIM_REQUESTS',
  'VIEW_EMPLOYEE_BONUSES_DEDUCTIONS',
  'ADD_EDIT_DELETE_BONUSES_DEDUCTIONS',
  'VIEW_EMPLOYEE_PENALTIES',
  'APPLY_REVERT_PENALTIES',
  'SUBMIT_REQUEST_ON_BEHALF_OF_EMPLOYEES',
  'SIGN_IN_OUT_ON_BEHALF_OF_EMPLOYEES',
  'CHANGE_SHIFT',
  'VIEW_EMPLOYEE_ASSIGNMENTS',
  'ADD_EDIT_DELETE_EMPLOYEE_ASSIGNMENTS',
  'VIEW_EMPLOYEE_SCHEDULES',
  'PLAN_NEW_SCHEDULES_FOR_MANAGED_WORKGROUPS',
  'ACCEPT_REJECT_LOAN_REQUEST',
  'VIEW_LOAN_REQUEST',
  'VIEW_TASKS',
  'ADD_TASKS',
  'EDIT_DELETE_TASKS_CREATED_BY_OTHERS',
  'COMMENT_ON_TASKS_CREATED_BY_OTHERS',
];

/**
 * The partner right makes peopleUnder return the whole company for whatever right is asked. The
 * owner goes without it and reaches everybody through rightsOverAll instead, so the two ways can
 * be tried apart.
 */
const allButPartner = everyRight.filter((right) => right !== 'BUSINESS_PARTNER_PRIVILEGES');

/**
 * Asked at a planned check-in of the field profile; safetyQuestions belongs to its open check-ins.
 */
const visitQuestions: QuestionForm = {
  id: '1',
  name: 'Customer visit',
  questions: [
    { id: '1', name: 'Which customer?', type: 'text' },
    { id: '2', name: 'A photo of the site', type: 'attachment' },
    { id: '3', name: 'Reason of the visit', type: 'text' },
  ],
};

/**
 * Question ids run on from the customer visit, 4 to 6 after 1 to 3, so no id stands for two
 * questions. Of the two attachments, the photo alone is marked as required.
 */
const safetyQuestions: QuestionForm = {
  id: '2',
  name: 'Safety round',
  questions: [
    { id: '4', name: 'Is everything in order?', type: 'text' },
    { id: '5', name: 'Report', type: 'attachment' },
    { id: '6', name: 'Photo of the place', type: 'attachment', isRequired: true },
  ],
};

/**
 * The total is tighter than the sessions suggest: two full ones of 30 minutes already come to 60,
 * though three are allowed.
 */
const breaks = { sessions: 3, sessionMinutes: 30, totalMinutes: 60 };
/**
 * These two profiles hold nothing that depends on the hour, so they can be made once here; the
 * field profile has a break interval around the present and is made in sampleAccounts.
 */
const officeProfile = makeProfile({ id: '1', name: 'Office', breaks });
const flexibleProfile = makeProfile({ id: '3', name: 'Flexible hours', allowsCheckIns: true });

/** A full hour today, some hours from now, or the day's last when it would be over by then. */
function hourFrom(now: string, hours: number, last = '23:30') {
  // Characters 11 and 12 of '2027-02-15 14:20:00' are the hour, and the minutes are dropped: with
  // hours 1 the result is '15:00'. Going back past midnight stops at '00:00' instead of reaching
  // into yesterday.
  const hour = Math.max(0, Number(now.slice(11, 13)) + hours);
  // At 20:15, six hours on would be 26, so last is returned. Starts fall back to 23:30 and ends
  // are given 23:59, which keeps a late start ahead of its end.
  return hour > 23 ? last : `${String(hour).padStart(2, '0')}:00`;
}

/** Shifts that are open when the service starts, whatever the hour. */
function timingsAround(now: string) {
  // At 14:20 this gives 13:00, 15:00 and 20:00. The second shift leaves out earliest and starts at
  // 18:00, so it is the one not open yet, while the early shift, 10:00 to 12:00, is already over.
  // The site visit lasts 1 / 60 of an hour, a single minute, so its end can be seen without
  // waiting.
  const open = { earliest: hourFrom(now, -1), from: hourFrom(now, 1), until: hourFrom(now, 6, '23:59') };
  return [
    { id: '1', name: 'Day shift', ...open, hours: 8 },
    { id: '2', name: 'Second shift', from: hourFrom(now, 4), until: hourFrom(now, 7, '23:59'), hours: 4 },
    { id: '3', name: 'Workshop, early', ...open, hours: 8, needsFace: true },
    { id: '4', name: 'Workshop, late', ...open, from: hourFrom(now, 2), hours: 6, needsFace: true },
    { id: '5', name: 'Site visit', ...open, hours: 1 / 60 },
    { id: '6', name: 'Half a day', ...open, hours: 4, isHalf: true },
    { id: '9', name: 'Early shift', from: hourFrom(now, -4), until: hourFrom(now, -2), hours: 8 },
  ];
}

/**
 * Pairs a person with a note for whoever tries the service; sampleCompany hands the pairs back
 * beside the company, and the people alone go into company.people.
 */
interface Account {
  person: Person;
  /** What can be tried with it. */
  tries: string;
}

export const samplePassword = 'tolvane';

/**
 * Defaults spread first into each account, so that whatever follows replaces them. Account 2 must
 * name another manager, here 3: left with the default it would be its own manager, and the climb
 * in manages would not end for somebody else. The top of the chain sets managerId to undefined,
 * which stops that climb.
 */
const staff = { password: samplePassword, managerId: '2', departmentId: '1', officeId: '1' };

/**
 * Needs the time for the break interval, the day of the extra shift and the day off of account 8.
 * The shifts name timings and workplaces by id alone; sampleCompany adds those afterwards, so the
 * ids on both sides have to agree.
 */
function sampleAccounts(now: string): Account[] {
  const today = dayOf(now);
  // At 14:20 this runs from 14:00 to 17:00, so a break can be taken right away; after 20:59 the
  // end stays at 23:59.
  const breakTime = { start: hourFrom(now, 0), end: hourFrom(now, 3, '23:59') };
  const fieldProfile = makeProfile({
    id: '2',
    name: 'Field',
    breaks: { ...breaks, intervals: [breakTime] },
    allowsCheckIns: true,
    checkInForm: visitQuestions,
    allowsOpenCheckIns: true,
    openCheckInForm: safetyQuestions,
  });
  // Shared fields of a shift that is tied to today's date, given to the field account on top of
  // its regular one.
  const extra = { configuration: 'exception', day: today };
  return [
    {
      person: makePerson({
        ...staff,
        id: '1',
        name: 'Mona Adel',
        email: 'mona@tolvane.test',
        phone: '+201001234561',
        positionId: '1',
        rights: employeeRights,
        profile: officeProfile,
        shifts: [
          { id: '1', configuration: 'AttendanceProfileWorkTiming', timingIds: ['1'], workplaceIds: ['1'] },
          { id: '2', configuration: 'ScheduleDetailEmployee', timingIds: ['2'], workplaceIds: ['1'] },
        ],
      }),
      tries: 'shifts: sign in and out, early sign-out, a shift not open yet, breaks, requests',
    },
    {
      person: makePerson({
        ...staff,
        id: '7',
        name: 'Youssef Sami',
        email: 'youssef@tolvane.test',
        phone: '+201001234567',
        positionId: '2',
        rights: employeeRights,
        profile: fieldProfile,
        shifts: [
          {
            id: '3',
            configuration: 'AttendanceProfileWorkTiming',
            timingIds: ['3', '4'],
            workplaceIds: ['1', '2'],
            isRemoteAllowed: true,
          },
          { id: '4', ...extra, timingIds: ['5'], workplaceIds: ['3'] },
        ],
      }),
      tries: 'shifts with every question: alternatives, remote, workplace, face, far away; check-ins',
    },
    {
      person: makePerson({
        ...staff,
        id: '4',
        name: 'Karim Samir',
        email: 'karim@tolvane.test',
        phone: '+201001234564',
        positionId: '3',
        isFlexible: true,
        rights: employeeRights,
        profile: flexibleProfile,
        shifts: [
          {
            id: '5',
            configuration: 'FlexScheduleDetailEmployee',
            timingIds: ['1'],
            workplaceIds: ['1'],
            isRemoteAllowed: true,
          },
        ],
      }),
      tries: 'flexible hours: clock in and out, a clock-out forgotten yesterday, check-ins',
    },
    {
      person: makePerson({
        ...staff,
        id: '2',
        name: 'Hala Nabil',
        email: 'hala@tolvane.test',
        phone: '+201001234562',
        managerId: '3',
        positionId: '4',
        rights: managerRights,
        rightsOverManaged: managerRights,
        profile: officeProfile,
        shifts: [
          { id: '6', configuration: 'AttendanceProfileWorkTiming', timingIds: ['1'], workplaceIds: [] },
        ],
      }),
      tries: 'a manager: employees, their attendance and requests',
    },
    {
      person: makePerson({
        ...staff,
        id: '3',
        name: 'Omar Fathy',
        email: 'omar@tolvane.test',
        phone: '+201001234563',
        managerId: undefined,
        departmentId: '2',
        userType: 'owner',
        positionId: '5',
        rights: allButPartner,
        rightsOverAll: allButPartner,
      }),
      tries: 'an HR owner: everything about everybody',
    },
    {
      person: makePerson({
        ...staff,
        id: '5',
        name: 'Laila Aziz',
        email: 'laila@tolvane.test',
        phone: '+201001234565',
        managerId: undefined,
        positionId: '6',
        isFlexible: true,
        rights: ['BUSINESS_PARTNER_PRIVILEGES', ...managerRights],
        profile: flexibleProfile,
        shifts: [
          { id: '7', configuration: 'FlexScheduleDetailEmployee', timingIds: ['1'], workplaceIds: [] },
        ],
      }),
      tries: 'a business partner, on flexible hours',
    },
    {
      person: makePerson({
        ...staff,
        id: '6',
        name: 'Front Desk',
        email: 'desk@tolvane.test',
        phone: '+201001234566',
        managerId: undefined,
        userType: 'Office',
        rights: [],
      }),
      tries: 'a shared device at an office: the roster, and the kiosk that knows faces',
    },
    {
      person: makePerson({
        ...staff,
        id: '8',
        name: 'Nour Hassan',
        email: 'nour@tolvane.test',
        phone: '+201001234568',
        positionId: '7',
        hasTemporaryPassword: true,
        rights: employeeRights,
        daysOff: [weekdayOf(today)],
        shifts: [
          { id: '8', configuration: 'AttendanceProfileWorkTiming', timingIds: ['1'], workplaceIds: [] },
        ],
      }),
      tries: 'a temporary password, then a day off',
    },
    {
      person: makePerson({
        ...staff,
        id: '9',
        name: 'Demo User',
        email: 'demo@demo.tolvane.test',
        phone: '+201001234569',
        managerId: undefined,
        rights: employeeRights,
        shifts: [
          { id: '9', configuration: 'AttendanceProfileWorkTiming', timingIds: ['1'], workplaceIds: [] },
        ],
      }),
      tries: 'an account of the demo server',
    },
  ];
}

/** The small company of a fresh start, with somebody of every kind. */
export function sampleCompany(time: Partial<Pick<Company, 'clock' | 'timeZone'>> = {}) {
  // Clock and time zone have to be in place before the first call of now() or today(), since
  // accounts, timings, holidays and past days are all reckoned from them. A test can pass a fixed
  // clock here.
  const company = Object.assign(new Company(), time);
  const accounts = sampleAccounts(company.now());
  const weekend = weekendBefore(company.today());
  // The set keeps a weekday from being listed twice. On a Friday the weekend is [6] alone, so most
  // accounts can work, while account 8, whose own day off is today, ends up with [6, 5].
  for (const { person } of accounts) person.daysOff = [...new Set([...weekend, ...person.daysOff])];
  // Within this function the name hides the defaults called staff above; from here on it means the
  // people made by sampleStaff.
  const staff = sampleStaff(weekend);
  // The same person objects stand in accounts and in company.people, so what later steps change on
  // a person shows in both. Account ids are 1 to 9, and the staff go on from 10.
  company.people = [...accounts.map(({ person }) => person), ...staff];
  hangPortraits(company);
  // Workplace 1 and its place 11 are what past.ts and staff.ts write into their attendance marks,
  // so those two ids cannot change here alone.
  company.workplaces = [
    {
      id: '1',
      name: 'Head Office',
      address: '1 Nile Street, Cairo',
      ignoresLocation: true,
      places: [{ id: '11', name: 'Lobby' }],
    },
    {
      id: '2',
      name: 'Workshop',
      address: '3 Nile Street, Cairo',
      places: [
        { id: '21', name: 'Hall' },
        { id: '22', name: 'Laboratory' },
      ],
    },
    {
      id: '3',
      name: 'Harbour Store',
      address: '7 Quay Road, Alexandria',
      position: { lat: 31.2001, lng: 29.8887 },
      places: [],
    },
  ];
  company.departments = [
    { id: '1', name: 'Operations', managerId: '2' },
    { id: '2', name: 'People', managerId: '3' },
  ];
  company.positions = [
    { id: '1', name: 'Accountant' },
    { id: '2', name: 'Technician' },
    { id: '3', name: 'Sales' },
    { id: '4', name: 'Team lead' },
    { id: '5', name: 'HR owner' },
    { id: '6', name: 'Partner' },
    { id: '7', name: 'Trainee' },
  ];
  // These carry the ids that the shifts of accounts and staff list in timingIds; timing 9 is used
  // by part of the staff only.
  company.timings = timingsAround(company.now());
  company.templates = [{ id: '1', name: 'Flexible day', hours: 8 }];
  company.costCenters = [
    { id: '1', name: 'Administration' },
    { id: '2', name: 'Harbour' },
  ];
  company.ownLeaves = [{ id: '101', name: 'Volunteering', isPaid: true }];
  // The balance entry holds the name of the leave, not its id 101, so renaming the leave above
  // means renaming it here as well.
  for (const { balance } of company.people) balance.custom.push({ name: 'Volunteering', quantity: 3 });
  company.shiftTemplates = [
    {
      id: '1',
      name: 'Harbour duty',
      timingId: '2',
      otherTimingIds: ['1'],
      signIn: { setting: 'DEFAULT', workplaceIds: ['3'] },
    },
    {
      id: '2',
      name: 'Day outdoors',
      timingId: '1',
      isFlexible: true,
      signIn: { setting: 'ANY_PLACE', workplaceIds: [] },
    },
  ];
  company.projects = [
    { id: '1', name: 'Harbour extension' },
    { id: '2', name: 'Yearly service' },
  ];

  // Three days within the 92 that recordPast covers, two of them in a row. Holidays and leaves go
  // in before it runs, because it asks reasonOfRest about each day and writes nothing for a day
  // that has a reason.
  company.holidays = [-17, -48, -49].map((days) => addDays(company.today(), days));
  sendOnLeave(company, staff);
  for (const person of company.people) recordPast(company, person);
  // Gets the staff without the accounts, so nobody who can log in has been signed in for today by
  // this step.
  beginDay(company, staff);
  // Account 4 is to have an open clock-out. recordPast goes from the oldest day to yesterday and
  // beginDay leaves accounts alone, so the last entry found is the most recent one; run before
  // recordPast, this would find nothing.
  const forgotten = company.attendance.findLast(({ personId }) => personId === '4');
  if (forgotten) forgotten.out = undefined;
  addSampleRequests(company);
  addSampleAssignments(company);
  addSampleSchedules(company);
  addSamplePay(company);
  addSampleAdjustments(company);
  addSampleClaims(company);
  // Takes the weekend, rights and password as arguments: importing them from here would make the
  // two modules import each other.
  addSampleHiring(company, { weekend, employeeRights, managerRights, password: samplePassword });
  addSampleLoans(company);
  addSamplePettyCash(company);
  addSampleTasks(company);
  addSampleAnnouncements(company);
  addSampleNotifications(company);
  addSampleAssets(company);
  addSampleLetters(company);
  addSampleSubscription(company);
  return { company, accounts };
}
