import { afterEach, beforeEach, expect, test } from 'vitest';
import { askAs } from '../asking';
import { cardsOf } from '../attendance/dayCards';
import { monthFigures } from '../attendance/figures';
import { historyOf, statusOf } from '../attendance/history';
import { instantOf } from '../clock';
import { type Company, makePerson } from '../company';
import { penaltiesOf } from '../pay/penalties';
import { type Service, startService } from '../start';
import { dayShift, testCompany } from '../testCompany';
import type { Input } from '../types';
import { addRequest } from './request';

const hala = makePerson({ id: '1', name: 'Hala', rights: ['EDIT_EMPLOYEE_ATTENDANCE'] });
const mona = makePerson({ id: '2', name: 'Mona', managerId: '1', shifts: [dayShift] });
const day = '2024-03-18';

let service: Service;
let company: Company;

beforeEach(async () => {
  company = testCompany([hala, mona]);
  service = await startService({ company, now: () => instantOf('2024-03-19 18:00:00') });
  // A history begins with the first day of work.
  const work = { shiftId: '1', timingId: '1', status: 'Ontime' };
  for (const worked of ['2024-03-17', '2024-03-19']) {
    const times = { in: { at: `${worked} 08:00:00` }, out: { at: `${worked} 16:00:00` } };
    company.begin(company.person(mona.id) ?? mona, { ...work, ...times, day: worked });
  }
});

afterEach(() => service.close());

const create = `mutation ($input: SignInWithAssignmentInput) {
  create_attendance_with_assignment(input: $input) { __typename }
}`;

async function writes(input: Input<'SignInWithAssignmentInput'>) {
  const work = { status: 'attended', sign_in_time: `${day} 12:00`, sign_out_time: `${day} 20:00` };
  const about = { employee_id: mona.id, date: day, ...work, ...input };
  const { errors } = await askAs(service, hala)(create, { input: about });
  expect(errors).toBeUndefined();
}

/** The day on the board, in the month, and what it costs. */
function seen() {
  const person = company.person(mona.id) ?? expect.fail();
  const period = { from: day, to: day };
  return {
    board: cardsOf(company, person, day).map(({ name, status }) => [name, status].join(' ')),
    month: historyOf(company, person, period).flatMap(({ records }) =>
      records.map((record) => statusOf(company, record)),
    ),
    absences: monthFigures(company, person, '2024-03').absences,
    penalties: penaltiesOf(company, person, period).map(({ reason }) => reason),
  };
}

const asNormal = { treat_as_normal: true };
const added = { ...asNormal, retain_default_work_timing: true };
const missed = { absences: 1, penalties: ['Absence'] };
const made = { absences: 0, penalties: [] };

test.each([
  [
    'beside a usual shift that was missed',
    { ...added, work_timing_id: '2' },
    { board: ['Late shift Ontime', 'Day shift Absent'], month: ['Ontime', 'Absent'], ...missed },
  ],
  [
    'in place of it',
    { ...asNormal, retain_default_work_timing: false, work_timing_id: '2' },
    { board: ['Late shift Ontime'], month: ['Ontime'], ...made },
  ],
  [
    'in the usual shift itself',
    { ...added, work_timing_id: '1', sign_in_time: `${day} 08:00` },
    { board: ['Day shift Ontime'], month: ['Ontime'], ...made },
  ],
  [
    'outside all shifts',
    { retain_default_work_timing: true, weight: 0 },
    { board: [' Ontime', 'Day shift Absent'], month: ['Ontime', 'Absent'], ...missed },
  ],
])('work is written down %s', async (_, input, expected) => {
  expect(seen()).toEqual({ board: ['Day shift Absent'], month: ['Absent'], ...missed });
  await writes(input);
  expect(seen()).toEqual(expected);
});

test('work that is added to a leave gives none of it back', async () => {
  const person = company.person(mona.id) ?? expect.fail();
  const leave = { personId: mona.id, typeId: '1', status: 'Accepted', from: day, to: day } as const;
  addRequest(company, leave);
  const { annual } = person.balance;
  await writes({ ...added, work_timing_id: '2' });
  expect(person.balance.annual).toBe(annual);
  expect(seen()).toMatchObject({ month: ['Ontime'], ...made });
});
