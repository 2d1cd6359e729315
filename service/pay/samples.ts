import { addDays } from '../clock';
import type { Company } from '../company';
import { salariesOf } from './salaries';

const karim = '4';
const laila = '5';
const hala = '2';

/** Everything is paid until the end of last month. */
export function addSamplePay(company: Company) {
  company.paidUntil = addDays(`${company.today().slice(0, 7)}-01`, -1);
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
