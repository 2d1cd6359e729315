/*
 * Fills a company with example loans through addLoan, whose defaults the samples override. Days
 * are counted back from the company's today, so the examples keep their state whenever the service
 * starts.
 */
import { addDays, at } from '../clock';
import type { Company } from '../company';
import { currency } from '../currency';
import { addLoan, type Loan } from './loans';

const mona = '1';
const hala = '2';
const karim = '4';
const youssef = '7';

type Sample = Pick<Loan, 'personId' | 'name' | 'amount'> & Partial<Loan>;

/** Each with the days since it was asked for, the latest last. */
const requests: [ago: number, Sample][] = [
  [70, { personId: mona, name: 'New kitchen', amount: 9000, status: 'rejected' }],
  [6, { personId: karim, name: 'Car repair', amount: 800, notes: 'The gearbox is broken' }],
  [3, { personId: youssef, name: 'Wedding', amount: 3000 }],
  [1, { personId: mona, name: 'School fees', amount: 1000, notes: 'For the second term' }],
];

/** Being paid back, and paid back: each in so many months from a day on. */
const loans: [ago: number, months: number, Sample][] = [
  [400, 4, { personId: mona, name: 'Furniture', amount: 1200 }],
  [50, 5, { personId: mona, name: 'Laptop', amount: 1500 }],
];

/** Loans in every state. */
export function addSampleLoans(company: Company) {
  const day = (ago: number) => addDays(company.today(), -ago);
  for (const [ago, months, sample] of loans) {
    // One installment every 30 days after the grant. 1200 over 4 months, granted 400 days ago,
    // gives 300 each at 370, 340, 310 and 280 days ago: settled. 1500 over 5, granted 50 days ago,
    // has one 20 days ago and four still to come: ongoing.
    const installments = Array.from({ length: months }, (_, month) => ({
      id: company.nextId(),
      amount: sample.amount / months,
      day: day(ago - 30 * (month + 1)),
    }));
    addLoan(company, {
      ...sample,
      status: 'accepted',
      currencyId: currency.id,
      grantedOn: day(ago),
      startsOn: installments[0]?.day,
      isInPayroll: true,
      installments,
      filedAt: at(day(ago + 3), '10:20'),
      granted: { personId: hala, at: at(day(ago), '12:05') },
    });
  }
  // addLoan puts each loan in front, so going from the oldest request to the latest leaves the
  // latest first.
  for (const [ago, sample] of requests) addLoan(company, { ...sample, filedAt: at(day(ago), '09:40') });
}
