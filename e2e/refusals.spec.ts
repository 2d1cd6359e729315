import { at } from '../service/clock';
import { makePerson } from '../service/company';
import { dayShift } from '../service/testCompany';
import { refuse, test, type Visitor } from './fixtures';

const D = '2024-03-20';
const yesterday = '2024-03-19';

const manager = makePerson({
  id: '15',
  name: 'Mai Nabil',
  rights: [
    'ADD_EDIT_DELETE_BONUSES_DEDUCTIONS',
    'ADD_EDIT_DELETE_COMPANY_ANNOUNCEMENT',
    'ADD_EDIT_DELETE_EMPLOYEE_ASSIGNMENTS',
    'CHANGE_SHIFT',
    'EDIT_EMPLOYEE_ATTENDANCE',
    'REQUEST_CANCEL_LOAN',
    'SIGN_IN_OUT_ON_BEHALF_OF_EMPLOYEES',
    'VIEW_COMPANY_ANNOUNCEMENT',
    'VIEW_EMPLOYEES',
  ],
});
const eman = makePerson({ id: '21', name: 'Eman Adel', managerId: '15', shifts: [dayShift] });

test.use({ now: `${D} 09:00:00`, viewport: { width: 360, height: 640 } });

test.beforeEach(({ company }) => {
  company.people = structuredClone([manager, eman]);
  company.departments = [{ id: '11', name: 'Sales' }];
  company.attendance.push({
    id: '50',
    personId: eman.id,
    day: D,
    shiftId: dayShift.id,
    timingId: '1',
    status: 'Ontime',
    in: { at: at(D, '08:00'), workplaceId: '1', placeId: '11' },
    checkIns: [],
    breaks: [],
  });
});

const begins = async (person: Visitor, what: string) => {
  await person.presses('quick actions');
  await person.presses(what);
};

/** Each fills in a form that lacks the field of this name. */
const forms: [form: string, answer: string, name: string, (person: Visitor) => Promise<void>][] = [
  [
    'a bonus for a department',
    'upsert_bonus',
    'user_id',
    async (person) => {
      await begins(person, 'New Bonus');
      await person.types('Bonus Name', 'Help');
      await person.presses('departments');
      await person.chooses('departments', 'Sales');
      await person.presses('Fixed Amount');
      await person.types('Value', '50');
      await person.picks('payable at', '2024-03-31');
      await person.presses('save');
    },
  ],
  [
    'a loan without a plan',
    'upsert_loan_request',
    'installments',
    async (person) => {
      await person.presses('menu');
      await person.presses('My Loans');
      await person.presses('request new loan');
      await person.types('name', 'School fees');
      await person.types('Amount', '1000');
      await person.presses('submit');
    },
  ],
  [
    'an announcement for everybody after all',
    'store_announcement',
    'send_to',
    async (person) => {
      await person.presses('menu');
      await person.presses('Announcements');
      await person.presses('new announcement');
      await person.types('Title', 'Summer party');
      await person.types('Body', 'At the harbour.');
      await person.presses('Everyone in the company');
      await person.presses('Send to employees belonging to specific offices');
      await person.presses('Everyone in the company');
      await person.presses('save as a draft');
    },
  ],
  [
    'an assignment of a day off',
    'updateOrCreateAssignment',
    'weight',
    async (person) => {
      await begins(person, 'New Assignment');
      await person.types('name', 'Feast');
      await person.picks('from', D);
      await person.chooses('employees', eman.name);
      await person.presses('day off');
      await person.presses('save');
    },
  ],
  [
    'a shift for a given employee',
    'updateOrCreateAssignment',
    'applicable_on_ids',
    async (person) => {
      await person.presses('employees');
      await person.presses('more actions', person.row(eman.name));
      await person.presses('Add Shift');
      await person.chooses('normal work timing', /^Late shift/);
      await person.presses('save');
    },
  ],
  [
    'a recorded day without work',
    'editAttendance',
    'sign_in_time',
    async (person) => {
      await person.presses('employees');
      await person.presses('more actions', person.row(eman.name));
      await person.presses('edit', person.row(eman.name));
      await person.presses('absent');
      await person.presses('submit');
      await person.presses('confirm');
    },
  ],
  [
    'a new record of a day off',
    'create_attendance_with_assignment',
    'sign_in_time',
    async (person) => {
      await begins(person, 'New Sign-in record');
      await person.chooses('employee', eman.name);
      await person.picks('date', yesterday);
      await person.presses('set as day off');
      await person.presses('save');
    },
  ],
];

for (const [form, answer, name, fillsIn] of forms) {
  test(`what is refused of ${form} is read, although it has no such field`, async ({ person, service }) => {
    const validation = { [`input.${name}`]: ['March is paid already'] };
    service.answerOnce(answer, refuse('validation', { validation }));
    await person.startsAs(manager);
    await fillsIn(person);
    await person.sees('March is paid already');
  });
}
