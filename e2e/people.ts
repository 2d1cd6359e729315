import { makePerson, makeProfile } from '../service/company';
import { dayShift } from '../service/testCompany';

// Every scenario gets copies of these people in its own company: `service.people` holds them.

export const user7 = makePerson({ id: '7', name: 'User 7', token: 'tA' });

export const user8 = makePerson({ id: '8', name: 'User 8', token: 'tB', locale: 'ar-EG' });

export const user21 = makePerson({
  id: '21',
  name: 'User 21',
  token: 'tN',
  rights: [
    'VIEW_EMPLOYEES',
    'VIEW_EMPLOYEE_REQUESTS',
    'VIEW_REQUESTS',
    'APPLY_FOR_REQUESTS',
    'TAKE_BREAKS',
    'VIEW_NOTIFICATIONS_HISTORY',
  ],
});

export const user22 = makePerson({
  id: '22',
  name: 'User 22',
  token: 'tM',
  rights: [
    'ADD_EDIT_DELETE_EMPLOYEES',
    'ADD_EDIT_DELETE_BONUSES_DEDUCTIONS',
    'APPLY_FOR_REQUESTS',
    'SUBMIT_REQUEST_ON_BEHALF_OF_EMPLOYEES',
  ],
});

/** Has a shift today and may sign in. */
export const employee = makePerson({
  id: '30',
  name: 'Mona Adel',
  rights: ['CAN_SIGN_IN'],
  shifts: [dayShift],
});

/** Checks in at places during the shift, and outside shifts too. */
export const visitor = makePerson({
  id: '31',
  name: 'Youssef Sami',
  rights: [
    'VIEW_PROFILE',
    'VIEW_ATTENDANCE_HISTORY',
    'TAKE_BREAKS',
    'APPLY_FOR_EDIT_ATTENDANCE_REQUESTS',
    'CAN_SIGN_IN',
    'SEND_OPEN_CHECK_IN',
  ],
  profile: makeProfile({
    allowsCheckIns: true,
    allowsOpenCheckIns: true,
    breaks: { sessions: 3, sessionMinutes: 30, totalMinutes: 60 },
  }),
  shifts: [dayShift],
});

/** Clocks in and out as often as the day allows. */
export const flexibleEmployee = makePerson({
  id: '32',
  name: 'Karim Samir',
  isFlexible: true,
  rights: ['VIEW_PROFILE', 'VIEW_ATTENDANCE_HISTORY'],
  shifts: [{ id: '5', configuration: 'FlexScheduleDetailEmployee', timingIds: ['1'], workplaceIds: ['1'] }],
});

/** A shared device at an office that is never asked where it stands. */
export const kiosk = makePerson({
  id: '40',
  name: 'Front desk',
  userType: 'Office',
  officeId: '3',
  rights: ['VIEW_EMPLOYEES'],
});
