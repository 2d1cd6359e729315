import { makePerson } from '../service/company';
import { accept, addLoan, type Loan, loansOf, withdraw } from '../service/loans/loans';
import { salariesOf } from '../service/pay/salaries';
import type { Service } from '../service/start';
import { asksBeforeClosing } from './closing';
import { breakConnection, data, expect, hold, refuse, test, type Visitor } from './fixtures';

const mona = makePerson({
  id: '50',
  name: 'Mona Adel',
  managerId: '51',
  rights: ['REQUEST_CANCEL_LOAN', 'INSTALLMENTS_IN_LOAN_REQUEST', 'VIEW_PAYROLL', 'VIEW_PAYSLIP'],
});
const hala = makePerson({
  id: '51',
  name: 'Hala Nabil',
  managerId: '52',
  rights: ['ACCEPT_REJECT_LOAN_REQUEST', 'VIEW_LOAN_REQUEST'],
});
const omar = makePerson({
  id: '52',
  name: 'Omar Fathy',
  rights: ['ACCEPT_REJECT_LOAN_REQUEST', 'VIEW_LOAN_REQUEST'],
});
const karim = makePerson({ id: '53', name: 'Karim Samir', managerId: '51', rights: ['REQUEST_CANCEL_LOAN'] });

test.use({ now: '2026-01-20 08:05:00' });

test.beforeEach(({ service }) => {
  service.company.people = structuredClone([mona, hala, omar, karim]);
});

const asksFor = (service: Service, name: string, details: Partial<Loan> = {}) =>
  addLoan(service.company, { personId: mona.id, name, amount: 1000, ...details });

async function goesToOwn(person: Visitor) {
  await person.presses('menu');
  await person.presses('My Loans');
  await person.isOn('my loans');
}

async function goesToEmployees(person: Visitor) {
  await person.presses('menu');
  await person.presses('Loan Requests');
  await person.isOn('loan requests');
}

async function fillsIn(person: Visitor, name: string, amount: string) {
  await person.presses('request new loan');
  await person.types('name', name);
  await person.types('Amount', amount);
}

test('an employee asks for a loan with a plan', { tag: '@ios' }, async ({ person, service }) => {
  await person.startsAs(mona);
  await goesToOwn(person);
  await person.sees('no data available');
  await fillsIn(person, 'School fees', '1000');
  await person.presses('generate');
  await person.sees('you should create at least one installment');
  await person.sees('This Field Is Required.');
  await person.picks('Starting From', '2026-01-31');
  await person.presses('submit');
  await person.sees('you should create at least one installment');
  for (let row = 0; row < 2; row += 1) await person.presses('add installment');
  await person.sees('installments  ( 2 )');
  await person.presses('submit');
  await person.sees('please generate installments');
  await person.presses('generate');
  await expect(person.field('Amount')).toHaveCount(3);
  await person.presses('add installment');
  await person.field('Amount').nth(2).fill('300');
  await person.field('Amount').nth(3).fill('200');
  await person.picks('payment date', '2026-01-25', person.part('group', { name: '1st installment' }));
  await person.presses('submit');
  await person.isOn('my loans');
  await expect(person.control('cancel', person.row('School fees'))).toBeVisible();
  await expect(person.control('loan requests')).toHaveAttribute('aria-selected', 'true');
  expect(service.sent('requestLoan')).toEqual([
    {
      input: {
        name: 'School fees',
        notes: null,
        amount: 1000,
        // The first part decides it.
        starting_from: '2026-01-25',
        installments: [
          { id: null, amount: 500, payment_date: '2026-01-25' },
          { id: null, amount: 300, payment_date: '2026-02-28' },
          { id: null, amount: 200, payment_date: '2026-03-28' },
        ],
      },
    },
  ]);

  // The list already shows where a second one will stand.
  await fillsIn(person, 'Car', '1,500');
  await person.presses('submit');
  await person.sees('Enter one number, such as 1500 or 12.50');
  await person.types('Amount', '1500.75');
  await person.sees('Enter a whole number');
  await person.types('Amount', '1500');
  await person.presses('submit');
  await expect(person.row('1500.00')).toBeVisible();
  await person.presses('cancel', person.row('Car'));
  await person.sees(/Mona Adel · Car · 1500\.00/, person.dialog());
  await person.presses('confirm');
  await expect(person.row('Car')).toHaveCount(0);
});

test('without the right to a plan none is sent, and a lost answer asks once', async ({ person, service }) => {
  await person.startsAs(karim);
  await goesToOwn(person);
  await fillsIn(person, 'Car', '800');
  await person.doesNotSee(/installments/);
  service.answerOnce('upsert_loan_request', (...request) => {
    service.answerAlways('myLoanRequests', breakConnection());
    return breakConnection('after')(...request);
  });
  await person.presses('submit');
  await person.isTold('something went wrong', /./);
  service.answerAlways('myLoanRequests', (proceed) => proceed());
  await person.presses('submit');
  await person.isOn('my loans');
  await expect(person.row('Car')).toHaveCount(1);
  expect(service.sent('requestLoan')).toEqual([{ input: { name: 'Car', notes: null, amount: 800 } }]);
  expect(loansOf(service.company)).toHaveLength(1);

  // Whoever gives up finds it among the requests, and doesn't ask again.
  await person.presses('loans');
  await fillsIn(person, 'Roof', '900');
  service.answerOnce('upsert_loan_request', (...request) => {
    service.answerOnce('myLoanRequests', breakConnection());
    return breakConnection('after')(...request);
  });
  await person.presses('submit');
  await person.isTold('something went wrong', /./);
  await person.presses('back');
  await person.isTold('Are you sure?', /What you have entered will be lost/, 'confirm');
  await expect(person.row('Roof')).toHaveCount(1);
});

test('a loan that is told in other words than it was asked for is asked for again only after a question', {
  tag: '@otherwise',
}, async ({ person, service }) => {
  await person.startsAs(karim);
  await goesToOwn(person);
  // The service leaves out the blank.
  await fillsIn(person, 'Car ', '800');
  service.answerOnce('upsert_loan_request', breakConnection('after'));
  await person.presses('submit');
  await person.isTold('something went wrong', /./);
  await person.presses('submit');
  await person.isAskedAgain('cancel');
  expect(loansOf(service.company)).toHaveLength(1);
});

test('one’s own loans and requests, each by status', async ({ person, service }) => {
  const paidBack = { status: 'accepted', granted: { personId: hala.id, at: '2025-01-02 10:00:00' } } as const;
  asksFor(service, 'Sofa', { ...paidBack, installments: [{ id: '1', amount: 1000, day: '2025-02-01' }] });
  asksFor(service, 'Laptop', { ...paidBack, installments: [{ id: '2', amount: 1000, day: '2026-02-01' }] });
  asksFor(service, 'Boat', { status: 'rejected' });
  asksFor(service, 'School fees');
  await person.startsAs(mona);
  await goesToOwn(person);
  await person.sees('created by: Hala Nabil', person.row('Laptop'));
  await person.sees('ongoing', person.row('Laptop'));
  await person.doesNotSee('Sofa');
  await person.presses('all');
  await person.sees('Sofa');
  expect(service.sent('fetchMyloansList').at(-1)).toMatchObject({
    skipRequests: true,
    loanInput: { status: null, user_id: mona.id },
  });
  await person.presses('loan requests');
  await person.sees('School fees');
  await person.doesNotSee('Laptop');
  service.answerOnce('cancel_loan_request', data({ status: 'fail', message: 'Decided already' }));
  await person.presses('cancel');
  await person.presses('confirm');
  await person.isTold('warning', 'Decided already');
  await person.presses('rejected');
  await person.sees('Boat');
  await expect(person.control('cancel')).toHaveCount(0);
  await person.presses('loans');
  await expect(person.part('radio', { name: 'ongoing', checked: true })).toBeVisible();
});

test('two managers grant a loan, one after the other', { tag: '@otherwise' }, async ({ person, service }) => {
  const { id } = asksFor(service, 'School fees');
  addLoan(service.company, { personId: karim.id, name: 'Car', amount: 800 });
  await person.startsAs(hala);
  await goesToEmployees(person);
  await person.presses('filter');
  await person.chooses('employees', 'Mona Adel');
  await person.presses('apply');
  await expect(person.row('Karim Samir')).toHaveCount(0);
  await expect(person.row('Mona Adel')).toBeVisible();
  expect(service.sent('fetchLoanRequests').at(-1)).toEqual({
    filters: { status: 2, user_id: mona.id },
    perPage: 20,
    page: 1,
  });

  await person.presses('review');
  await person.sees('Mona Adel');
  await person.presses('approve');
  await person.sees('you should create at least one installment');
  await person.picks('Granted on', '2026-01-25');
  await expect(person.control(/^currency: US Dollar/)).toBeDisabled();
  await person.presses('Include in Payroll');
  for (let row = 0; row < 3; row += 1) await person.presses('add installment');
  await person.presses('approve');
  await person.sees('please generate installments');
  // A mistyped year would make it a loan that is paid back.
  await person.picks('Starting From', '2016-01-31');
  await person.presses('generate');
  // One more is due a month after the last one.
  await person.presses('add installment');
  await person.presses('payment date: select date');
  await person.sees('April', person.dialog());
  await person.presses('cancel', person.dialog());
  await person.presses('remove installment');
  await person.presses('approve');
  await person.sees(/^The first installment was due on 31 Jan 2016\./, person.dialog());
  await person.presses('cancel');
  await person.picks('Starting From', '2026-01-31');
  await person.field('Amount').first().fill('9000');
  await person.presses('approve');
  await person.sees(/1000\.00.*9000\.00/, person.dialog());
  await person.presses('cancel');
  expect(service.sent('acceptLoanRequest')).toEqual([]);
  await person.field('Amount').first().fill('1000');
  await person.presses('approve');
  await person.isOn('loan requests');
  await expect(person.control('review', person.row('Mona Adel'))).toHaveCount(0);
  await person.sees('Waiting for another manager', person.row('Mona Adel'));
  await person.sees('accepted: 1 / 2', person.row('Mona Adel'));
  await expect(person.row('Karim Samir')).toHaveCount(0);
  const terms = {
    name: 'School fees',
    notes: null,
    amount: 1000,
    currency_id: '1',
    granted_on: '2026-01-25',
    include_payroll: true,
    starting_from: '2026-01-31',
    request_id: id,
    user_id: mona.id,
  };
  const rows = ['2026-01-31', '2026-02-28', '2026-03-28'].map((payment_date) => ({
    id: null,
    amount: 1000 / 3,
    payment_date,
  }));
  expect(service.sent('acceptLoanRequest')).toEqual([{ input: { ...terms, installments: rows } }]);
  await person.presses('accepted');
  await person.sees('no data available');
  await person.presses('pending');
  await person.sees('Karim Samir');

  await person.presses('back');
  await person.presses('log out');
  await person.logsIn(omar);
  await goesToEmployees(person);
  await person.doesNotSee(/^accepted:/, person.row('Karim Samir'));
  await person.sees('accepted: 1 / 2', person.row('Mona Adel'));
  await person.presses('review', person.row('Mona Adel'));
  await expect(person.control(/^Granted on:/)).toBeDisabled();
  const inPayroll = person.part('checkbox', { name: 'Include in Payroll', checked: true });
  await expect(inPayroll).toBeDisabled();
  await expect(person.control('generate')).toHaveCount(0);
  await person.presses('approve');
  await person.isOn('loan requests');
  await expect(person.row('Mona Adel')).toHaveCount(0);
  const [kept] = loansOf(service.company).filter((loan) => loan.id === id);
  expect(service.sent('acceptLoanRequest').at(-1)).toEqual({
    input: {
      ...terms,
      installments: rows.map((row, place) => ({ ...row, id: kept?.installments[place]?.id })),
    },
  });

  await person.presses('back');
  await person.presses('log out');
  await person.logsIn(mona);
  await goesToOwn(person);
  await person.sees('created by: Omar Fathy', person.row('School fees'));

  service.company.paidUntil = '2026-01-31';
  await person.presses('back');
  await person.presses('Payroll');
  await person.presses('payslip', person.row('January'));
  await person.sees('School fees', person.row('January'));
  await person.sees('$ 333.33', person.row('January'));
});

test('a plan that begins later keeps its step, and the payroll its currency', async ({ person, service }) => {
  const days = ['2025-12-31', '2026-01-31', '2026-02-28', '2026-03-31'];
  const loan = asksFor(service, 'Car', {
    startsOn: '2025-12-31',
    grantedOn: '2026-01-10',
    installments: days.map((day, place) => ({ id: `${place}`, amount: 250, day })),
  });
  await person.startsAs(hala);
  await goesToEmployees(person);
  await person.presses('review');
  // Only looked at, it holds nothing that could be lost.
  await expect(person.control(/^currency: US Dollar/)).toBeDisabled();
  await expect(person.part('checkbox', { name: 'Include in Payroll', checked: false })).toBeEnabled();
  await person.presses('back');
  await person.isOn('loan requests');

  await person.presses('review');
  await person.presses('Include in Payroll');
  await person.picks('Starting From', '2026-02-28');
  await person.picks('payment date', '2026-02-15', person.part('group', { name: '1st installment' }));
  await person.presses('approve');
  await person.isOn('loan requests');
  expect(loan).toMatchObject({ isInPayroll: true, currencyId: '1', startsOn: '2026-02-15' });
  expect(loan.installments.map(({ day }) => day)).toEqual([
    '2026-02-15',
    '2026-03-28',
    '2026-04-28',
    '2026-05-28',
  ]);
});

test('a loan with interest that was granted earlier is approved after one question', async ({
  person,
  service,
}) => {
  const days = ['2025-12-15', '2026-01-15'];
  const loan = asksFor(service, 'School fees', {
    startsOn: '2025-12-15',
    installments: days.map((day, place) => ({ id: `${place}`, amount: 550, day })),
  });
  const question =
    'The installments add up to 1100.00, but the loan is 1000.00. The first one was due on 15 Dec 2025. Approve all the same?';
  await person.startsAs(hala);
  await goesToEmployees(person);
  await person.presses('review');
  // A payroll without a currency leaves the choice.
  const config = { salary_management_type: 'internal', userSalaryConfigDetail: null };
  service.answerOnce('relevant_user_salary_config', data(config));
  await person.chooses('currency', 'US Dollar');
  await person.picks('Granted on', '2025-12-01');
  await person.presses('Include in Payroll');
  await expect(person.control(/^currency: US Dollar/)).toBeEnabled();
  await person.presses('approve');
  await person.sees(question, person.dialog());
  await person.sees(/Mona Adel · School fees · 1000\.00/, person.dialog());
  await person.presses('confirm');
  await person.isOn('loan requests');
  expect(service.sent('acceptLoanRequest')).toMatchObject([
    {
      input: {
        amount: 1000,
        currency_id: '1',
        granted_on: '2025-12-01',
        include_payroll: true,
        starting_from: '2025-12-15',
        installments: days.map((payment_date) => ({ amount: 550, payment_date })),
      },
    },
  ]);

  await person.presses('back');
  await person.presses('log out');
  await person.logsIn(omar);
  await goesToEmployees(person);
  await person.presses('review');
  await person.presses('approve');
  await person.sees(question, person.dialog());
  await person.presses('confirm');
  await person.isOn('loan requests');
  await expect.poll(() => loan.status).toBe('accepted');
});

test('a plan that begins anew keeps the days that were agreed, and is asked about with the amount entered', async ({
  person,
  service,
}) => {
  const parts = [
    ['2025-12-20', 200],
    ['2026-01-15', 200],
    ['2026-06-30', 600],
  ] as const;
  asksFor(service, 'Car', {
    startsOn: '2025-12-15',
    installments: parts.map(([day, amount], place) => ({ id: `${place}`, amount, day })),
  });
  await person.startsAs(hala);
  await goesToEmployees(person);
  await person.presses('review');
  // The day of the first part, whatever the plan began with.
  await expect(person.control(/^Starting From: .*20/)).toBeVisible();
  await person.picks('Starting From', '2026-01-31');
  await person.chooses('currency', 'US Dollar');
  await person.picks('Granted on', '2026-01-20');
  await person.field('Amount').first().fill('500');
  await person.presses('approve');
  await person.sees(/add up to 1000\.00, but the loan is 500\.00/, person.dialog());
  await person.sees('Mona Adel · Car · 500.00', person.dialog());
  await person.presses('confirm');
  await person.isOn('loan requests');
  const installments = ['2026-01-31', '2026-02-28', '2026-06-30'].map((payment_date) => ({ payment_date }));
  expect(service.sent('acceptLoanRequest')).toMatchObject([
    { input: { starting_from: '2026-01-31', installments } },
  ]);
});

test('what was half settled of a loan goes with its rejection', async ({ person, page, service }) => {
  asksFor(service, 'Car');
  await person.startsAs(hala);
  await goesToEmployees(person);
  await person.presses('review');
  await person.field('Amount').first().fill('500');
  await person.presses('dashboard');
  await goesToEmployees(person);
  expect(await asksBeforeClosing(page)).toBe(true);
  await person.presses('reject');
  await person.presses('confirm');
  await person.sees('no data available');
  expect(await asksBeforeClosing(page)).toBe(false);
});

test('a loan waits for the currency that the salary decides, and for every row', async ({
  person,
  service,
}) => {
  const plan = { installments: [{ id: '1', amount: 1000, day: '2026-02-01' }] };
  asksFor(service, 'School fees', plan);
  salariesOf(service.company).set(mona.id, { base: 1, allowances: [], isExternal: true });
  await person.startsAs(hala);
  await goesToEmployees(person);
  await person.presses('review');
  const late = hold(breakConnection());
  service.answerOnce('relevant_user_salary_config', late);
  await person.picks('Granted on', '2026-01-25');
  await expect(person.control('approve')).toBeDisabled();
  late.release();
  await person.sees('Ensure that your internet connection is working properly');
  await expect(person.control('approve')).toBeDisabled();
  // What the service doesn't tell keeps nobody from deciding.
  service.answerOnce('relevant_user_salary_config', refuse('Not yours to see'));
  await person.presses('please try again');
  await person.sees('Not yours to see');
  await expect(person.control('approve')).toBeEnabled();
  await person.presses('please try again');
  await person.doesNotSee('Not yours to see');
  await expect(person.control('approve')).toBeEnabled();
  await person.doesNotSee('Include in Payroll');
  await person.chooses('currency', 'US Dollar');

  await person.presses('approve');
  await person.sees('This Field Is Required.');
  await person.picks('Starting From', '2026-02-01');
  service.answerOnce(
    'accept_loan_request',
    refuse('validation', { validation: { 'input.installments[0].payment_date': ['That month is paid'] } }),
  );
  await person.presses('approve');
  await person.sees('That month is paid');
  service.answerOnce('accept_loan_request', breakConnection('after'));
  await person.presses('approve');
  await person.isOn('loan requests');
  expect(service.sent('acceptLoanRequest')).toHaveLength(2);
});

test('a request is refused on its card', async ({ person, service }) => {
  asksFor(service, 'School fees');
  await person.startsAs(hala);
  await goesToEmployees(person);
  service.answerOnce('reject_loan_request', data({ __typename: 'GeneralException', message: 'Not now' }));
  await person.presses('reject');
  await person.sees(/Mona Adel · School fees · 1000\.00/, person.dialog());
  await person.presses('cancel');
  await expect(person.control('reject')).toBeEnabled();
  expect(service.sent('reject_loan')).toEqual([]);
  await person.presses('reject');
  await person.presses('confirm');
  await person.isTold('warning', /Mona Adel\s*School fees\s*Not now/);
  const late = hold();
  service.answerOnce('reject_loan_request', late);
  await person.presses('reject');
  await person.presses('confirm');
  await expect(person.control('review')).toBeDisabled();
  late.release();
  await person.sees('no data available');
  await person.presses('rejected');
  await person.sees('School fees');
});

/** All that a manager settles. */
const terms = {
  startsOn: '2026-02-01',
  grantedOn: '2026-01-25',
  currencyId: '1',
  installments: [{ id: '1', amount: 1000, day: '2026-02-01' }],
};

test('a plan whose start has passed meanwhile is approved after a question', async ({ person, service }) => {
  const loan = asksFor(service, 'School fees');
  const installments = ['2025-12-15', '2026-01-15'].map((day, place) => ({
    id: `${place}`,
    amount: 500,
    day,
  }));
  accept(service.company, loan, hala, { name: loan.name, amount: 1000, ...terms, installments });
  await person.startsAs(omar);
  await goesToEmployees(person);
  await person.presses('review');
  await person.presses('approve');
  await person.sees('The first installment was due on 15 Dec 2025. Approve all the same?', person.dialog());
  await person.presses('cancel');
  await expect(person.control('approve')).toBeEnabled();
  expect(service.sent('acceptLoanRequest')).toEqual([]);
  await person.presses('approve');
  await person.presses('confirm');
  await person.isOn('loan requests');
  await expect.poll(() => loan.status).toBe('accepted');
});

test('the word of a colleague is not taken for one’s own', async ({ person, service }) => {
  const loan = asksFor(service, 'School fees', terms);
  service.company.person(omar.id)?.rights.push('BUSINESS_PARTNER_PRIVILEGES');
  await person.startsAs(omar);
  await goesToEmployees(person);
  await person.presses('review');
  accept(service.company, loan, hala, { name: loan.name, amount: 1000, ...terms });
  await person.presses('approve');
  await person.isTold('warning', /Mona Adel\s*School fees\s*Somebody else has changed it meanwhile/);
  await person.presses('rejected');
  await person.sees('no data available');
  await person.presses('pending');
  await person.presses('review');
  await person.presses('approve');
  await person.isOn('loan requests');
  await expect.poll(() => loan.status).toBe('accepted');
});

test('the terms that another manager has settled are not undone', async ({ person, service }) => {
  const { company } = service;
  const loan = asksFor(service, 'School fees', terms);
  company.person(omar.id)?.rights.push('BUSINESS_PARTNER_PRIVILEGES');
  await person.startsAs(omar);
  await goesToEmployees(person);
  await person.presses('review');
  const half = { ...terms, installments: [{ id: '1', amount: 500, day: '2026-02-01' }] };
  accept(company, loan, hala, { name: loan.name, amount: 500, ...half });
  // They look elsewhere until it is told, and find the list instead of the old terms.
  const look = hold();
  service.answerOnce('loanRequests', look);
  await person.presses('approve');
  await person.presses('dashboard');
  await person.getsLate(look);
  await person.isTold('warning', /Mona Adel\s*School fees\s*Somebody else has changed it meanwhile/);
  await person.goesBack();
  await person.isOn('loan requests');
  await person.sees('500.00');
  expect(service.sent('acceptLoanRequest')).toEqual([]);
  expect(loan).toMatchObject({ amount: 500, status: 'pending' });
});

test('a request that was taken back while it was reviewed is gone from the list', async ({
  person,
  service,
}) => {
  const loan = asksFor(service, 'School fees', terms);
  await person.startsAs(hala);
  await goesToEmployees(person);
  await person.presses('review');
  withdraw(service.company, mona, loan.id);
  await person.presses('approve');
  await person.isTold('warning', /Somebody else has changed it meanwhile/);
  await person.isOn('loan requests');
  await expect(person.row('Mona Adel')).toHaveCount(0);
});

test('whoever leaves the review finds the request busy until it is decided', async ({ person, service }) => {
  asksFor(service, 'School fees', terms);
  await person.startsAs(hala);
  await goesToEmployees(person);
  await person.presses('review');
  const late = hold(refuse('Budget is spent'));
  service.answerOnce('accept_loan_request', late);
  await person.presses('approve');
  await person.presses('back');
  await person.isOn('loan requests');
  await person.isKeptWaitingBy('review');
  await expect(person.control('reject')).toBeDisabled();
  late.release();
  await person.isTold('warning', /Mona Adel\s*School fees\s*Budget is spent/);

  await person.presses('review');
  const approval = hold();
  const list = hold();
  service.answerOnce('accept_loan_request', approval);
  await person.presses('approve');
  await person.presses('back');
  await person.isKeptWaitingBy('review');
  service.answerOnce('loanRequests', list);
  // It isn't free before the list shows what has become of it.
  await person.getsLate(approval);
  await person.isKeptWaitingBy('review');
  list.release();
  await expect(person.control('review')).toHaveCount(0);
  await expect(person.row('Mona Adel')).toBeVisible();
});
