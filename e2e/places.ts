import { textsByLanguage } from '../scripts/texts.mjs';
import type { Visitor } from './fixtures';

const employee = 'Mona Adel';
const fieldWorker = 'Youssef Sami';
const flexibleWorker = 'Karim Samir';
const manager = 'Hala Nabil';
const owner = 'Omar Fathy';
const desk = 'Front Desk';

/**
 * Every finished screen and dialog, a line each: who opens it in the sample company, nobody before the login, and what they
 * press to get there: the keys of the texts, or a pattern that fits every language.
 */
export const places: readonly [name: string, who: string | null, ...way: (string | RegExp)[]][] = [
  ['login by phone', null],
  ['login by e-mail', null, 'login with your email'],
  ['forgotten password', null, 'forgot password ?'],
  ['schedule', employee],
  ['schedule with alternatives', fieldWorker],
  ['flexible day', flexibleWorker],
  ['quick actions', owner, 'quick actions'],
  ['menu', owner, 'menu'],
  ['languages', owner, 'menu', 'language'],
  ['accounts', owner, 'menu', 'accounts'],
  ['breaks', employee, 'menu', 'breaks'],
  ['check-ins', fieldWorker, 'menu', 'Check-ins'],
  ['calendar', employee, /2024 \(/],
  ['open check-ins', fieldWorker, 'menu', 'open Check-ins'],
  ['open check-in', fieldWorker, 'menu', 'open Check-ins', 'Check In'],
  ['my requests', employee, 'menu', 'my requests'],
  ['comments on a request', employee, 'menu', 'my requests', 'comments'],
  ['new request', employee, 'quick actions', 'New Request'],
  ['inbound requests', owner, 'requests'],
  ['filter of inbound requests', owner, 'requests', 'filter'],
  ['profile', employee, 'menu', /^Mona Adel/],
  ['profile on flexible hours', flexibleWorker, 'menu', /^Karim Samir/],
  ['correction of a day', employee, 'menu', /^Mona Adel/, 'edit attendance'],
  [
    'correction of a flexible day',
    flexibleWorker,
    'menu',
    /^Karim Samir/,
    'details',
    /^Flexible day/,
    'edit attendance',
  ],
  ['review of a correction', manager, 'menu', 'inbound requests', 'review'],
  ['acceptance of a request', manager, 'menu', 'inbound requests', 'approve'],
  ['edit of an employee’s day', owner, 'requests', /Mona Adel/, 'edit attendance'],
  ['new attendance record', owner, 'quick actions', 'New Sign-in record'],
  ['dashboard', employee, 'dashboard'],
  ['dashboard on flexible hours', flexibleWorker, 'dashboard'],
  ['period of the figures', flexibleWorker, 'dashboard', 'filter'],
  ['month of the figures', employee, 'dashboard', /-2024$/],
  ['counters of the day', owner, 'dashboard'],
  ['filter of the counters', owner, 'dashboard', 'filter'],
  ['people of a status', owner, 'dashboard', 'show all'],
  ['work schedules', manager, 'menu', 'work schedules'],
  ['new work schedule', manager, 'menu', 'work schedules', 'new schedule'],
  ['draft schedules', manager, 'menu', 'work schedules', / 1$/],
  ['draft schedule', manager, 'menu', 'work schedules', / 1$/, 'edit'],
  ['publishing a schedule', manager, 'menu', 'work schedules', / 1$/, 'edit', 'publish schedule'],
  ['shift of a schedule', manager, 'menu', 'work schedules', / 1$/, 'edit', /30 /],
  [
    'day off of a schedule',
    manager,
    'menu',
    'work schedules',
    / 1$/,
    'edit',
    /30 /,
    'make this day off',
    'allow employee to sign-in on their days off',
  ],
  ['figures of an employee', owner, 'dashboard', 'show all', / - /, 'statistics'],
  ['my assignments', employee, 'menu', 'my assignments'],
  ['assignments', manager, 'menu', 'assignments'],
  ['filter of the assignments', manager, 'menu', 'assignments', 'filter'],
  ['assignment', manager, 'menu', 'assignments', /^Stocktaking/],
  ['new assignment', owner, 'quick actions', 'New Assignment'],
  ['my claims', employee, 'menu', 'My Claims'],
  ['filter of my claims', employee, 'menu', 'My Claims', 'approved', 'filter'],
  ['new claim', employee, 'menu', 'My Claims', 'add new claim'],
  ['employee claims', manager, 'menu', 'Employee Claims'],
  ['acceptance of a claim', manager, 'menu', 'Employee Claims', 'approve'],
  ['rejection of a claim', manager, 'menu', 'Employee Claims', 'reject'],
  ['my loans', employee, 'menu', 'My Loans'],
  ['my loan requests', employee, 'menu', 'My Loans', 'loan requests'],
  ['new loan request', employee, 'menu', 'My Loans', 'request new loan'],
  ['loan requests', manager, 'menu', 'Loan Requests'],
  ['filter of the loan requests', manager, 'menu', 'Loan Requests', 'filter'],
  ['review of a loan request', manager, 'menu', 'Loan Requests', 'review'],
  ['petty cash', employee, 'menu', 'my petty cash'],
  ['filter of the petty cash', employee, 'menu', 'my petty cash', 'filter'],
  ['new expense', employee, 'menu', 'my petty cash', 'new expense'],
  ['changed expense', employee, 'menu', 'my petty cash', 'edit'],
  ['roster', desk, 'roster'],
  ['search in the roster', desk, 'roster', 'search'],
  ['kiosk', desk, 'Smart roster'],
  ['kiosk’s question', desk, 'Smart roster', 'capture', 'capture'],
  ['day board', manager, 'employees'],
  ['search on the day board', manager, 'employees', 'search'],
  ['filter of the day board', manager, 'employees', 'filter'],
  ['actions on a shift', manager, 'employees', 'more actions'],
  ['signing somebody in', manager, 'employees', 'sign in'],
  ['signing somebody out', manager, 'employees', 'sign out'],
  ['tasks', manager, 'menu', 'tasks'],
  ['filter of the tasks', manager, 'menu', 'tasks', 'filter'],
  ['actions on a task', manager, 'menu', 'tasks', 'more actions'],
  ['deleting a task', manager, 'menu', 'tasks', 'more actions', 'delete'],
  ['comments on a task', manager, 'menu', 'tasks', /: 1$/],
  ['files of a task', manager, 'menu', 'tasks', /: 0$/],
  ['new task', manager, 'menu', 'tasks', 'add new task'],
  ['announcements', owner, 'menu', 'Announcements'],
  ['publishing an announcement', owner, 'menu', 'Announcements', 'publish'],
  [
    'new announcement',
    owner,
    'menu',
    'Announcements',
    'new announcement',
    'Everyone in the company',
    'Send to employees belonging to specific departments',
  ],
  ['employee directory', employee, 'menu', 'employee directory'],
  ['filter of the directory', owner, 'menu', 'employee directory', 'filter'],
  ['payslip', employee, 'menu', 'Payroll', 'payslip'],
  ['my penalties', employee, 'menu', 'my penalties'],
  ['employees’ penalties', manager, 'menu', 'employees penalties'],
  ['filter of the penalties', manager, 'menu', 'employees penalties', 'filter'],
  ['change of a penalty', manager, 'menu', 'employees penalties', 'edit'],
  ['my adjustments', employee, 'menu', 'my adjustments'],
  ['adjustments', owner, 'menu', 'adjustments'],
  ['filter of the adjustments', owner, 'menu', 'adjustments', 'filter'],
  ['deleting a bonus', owner, 'menu', 'adjustments', 'delete'],
  ['correction of a bonus', owner, 'menu', 'adjustments', 'edit'],
  ['new deduction', owner, 'quick actions', 'New Deduction'],
  ['notifications', employee, 'menu', 'notifications'],
  ['notification settings', manager, 'menu', 'notifications', 'settings'],
  ['my assets', employee, 'menu', 'my assets'],
  ['asset requests', employee, 'menu', 'my assets', 'asset requests'],
  ['new asset request', employee, 'menu', 'my assets', 'new asset request'],
  ['letters', employee, 'menu', 'hr documents', 'approved'],
  ['new letter request', employee, 'menu', 'hr documents', 'new letter request'],
  ['subscription', owner, 'menu', 'subscription info'],
  ['former subscriptions', owner, 'menu', 'subscription info', 'previous subscriptions'],
  ['new employee', owner, 'quick actions', 'Add new employee'],
];

const texts = textsByLanguage();

/** Goes to one of the places from the first screen, in the language of its texts. */
export async function walksTo(person: Visitor, [, , ...way]: (typeof places)[number], language: string) {
  for (const step of way) {
    const name = typeof step === 'string' ? texts[language]?.[step] : undefined;
    await person
      .control(name ?? step)
      .last()
      .click();
  }
}
