import { expect, test } from 'vitest';
import { NORMAL_LEAVES, OVERTIME } from '@/foundation/requests';
import { shiftsOn } from '../attendance/day';
import { type Company, makePerson } from '../company';
import { addRequest } from '../requests/request';
import { dayShift, testCompany } from '../testCompany';
import { publishSchedule, type WorkSchedule } from './schedules';

const draft: WorkSchedule = {
  id: '1',
  groupId: '5',
  start: '2024-04-01',
  draftDate: '2024-04-01',
  cycleDays: 3,
  breakInto: 3,
  teamIds: ['3'],
  employeeIds: ['7'],
  isDraft: true,
  changedAt: '',
  shifts: [
    { id: '1', detailId: '1', resource: 'team-3', day: '2024-04-01', input: { work_timing_id: '3' } },
    { id: '2', detailId: '2', resource: 'team-3', day: '2024-04-02', input: { day_off: 1 } },
  ],
};

function harbour() {
  const guard = makePerson({ id: '8', name: 'Guard', shifts: [dayShift] });
  const company = testCompany([guard, makePerson({ id: '7', name: 'Omar', shifts: [dayShift] })]);
  company.workGroups = [
    {
      id: '5',
      name: 'Harbour',
      timingIds: ['3'],
      workplaceIds: ['1'],
      teams: [{ id: '3', name: 'Night Team', memberIds: ['8'] }],
      memberIds: ['7'],
    },
  ];
  return company;
}

/** What everybody works on the first days of April. */
function workedIn(company: Company) {
  const days = ['2024-03-31', '2024-04-01', '2024-04-02', '2024-04-03', '2024-04-04'];
  return company.people.map((person) =>
    days.map((day) => shiftsOn(company, person, day)[0]?.timingIds[0] ?? '-').join(''),
  );
}

function published(changes: Partial<WorkSchedule>, applyOn = { teams: ['3'], employees: ['7'] }) {
  const company = harbour();
  publishSchedule(company, { ...draft, ...changes }, applyOn);
  return workedIn(company);
}

test.each([
  ['repeats its cycle; days without a shift are free', {}, ['13--3', '1----']],
  ['counts from within a cycle', { start: '2024-04-03' }, ['111-3', '111--']],
  [
    'counts from before its first cycle',
    { draftDate: '2024-04-02', start: '2024-04-01' },
    ['1----', '1----'],
  ],
])('a published schedule %s', (_, changes, worked) => {
  expect(published(changes)).toEqual(worked);
});

test('leaves alone whom it is not published for', () => {
  expect(published({}, { teams: [], employees: ['7'] })).toEqual(['11111', '1----']);
});

test('an old draft changes nothing that is paid', () => {
  const company = harbour();
  company.paidUntil = '2024-04-02';
  const guard = company.person('8') ?? expect.fail();
  const [paidDay, openDay] = ['2024-04-02', '2024-04-03'];
  for (const day of [paidDay, openDay]) {
    company.begin(guard, {
      day,
      shiftId: '1',
      timingId: '1',
      status: 'Ontime',
      in: { at: `${day} 08:00:00` },
    });
    const asked = { personId: '8', status: 'Accepted', from: day, to: day } as const;
    addRequest(company, { ...asked, typeId: NORMAL_LEAVES });
    // It is paid with another month than it was worked in.
    const payableAt = day === paidDay ? openDay : paidDay;
    addRequest(company, { ...asked, typeId: OVERTIME, overtime: { hours: '01:00:00', payableAt } });
  }
  publishSchedule(company, draft, { teams: ['3'], employees: [] });
  expect(workedIn(company)[0]).toBe('11--3');
  expect(company.attendance).toMatchObject([{ day: paidDay }]);
  expect(company.requests).toMatchObject([
    { typeId: NORMAL_LEAVES, from: paidDay },
    { typeId: OVERTIME, from: paidDay },
    { typeId: OVERTIME, from: openDay },
  ]);
});
