import { makePerson } from '../service/company';
import { test } from './fixtures';

// A small company around requests: two employees, one on flexible hours, and the manager who decides.

const rights = ['48', '49', '153', '154', '202', '461'];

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
  rights: ['26', '27', '28', '29', '131', '157', '158', '209'],
});

/** Call at the top of a file: its scenarios begin on a Tuesday morning with these three. */
export function playAmongRequesters() {
  test.use({ now: '2025-03-04 09:00:00', timezoneId: 'Africa/Cairo' });
  test.beforeEach(({ service }) => {
    service.company.people = structuredClone([eman, farid, mai]);
  });
}
