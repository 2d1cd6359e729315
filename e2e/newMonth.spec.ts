import { addClaim } from '../service/claims/claims';
import { at } from '../service/clock';
import { makePerson } from '../service/company';
import { addMovement } from '../service/petty-cash/pettyCash';
import { addRequest } from '../service/requests/request';
import { dayShift } from '../service/testCompany';
import { expect, test } from './fixtures';

const mona = makePerson({
  id: '50',
  name: 'Mona Adel',
  managerId: '51',
  shifts: [dayShift],
  daysOff: [0, 1, 2, 3, 4, 5, 6],
  rights: ['VIEW_REQUESTS', 'VIEW_PENALTIES', 'VIEW_PETTY_CASH_BALANCE_LIST', 'APPLY_FOR_CLAIM_REQUESTS'],
});
const hala = makePerson({
  id: '51',
  name: 'Hala Nabil',
  rights: ['VIEW_EMPLOYEE_PENALTIES', 'VIEW_EMPLOYEE_CLAIMS'],
});

test.use({ now: '2024-03-31 17:00:00' });

for (const [entry, who, ...tabs] of [
  ['my penalties', mona],
  ['employees penalties', hala],
  ['my petty cash', mona],
  ['my requests', mona, 'accepted'],
  ['My Claims', mona, 'approved'],
  ['Employee Claims', hala, 'approved'],
] as const) {
  test(`"${entry}" moves on with the month`, async ({ person, company }) => {
    const employee = structuredClone(mona);
    company.people = [employee, structuredClone(hala)];
    const happens = (day: string) => {
      const late = { shiftId: '1', timingId: '1', status: 'Late' } as const;
      company.begin(employee, { ...late, day, in: { at: at(day, '09:10') }, out: { at: at(day, '17:00') } });
      const then = `${day} 10:00:00`;
      addMovement(company, { personId: mona.id, type: 'add', amount: 10, at: then, recordedAt: then });
      const spent = { personId: mona.id, amount: 10, day, reason: 'Taxi' };
      addRequest(company, { personId: mona.id, typeId: '1', from: day, to: day, status: 'Accepted' });
      addClaim(company, { ...spent, status: 'Approved', payableAt: '2024-05-15' });
    };
    happens('2024-03-12');
    happens('2024-04-01');
    await person.startsAs(who);
    await person.presses('menu');
    await person.presses(entry);
    for (const tab of tabs) await person.presses(tab);
    await person.sees(/^12 Mar 2024/);
    await person.doesNotSee(/^01 Apr 2024/);

    await person.returnsAt('2024-04-02 08:00:00');
    // The days above the list don't count.
    await person.sees(/^01 Apr 2024(?! ~)/);
    await person.doesNotSee(/^12 Mar 2024/);
    await expect(person.control('filter')).toHaveAttribute('aria-pressed', 'false');
  });
}
