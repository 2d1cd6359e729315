import { makePerson } from '../service/company';
import type { Right } from '../service/rights';
import { test } from './fixtures';

// A small company around requests: two employees, one on flexible hours, and the manager who decides.

const rights: Right[] = [
  'VIEW_REQUESTS',
  'APPLY_FOR_REQUESTS',
  'VIEW_COMMENTS_ON_MY_REQUESTS',
  'COMMENT_ON_MY_REQUESTS',
  'APPLY_FOR_EDIT_ATTENDANCE_REQUESTS',
  'ALLOW_SELECT_SPECIFIC_WORK_PLACE_FOR_REQUEST',
];

export const eman = makePerson({
  id: '21',
  name: 'Eman Adel',
  managerId: '15',
  rights,
  shifts: [{ id: '7', configuration: 'AttendanceProfileWorkTiming', timingIds: ['1'], workplaceIds: ['1'] }],
});

export const farid = makePerson({
  id: '22',
  name: 'Farid Samir',
  managerId: '15',
  rights,
  isFlexible: true,
  shifts: [{ id: '8', configuration: 'FlexScheduleDetailEmployee', timingIds: ['1'], workplaceIds: ['1'] }],
});

export const mai = makePerson({
  id: '15',
  name: 'Mai Nabil',
  rights: [
    'VIEW_ATTENDANCE_HISTORY_LOGS',
    'EDIT_EMPLOYEE_ATTENDANCE',
    'VIEW_EMPLOYEE_REQUESTS',
    'MANAGE_EMPLOYEE_REQUESTS',
    'SUBMIT_REQUEST_ON_BEHALF_OF_EMPLOYEES',
    'VIEW_COMMENTS_ON_REQUESTS',
    'COMMENT_ON_REQUESTS',
    'SIGN_IN_OUT_ON_BEHALF_OF_EMPLOYEES',
  ],
});

/** Call at the top of a file: its scenarios begin on a Tuesday morning with these three. */
export function playAmongRequesters() {
  test.use({ now: '2025-03-04 09:00:00', timezoneId: 'Africa/Cairo' });
  test.beforeEach(({ service }) => {
    service.company.people = structuredClone([eman, farid, mai]);
  });
}
