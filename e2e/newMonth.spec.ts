import { publish } from '../service/assignments/assignments';
import { addClaim } from '../service/claims/claims';
import { at } from '../service/clock';
import { type Company, makePerson } from '../service/company';
import { addAdjustment, FIXED_AMOUNT } from '../service/pay/adjustments/adjustments';
import { addMovement } from '../service/petty-cash/pettyCash';
import { addRequest } from '../service/requests/request';
import { dayShift } from '../service/testCompany';
import { expect, test, type Visitor } from './fixtures';

const mona = makePerson({
  id: '50',
  name: 'Mona Adel',
  managerId: '51',
  shifts: [dayShift],
  daysOff: [0, 1, 2, 3, 4, 5, 6],
  rights: [
    'VIEW_REQUESTS',
    'VIEW_PENALTIES',
    'VIEW_PETTY_CASH_BALANCE_LIST',
    'APPLY_FOR_CLAIM_REQUESTS',
    'VIEW_ASSIGNMENTS_DEFAULT_PRIVILEGE',
  ],
});
const hala = makePerson({
  id: '51',
  name: 'Hala Nabil',
  rights: [
    'VIEW_EMPLOYEE_PENALTIES',
    'VIEW_EMPLOYEE_CLAIMS',
    'VIEW_EMPLOYEE_ASSIGNMENTS',
    'VIEW_EMPLOYEE_BONUSES_DEDUCTIONS',
  ],
});

/** Every list that begins with the present month: its entry in the menu, who opens it, and what is pressed then. */
const lists = [
  ['my penalties', mona],
  ['employees penalties', hala],
  ['my petty cash', mona],
  ['my requests', mona, 'accepted'],
  ['My Claims', mona, 'approved'],
  ['Employee Claims', hala, 'approved'],
  ['adjustments', hala],
  ['my assignments', mona],
  ['assignments', hala],
] as const;

/** Something for each of the lists. */
function happens(company: Company, day: string) {
  const employee = company.person(mona.id);
  if (!employee) return;
  const late = { shiftId: '1', timingId: '1', status: 'Late' } as const;
  company.begin(employee, { ...late, day, in: { at: at(day, '09:10') }, out: { at: at(day, '17:00') } });
  const then = `${day} 10:00:00`;
  addMovement(company, { personId: mona.id, type: 'add', amount: 10, at: then, recordedAt: then });
  const spent = { personId: mona.id, amount: 10, day, reason: 'Taxi' };
  addRequest(company, { personId: mona.id, typeId: '1', from: day, to: day, status: 'Accepted' });
  addClaim(company, { ...spent, status: 'Approved', payableAt: '2024-05-15' });
  const given = { personId: mona.id, name: 'Help', factorId: FIXED_AMOUNT, value: 50, fileIds: [] };
  addAdjustment(company, { ...given, kind: 'bonus', payrollAt: day, createdById: hala.id });
  const input = { name: 'Stocktaking', from: day, to: day, normal_work_timing_id: '2' };
  const assignment = { id: company.nextId(), createdById: hala.id, isFlexible: false, input } as const;
  publish(company, assignment, [employee]);
}

test.beforeEach(({ company }) => {
  company.people = structuredClone([mona, hala]);
  happens(company, '2024-03-12');
  happens(company, '2024-04-01');
});

async function opens(person: Visitor, [entry, who, ...tabs]: (typeof lists)[number]) {
  await person.startsAs(who);
  await person.presses('menu');
  await person.presses(entry);
  for (const tab of tabs) await person.presses(tab);
}

test.describe('on the last day of a month', () => {
  test.use({ now: '2024-03-31 17:00:00' });

  for (const list of lists) {
    test(`"${list[0]}" moves on with the month`, async ({ person }) => {
      await opens(person, list);
      await person.sees(/^12 Mar 2024/);
      await person.doesNotSee(/^01 Apr 2024/);

      await person.returnsAt('2024-04-02 08:00:00');
      // The days above the list don't count.
      await person.sees(/^01 Apr 2024(?! ~)/);
      await person.doesNotSee(/^12 Mar 2024/);
      await expect(person.control('filter')).toHaveAttribute('aria-pressed', 'false');
    });
  }
});

test.describe('on the first day of a month', () => {
  test.use({ now: '2024-04-01 17:00:00' });

  for (const list of lists) {
    test(`"${list[0]}" shows the last month after one press`, async ({ person }) => {
      await opens(person, list);
      await person.sees('01 Apr 2024 ~ 30 Apr 2024');
      await person.doesNotSee(/^12 Mar 2024/);

      await person.presses('previous');
      await person.sees('01 Mar 2024 ~ 31 Mar 2024');
      await person.sees(/^12 Mar 2024/);
      await person.presses('filter');
      await expect(person.control(/^from: .*01\/03\/2024/)).toBeVisible();
      await expect(person.control(/^to: .*31\/03\/2024/)).toBeVisible();
      await person.presses('close', person.dialog());
      await expect(person.control('filter')).toHaveAttribute('aria-pressed', 'true');

      await person.presses('next');
      await person.sees(/^01 Apr 2024(?! ~)/);
      await expect(person.control('filter')).toHaveAttribute('aria-pressed', 'false');
    });
  }
});
