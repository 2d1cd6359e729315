import { makePerson, makeProfile } from '../service/company';
import { dayShift } from '../service/testCompany';
import { PRIVILEGES } from '../src/foundation/privileges';

// Every scenario gets copies of these people in its own company: `service.people` holds them.

export const user7 = makePerson({ id: '7', name: 'User 7', token: 'tA' });

export const user8 = makePerson({ id: '8', name: 'User 8', token: 'tB', locale: 'ar-EG' });

export const user21 = makePerson({
  id: '21',
  name: 'User 21',
  token: 'tN',
  rights: ['10', '28', '48', '49', '53', '201'],
});

export const user22 = makePerson({
  id: '22',
  name: 'User 22',
  token: 'tM',
  rights: ['11', '45', '49', '131'],
});

/** Has a shift today and may sign in. */
export const employee = makePerson({
  id: '30',
  name: 'Mona Adel',
  rights: [PRIVILEGES.CAN_SIGN_IN],
  shifts: [dayShift],
});

/** Checks in at places during the shift, and outside shifts too. */
export const visitor = makePerson({
  id: '31',
  name: 'Youssef Sami',
  rights: ['46', '52', '53', '202', '295', '620'],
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
  rights: ['46', '52'],
  shifts: [{ id: '5', configuration: 'FlexScheduleDetailEmployee', timingIds: ['1'], workplaceIds: ['1'] }],
});

/** A shared device at an office that is never asked where it stands. */
export const kiosk = makePerson({
  id: '40',
  name: 'Front desk',
  userType: 'Office',
  officeId: '3',
  rights: [PRIVILEGES.VIEW_EMPLOYEES],
});
