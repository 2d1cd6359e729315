/*
 * Fills a company with sample bonuses and deductions for the last three payrolls and the one still
 * to be paid. The helpers build the part of an adjustment that differs, and addSampleAdjustments
 * completes each with its payroll day, no files and a creator before handing it to addAdjustment.
 * Days are counted back from company.today(), so the samples move along with the clock.
 */
import type { Company } from '../../company';
import { type Adjustment, addAdjustment, DAYS, FIXED_AMOUNT, HOURS } from './adjustments';

const hala = '2';
const omar = '3';
const mona = '1';
const karim = '4';
const youssef = '7';

const harbour = '2';

/**
 * Five fields are required; whatever else a sample sets replaces what add would fill in.
 */
type Sample = Pick<Adjustment, 'kind' | 'personId' | 'name' | 'factorId' | 'value'> & Partial<Adjustment>;

const bonus = (personId: string, name: string, value: number, factorId = FIXED_AMOUNT): Sample => ({
  kind: 'bonus',
  personId,
  name,
  factorId,
  value,
});

/**
 * Takes the arguments of bonus, its default factor included; kind has to follow the spread to
 * replace 'bonus'.
 */
const deduction = (...sample: Parameters<typeof bonus>): Sample => ({
  ...bonus(...sample),
  kind: 'deduction',
});

/** Each with how many months ago its payroll was; 0 is still to be paid. */
const samples: [number, Sample][] = [
  [3, bonus(mona, 'Annual accounts', 150)],
  [3, deduction(mona, 'Private phone calls', 12.5)],
  [2, bonus(mona, 'Weekend on call', 1.5, DAYS)],
  [2, bonus(karim, 'Harbour contract', 430.75)],
  [2, { ...bonus(karim, 'Sales in spring', 212.4), isCommission: true }],
  [1, bonus(mona, 'Feast bonus', 250)],
  [1, deduction(mona, 'Lost access card', 15)],
  [1, deduction(mona, 'Left early', 2, HOURS)],
  [1, bonus(youssef, 'Night at the harbour', 6, HOURS)],
  [0, bonus(mona, 'Training of the new colleagues', 1, DAYS)],
  [0, deduction(mona, 'Lost access card', 15)],
  [0, { ...bonus(karim, 'Sales in summer', 318.2), isCommission: true }],
  [0, deduction(karim, 'Missed handover', 0.5, DAYS)],
];

/** The last day of a month, counted back from the present one. */
function payday(today: string, monthsAgo: number) {
  // The month counts from 1 here but from 0 in Date.UTC, so it already points at the next month,
  // and day 0 steps back to the end of the one meant. On 2024-03-12, 0 gives 2024-03-31 and 3
  // gives 2023-12-31.
  const [year = 0, month = 0] = today.split('-').map(Number);
  return new Date(Date.UTC(year, month - monthsAgo, 0)).toISOString().slice(0, 10);
}

const receipt = `%PDF-1.4
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj
3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 420 200]/Contents 4 0 R/Resources<</Font<</F 5 0 R>>>>>>endobj
4 0 obj<</Length 52>>stream
BT /F 18 Tf 40 120 Td (One drill, repaired: 60) Tj ET
endstream endobj
5 0 obj<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>endobj
trailer<</Root 1 0 R>>`;

/** What the last payrolls gave and took, and a full list for the next one. */
export function addSampleAdjustments(company: Company) {
  const add = (monthsAgo: number, sample: Sample) =>
    addAdjustment(company, {
      payrollAt: payday(company.today(), monthsAgo),
      fileIds: [],
      createdById: hala,
      ...sample,
    });

  const staff = company.people.filter(({ managerId, id }) => managerId === hala && Number(id) > 9);
  for (const [index, { id }] of staff.entries()) {
    // The amounts rise by 2.5: 40, 42.5, 45. The first and then every third are created by omar.
    add(0, { ...bonus(id, 'Stocktaking', 40 + index * 2.5), createdById: index % 3 === 0 ? omar : hala });
  }
  for (const [monthsAgo, sample] of samples) add(monthsAgo, sample);

  const repaired = add(0, {
    ...deduction(youssef, 'Damaged drill', 60),
    costCenterId: harbour,
    description: 'The drill fell from the scaffold. It works again; the receipt is attached.',
  });
  const file = company.keepFile(Buffer.from(receipt), 'receipt 12.03.2024.pdf', 'application/pdf');
  repaired.fileIds = [file.id];
}
