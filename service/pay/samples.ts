import { addDays } from '../clock';
import type { Company } from '../company';
import { salariesOf } from './salaries';

const karim = '4';
const laila = '5';
const hala = '2';

/** A month is paid on the 5th of the next one: until then its last days can be put right. */
export function addSamplePay(company: Company) {
  const month = addDays(company.today(), -4).slice(0, 7);
  company.paidUntil = addDays(`${month}-01`, -1);
  const salaries = salariesOf(company);
  salaries.set(hala, {
    base: 11_500,
    allowances: [
      { name: 'Transport', amount: 600 },
      { name: 'Mobile phone', amount: 149.9 },
    ],
  });
  salaries.set(karim, { base: 7250.5, allowances: [] });
  salaries.set(laila, { base: 9000, allowances: [], isExternal: true });
}
