import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { addDays, at } from '../clock';
import type { Company } from '../company';
import { addMovement, type Movement, movementsOf } from './pettyCash';

const mona = '1';
const youssef = '7';

type Sample = Pick<Movement, 'personId' | 'type' | 'amount'> & Partial<Movement>;

/** Each with the days since it happened, the latest last. */
const samples: [ago: number, Sample][] = [
  [40, { personId: mona, type: 'add', amount: 300 }],
  [33, { personId: mona, type: 'expense', amount: 18.4, categoryId: '2', details: 'Coffee for the fair' }],
  [12, { personId: youssef, type: 'add', amount: 150 }],
  [4, { personId: mona, type: 'deduct', amount: 50, details: 'Handed back' }],
  [2, { personId: mona, type: 'expense', amount: 7.9, categoryId: '3', subCategoryId: '31' }],
  [
    0,
    { personId: mona, type: 'expense', amount: 45.5, categoryId: '1', subCategoryId: '11', details: 'Taxi' },
  ],
];

/** Petty cash that was handed out, spent and given back, all with their receipts. */
export function addSamplePettyCash(company: Company) {
  for (const [ago, movement] of samples) {
    const time = at(addDays(company.today(), -ago), '07:15');
    addMovement(company, { ...movement, at: time, recordedAt: time });
  }
  const receipt = readFileSync(join(__dirname, 'receipt.jpg'));
  for (const { fileIds } of movementsOf(company))
    fileIds.push(company.keepFile(receipt, 'receipt.jpg', 'image/jpeg').id);
}
