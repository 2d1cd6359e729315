import { Company, type Person, type Shift } from './company';

export const headOffice = { lat: 30.05, lng: 31.25 };

/** The day shift at the head office: 08:00 to 10:00, from 07:30 on. */
export const dayShift: Shift = {
  id: '1',
  configuration: 'AttendanceProfileWorkTiming',
  timingIds: ['1'],
  workplaceIds: ['1'],
};

/** A plain company for tests, with copies of these people; what a test needs beyond it, it changes. */
export function testCompany(people: Person[]): Company {
  const company = new Company();
  company.people = structuredClone(people);
  company.workplaces = [
    {
      id: '1',
      name: 'Head Office',
      address: '1 Nile Street',
      position: headOffice,
      places: [{ id: '11', name: 'Lobby' }],
    },
    {
      id: '3',
      name: 'Front Office',
      address: '3 Nile Street',
      position: { lat: 30.15, lng: 31.25 },
      ignoresLocation: true,
      places: [],
    },
  ];
  company.timings = [
    { id: '1', name: 'Day shift', earliest: '07:30', from: '08:00', until: '10:00', hours: 8 },
    { id: '2', name: 'Late shift', from: '12:00', until: '14:00', hours: 8 },
    { id: '3', name: 'Night shift', from: '22:00', until: '00:30', hours: 6 },
  ];
  company.templates = [{ id: '1', name: 'Flexible day', hours: 8 }];
  company.projects = [{ id: '7', name: 'Alpha' }];
  return company;
}
