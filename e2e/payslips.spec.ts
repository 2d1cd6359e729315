/*
 * Opens the payroll page as one employee and checks the payslips that unfold in its cards. Most
 * scenarios queue a list under payroll_v2 before opening the page and a payslip under my_pay_slip
 * before pressing its control; without a queued answer the service replies from its own records.
 * The checks cover the amounts on the screen, the requests behind them and, on narrow and Arabic
 * screens, where the amounts are drawn.
 */
import { makePerson } from '../service/company';
import type { Right } from '../service/rights';
import { breakConnection, data, expect, hold, refuse, send, test, type Visitor } from './fixtures';

const rights: Right[] = ['VIEW_PAYROLL', 'VIEW_PAYSLIP'];

const salma = makePerson({ id: '70', name: 'Salma Ibrahim', rights });

/**
 * Each part travels as a JSON string inside the payroll. The details are spread last, so they
 * replace the defaults: with external the management type becomes "External".
 */
const part = (FROM: string, TOTAL: number, details = {}) =>
  JSON.stringify({ FROM, TOTAL, IS_COMMISSION: 0, MANAGEMENT_TYPE: 'Internal', ...details });

const external = { MANAGEMENT_TYPE: 'External' };

/**
 * The parts add up to their totals: 2000.5 + 1500 + 1000 = 4500.5 for February and 2500 + 1500 =
 * 4000 for January. February has a commission, January is managed externally throughout, and
 * December has a single part.
 */
const payrolls = data({
  data: [
    {
      paid_at: '2024-02-28',
      total: 4500.5,
      details: [
        part('2024-02-01', 2000.5),
        part('2024-02-15', 1500),
        part('2024-02-01', 1000, { IS_COMMISSION: 1 }),
      ],
    },
    {
      paid_at: '2024-01-31',
      total: 4000,
      details: [part('2024-01-01', 2500, external), part('2024-01-15', 1500, external)],
    },
    { paid_at: '2023-12-31', total: 3900, details: [part('2023-12-01', 3900)] },
  ],
});

async function opensPayroll(person: Visitor, who = salma) {
  await person.startsAs(who);
  await person.presses('menu');
  await person.presses('Payroll');
  await person.isOn('payroll');
}

// Scenarios change the rights and the locale of this person. The clone keeps such changes out of
// the constant and so out of the scenarios that follow.
test.beforeEach(({ company }) => {
  company.people = [structuredClone(salma)];
});

test('a payslip tells each part of a payroll line by line', async ({ person, service }) => {
  service.answerOnce('payroll_v2', payrolls);
  // The two "Late" penalties share one line, 10 + 5.5 = 15.50. With 20 for absence that makes
  // 35.50, and 1500 - 35.5 leaves the net salary of 1464.5.
  const slip = {
    currency: { symbol: '$' },
    penalties: [
      { reason: 'Late', amount: 10 },
      { reason: 'Absence', amount: 20 },
      { reason: 'Late', amount: 5.5 },
    ],
    net_salary: 1464.5,
  };
  await opensPayroll(person);
  const february = person.row('February');
  await person.sees('4500.50', february);
  await person.sees('1000.00', february);
  expect(service.sent('weeklyPayroll')).toEqual([
    {
      user_id: '70',
      page: 1,
      type: 'MONTHLY',
      status: 'Paid',
      isExpected: 0,
      isExternal: 1,
      first: 3,
      orderBy: [{ column: 'paid_at', order: 'DESC' }],
    },
  ]);

  // Its own card and those of two parts; a commission has no payslip.
  const controls = person.control('payslip', february);
  await expect(controls).toHaveCount(3);
  // The payslip is opened and closed twice. Each opening asks the service again, so each round
  // needs an answer of its own, and two equal requests are expected below.
  for (const _ of [1, 2]) {
    service.answerOnce('my_pay_slip', data(slip));
    await controls.last().click();
    for (const amount of ['$15.50', '$20.00', '$ 35.50', '$1464.50']) await person.sees(amount, february);
    await expect(person.text('Late', february)).toHaveCount(1);
    await controls.last().click();
    await person.doesNotSee('$15.50');
  }
  // The last control belongs to the part that starts on 15 February, since the commission after it
  // has none. "from" is the start of that part, while the other two dates are the day of payment.
  const input = {
    user_id: '70',
    type: 'Monthly',
    from: '2024-02-15',
    paid_at: '2024-02-28',
    monthly_view: false,
    month_year: '2024-02-28',
  };
  expect(service.sent('fetchUserPayslip')).toEqual([{ input }, { input }]);
});

test('a tax settlement is told alone, in a list, or not at all', async ({ person, service }) => {
  const settlement = { start: '2023-01-01', end: '2023-12-31', year: '2023', value: 80 };
  service.answerOnce('payroll_v2', payrolls);
  await opensPayroll(person);
  const december = person.row('December');
  // A settlement may come as one record, as a list or as an empty list, which makes one, two or no
  // lines.
  for (const [taxSettlement, count] of [
    [settlement, 1],
    [[settlement, { ...settlement, year: '2022', value: 12.5 }], 2],
    [[], 0],
  ] as const) {
    // The schema lets only a record through.
    service.answerOnce(
      'my_pay_slip',
      send({ data: { usersPaySlip: { currency: { symbol: '$' }, net_salary: 3900, taxSettlement } } }),
    );
    await person.presses('payslip', december);
    await person.sees('$3900.00', december);
    // Settlements are the amounts with a minus here, such as -80.00 and -12.50, so counting those
    // counts the lines. The net salary was seen first, which keeps the zero from being counted too
    // early.
    await expect(person.text(/-\d+\.\d\d/, december)).toHaveCount(count);
    await expect(person.text('tax settlements', december)).toHaveCount(count > 0 ? 1 : 0);
    // Closing the card lets the next round's press open it again and fetch the next answer.
    await person.presses('payslip', december);
  }
});

test('what others manage, or what one may not see, opens no payslip', async ({ person, service }) => {
  service.answerOnce('payroll_v2', payrolls);
  await opensPayroll(person);
  const january = person.row('January');
  await person.sees('Managed Externally', january);
  await person.control('payslip', january).first().click();
  // The right to see payslips is taken away at the service, and the reload below lets the page
  // learn of it.
  Object.assign(service.company.person('70') ?? {}, { rights: ['VIEW_PAYROLL'] });

  // The first list was used up on opening, so the reload needs another one.
  service.answerOnce('payroll_v2', payrolls);
  await person.reloads();
  await person.presses('menu');
  await person.presses('Payroll');
  await person.presses('payslip', person.row('December'));
  await expect(person.control('payslip', person.row('December'))).toHaveAttribute('aria-expanded', 'false');
  // Checked once at the end for both cases: neither the externally managed part nor the missing
  // right led to a request.
  expect(service.sent('fetchUserPayslip')).toEqual([]);
});

test('failures are told in place, and tried again', { tag: '@ios' }, async ({ person, service }) => {
  // The only queued list is a refusal. The retry is answered by the service itself, which needs
  // paid months to show.
  service.company.paidUntil = '2024-02-29';
  service.answerOnce('payroll_v2', refuse('The payroll is being closed'));
  await opensPayroll(person);
  await person.sees('The payroll is being closed');
  await person.presses('please try again');
  const february = person.row('February');
  service.answerOnce('my_pay_slip', breakConnection());
  await person.presses('payslip', february);
  await person.presses('please try again', february);
  await person.sees('net salary', february);

  const slow = hold();
  service.answerOnce('my_pay_slip', slow);
  await person.presses('payslip', person.row('January'));
  // The second press closes the card while its payslip is still held back. The late answer must
  // not unfold it again.
  await person.presses('payslip', person.row('January'));
  await person.getsLate(slow);
  await person.doesNotSee('net salary', person.row('January'));
});

test('nobody was paid yet', async ({ person }) => {
  await opensPayroll(person);
  await person.sees('There are no records to display');
});

test.describe('on the smallest phone', () => {
  test.use({ isTranslated: true, viewport: { width: 320, height: 568 } });

  test('a total stays within its card', async ({ person, service, page }) => {
    service.answerOnce('payroll_v2', payrolls);
    // The deductions add up to 550 + 60 + 112345.67 = 112955.67, a long amount for a narrow card.
    service.answerOnce('my_pay_slip', data({ social: 550, medical: 60, taxes: 112345.67 }));
    await person.startsAs(salma);
    await person.presses('Menu');
    await person.presses('Payroll');
    await person.presses('Payslip', person.row('December'));
    const total = await page.getByText('112955.67').boundingBox();
    // The screen is 320 wide, so the right edge of the total has to stay at least 20 away from the
    // screen's edge.
    expect(total && total.x + total.width).toBeLessThanOrEqual(300);
  });
});

test.describe('in Arabic', () => {
  test.use({ isTranslated: true, viewport: { width: 360, height: 640 } });

  test('forty lines have their amounts under each other', async ({ person, service, page }) => {
    // Every third amount is negative and the others grow, such as 100.50 for the second line and
    // 3800.50 for the 39th. The amounts differ in length and sign, which would show a ragged edge.
    const deductions = Array.from({ length: 40 }, (_, index) => ({
      name: `خصم رقم ${index + 1}`,
      amount: index % 3 === 0 ? -7.25 : 100 * index + 0.5,
    }));
    service.company.paidUntil = '2024-02-29';
    service.answerOnce('my_pay_slip', data({ currency: { symbol: '$' }, deductions, net_salary: -12.5 }));
    // The service works on a clone, so the locale is set there as well as on the person who
    // starts.
    Object.assign(service.company.person('70') ?? {}, { locale: 'ar-EG' });
    await person.startsAs({ ...salma, locale: 'ar-EG' });
    await person.readsFrom('right');
    await person.presses('القائمة');
    await person.presses('المرتبات');
    await person.presses('مفردات المرتب', person.row('فبراير'));
    await person.sees('خصم رقم 40');
    // Amounts keep the digits 0 to 9 in Arabic too. The pattern below relies on it, as \d matches
    // no others.
    expect(await page.textContent('main')).not.toMatch(/[٠-٩]/);

    // Where each sign is drawn: from the left it reads as it is written.
    const amounts = await page.getByText(/^\W*\$\s?-?\d+\.\d\d\W*$/).evaluateAll((texts) =>
      texts.map((text) => {
        const [node] = text.childNodes;
        // Each sign gets a range of its own, because the order in the text says nothing about
        // where it is drawn. Signs without width, such as direction marks, are left out.
        const signs = [...(text.textContent ?? '')].flatMap((sign, place) => {
          const range = document.createRange();
          range.setStart(node as Node, place);
          range.setEnd(node as Node, place + 1);
          const { x, right, width } = range.getBoundingClientRect();
          return width > 0 ? [{ sign, x, right }] : [];
        });
        // Sorting by the left edge gives the order the eye sees. A minus that has moved behind its
        // number would end up in the wrong place here.
        const drawn = signs.toSorted((one, other) => one.x - other.x);
        return { text: drawn.map(({ sign }) => sign).join(''), end: Math.round(drawn.at(-1)?.right ?? 0) };
      }),
    );
    expect(amounts.length).toBeGreaterThan(40);
    expect(amounts.map(({ text }) => text.replace(/\s/g, ''))).toContain('$-7.25');
    // The right edges are rounded to whole pixels, so that fractions don't count. A set of size
    // one means that the amounts end at the same place.
    expect(new Set(amounts.map(({ end }) => end)).size).toBe(1);
  });
});
