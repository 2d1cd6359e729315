/*
 * Checks through the running service that nothing changes a day or a request once its payroll is
 * paid, and that overtime and installments land in the month planned for them. Before each test a
 * new company is paid until 29 February 2024 and the clock stands at noon on 6 March. Tests put
 * records straight into that company, send GraphQL requests as Mona or her manager Hala, and then
 * look at the answer or at the company itself.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { userPayslipQuery } from '@/api/documents/pay';
import { NORMAL_LEAVES, OVERTIME } from '@/foundation/requests';
import { askAs } from '../asking';
import { instantOf } from '../clock';
import { type Company, makePerson } from '../company';
import { currency } from '../currency';
import { addLoan } from '../loans/loans';
import { addRequest, type FiledRequest } from '../requests/request';
import { type Service, startService } from '../start';
import { dayShift, testCompany } from '../testCompany';

const mona = makePerson({
  id: '1',
  name: 'Mona',
  managerId: '2',
  shifts: [dayShift],
  rights: ['APPLY_FOR_REQUESTS', 'APPLY_FOR_EDIT_ATTENDANCE_REQUESTS', 'VIEW_PAYSLIP'],
});
const hala = makePerson({
  id: '2',
  name: 'Hala',
  rights: ['EDIT_EMPLOYEE_ATTENDANCE', 'VIEW_EMPLOYEE_REQUESTS', 'MANAGE_EMPLOYEE_REQUESTS'],
});

/**
 * One day on each side of paidUntil, and both before the present day of the test clock.
 */
const paidDay = '2024-02-28';
const openDay = '2024-03-05';

let service: Service;
let company: Company;

beforeEach(async () => {
  company = testCompany([mona, hala]);
  company.paidUntil = '2024-02-29';
  service = await startService({ company, now: () => instantOf('2024-03-06 12:00:00') });
});

afterEach(() => service.close());

/**
 * Without details this files a pending leave of one day, on the paid day. It returns the request,
 * so that tests can use its id and look at its status later.
 */
const asks = (details: Partial<FiledRequest>) =>
  addRequest(company, {
    personId: mona.id,
    typeId: NORMAL_LEAVES,
    status: 'Pending',
    from: paidDay,
    to: paidDay,
    ...details,
  });

/**
 * Only the month of paid_at is looked up, so the 28th does for any month.
 */
const payslip = async (month: string) => {
  const input = { user_id: mona.id, type: 'Monthly', from: `${month}-01`, paid_at: `${month}-28` };
  return (await askAs(service, mona)(userPayslipQuery, { input })).data?.usersPaySlip;
};

const message = '... on PaidPayrollException { message }';
const times = (day: string) => ({ signInTime: `${day} 08:00`, signOutTime: `${day} 16:00` });

/** What changes a day, by whom, and with what. */
const changes = [
  [
    'asking for other times',
    mona,
    `mutation ($input: EditAttendanceRequestInput) { edit_attendance_request(input: $input) { ${message} } }`,
    (day: string, id: string) => ({ input: { id, sign_in_time: `${day} 08:00` } }),
  ],
  [
    "a manager's own correction",
    hala,
    'mutation ($input: EditAttendanceInput) { editAttendance(input: $input) { id } }',
    (day: string, id: string) => ({ input: { signInOutId: id, status: 'attended', ...times(day) } }),
  ],
  [
    'a day written down',
    hala,
    'mutation ($input: SignInWithAssignmentInput) { create_attendance_with_assignment(input: $input) { ... on Sign_in_out { id } } }',
    (date: string) => ({ input: { employee_id: mona.id, date, status: 'Absent' } }),
  ],
  [
    'a leave that is accepted late',
    hala,
    `mutation ($id: ID) { accept_request(id: $id) { ${message} } }`,
    (day: string) => ({ id: asks({ from: day, to: day }).id }),
  ],
  [
    'a leave that is taken back',
    hala,
    `mutation ($id: ID) { reject_request(id: $id) { ${message} } }`,
    (day: string) => ({ id: asks({ from: day, to: day, status: 'Accepted' }).id }),
  ],
] as const;

// Each change is tried on both days, so a refusal on the paid one can't come from a document that
// fails everywhere.
test.each(changes)('%s changes no day that is paid', async (_, who, document, about) => {
  for (const [day, isRefused] of [
    [paidDay, true],
    [openDay, false],
  ] as const) {
    // expect.fail throws, which also tells the compiler that person is set from here on.
    const person = company.person(mona.id) ?? expect.fail();
    const record = company.begin(person, { day, shiftId: '1', timingId: '1', status: 'Absent' });
    // Has to come before the copy is made: for the leaves, about files the request itself, which
    // would otherwise count as a change.
    const variables = about(day, record.id);
    // A deep copy, since the service may change the same records in place and a plain reference
    // would then equal itself.
    const before = structuredClone([company.attendance, company.requests]);
    // As text, the message is found whether it comes as a member of the data or among the errors.
    const answer = JSON.stringify(await askAs(service, who)(document, variables));
    expect(answer.includes('already paid'), answer).toBe(isRefused);
    if (isRefused) expect([company.attendance, company.requests]).toEqual(before);
    else expect([company.attendance, company.requests]).not.toEqual(before);
  }
});

test('a leave that is partly paid can end after that', async () => {
  const { id } = asks({ to: '2024-03-10', status: 'Accepted' });
  const cancel = `mutation ($id: ID, $end: String) { cancel_request(id: $id, end_date: $end) { ${message} } }`;
  const ends = async (end?: string) => JSON.stringify(await askAs(service, mona)(cancel, { id, end }));
  // Without an end the whole leave would go, and its first day, 28 February, is paid.
  expect(await ends()).toContain('already paid');
  // The end day itself stays, so the first day to go would be the 29th, which is still paid. With
  // 6 March as the end it is the 7th, and that is open.
  expect(await ends(paidDay)).toContain('already paid');
  expect(await ends('2024-03-06')).not.toContain('paid');
  expect(company.requests).toMatchObject([{ from: paidDay, to: '2024-03-06' }]);
});

test('overtime and installments count in the month for which they are planned', async () => {
  const overtime = (hours: string, payableAt: string) =>
    asks({ typeId: OVERTIME, status: 'Accepted', overtime: { hours, payableAt } });
  // Both are worked on the same day; only the day on which they are payable tells them apart.
  overtime('02:00:00', '2024-02-20');
  overtime('04:00:00', '2024-03-20');
  const installments = ['2024-02-25', '2024-03-25'].map((day, place) => ({
    id: `${place}`,
    amount: 100,
    day,
  }));
  const loan = { personId: mona.id, name: 'Bicycle', amount: 200, status: 'accepted', installments } as const;
  // The same loan twice: the one outside the payroll must leave no line on the slip.
  addLoan(company, { ...loan, installments, currencyId: currency.id, isInPayroll: true });
  addLoan(company, { ...loan, installments, currencyId: currency.id, isInPayroll: false });

  // This first reading settles the slip, as payslipOf keeps what it has reckoned. It has to come
  // before the late overtime below, or those three hours would be counted too.
  const slip = await payslip('2024-02');
  // Two hours at one and a half times the rate are paid as three, 75 in all. The other 6400 of the
  // gross are base pay and allowances. Off go one installment of 100, 11% and 10% of a base of
  // 6000, and 60 for the medical insurance.
  expect(slip).toMatchObject({
    overtime: 75,
    installments: [{ id: '0', loanName: 'Bicycle', amount: 100, currencySymbol: '$' }],
    gross_salary: 6475,
    net_salary: 6475 - 100 - 660 - 600 - 60,
  });

  // What comes too late for a payroll doesn't change it.
  overtime('03:00:00', '2024-02-21');
  expect(await payslip('2024-02')).toEqual(slip);
});

test('no overtime is paid with a month that is paid already, nor twice', async () => {
  const accept = `mutation ($id: ID, $day: String) {
    accept_overtime(id: $id, interval_in_time: "01:00", payable_at: $day) { id }
  }`;
  // Gives the reason of the first error, or undefined where the overtime was accepted.
  const pays = async ({ id }: FiledRequest, day: string) =>
    (await askAs(service, hala)(accept, { id, day })).errors?.[0]?.extensions.reason;
  const request = asks({ typeId: OVERTIME, overtime: { hours: '02:00:00' } });
  // 29 February is the last paid day itself, so this also checks that the limit is inclusive.
  expect(await pays(request, '2024-02-29')).toBe('The payroll of this month is paid already');
  expect(request.status).toBe('Pending');
  // However long ago it was worked.
  expect(await pays(request, '2024-03-31')).toBeUndefined();
  // Now the day accepted above, 31 March, is paid as well. The new day is still open, so the
  // refusal that follows is about the request having been paid, and its reason differs from the
  // first.
  company.paidUntil = '2024-03-31';
  expect(await pays(request, '2024-04-30')).toBe('It is paid already');
});
