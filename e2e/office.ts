import { makePerson } from '../service/company';
import type { Service } from '../service/start';
import { dayShift } from '../service/testCompany';

/** A shared device at the head office. */
export const desk = makePerson({
  id: '100',
  name: 'Gate',
  userType: 'Office',
  rights: ['CAN_SIGN_IN'],
});

/** Fills the office with so many employees in shifts, and nobody else but the device. */
export function fillOffice({ company }: Service, count = 40) {
  const staff = Array.from({ length: count }, (_, index) =>
    makePerson({
      id: String(101 + index),
      name: `${index % 5 === 0 ? 'Samir' : 'Nour'} ${index + 1}`,
      shifts: [{ ...dayShift, workplaceIds: [] }],
    }),
  );
  company.people = structuredClone([desk, ...staff]);
  return company.people.slice(1);
}
