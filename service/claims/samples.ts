/*
 * Fills a company with sample claims by way of addClaim, dated back from its current day so that
 * they stay recent. The order of the samples matters, because the receipt goes to whichever claim
 * was added last.
 */
import { addDays } from '../clock';
import type { Company } from '../company';
import { pageWith } from '../sample/page';
import { addClaim, type Claim, claimsOf } from './claims';

/**
 * These must be ids of people in the company, as claims are listed and answered by personId.
 */
const mona = '1';
const karim = '4';
const youssef = '7';
const nour = '8';

/** Each with the days since the money was spent, the latest last. */
const samples: [ago: number, Pick<Claim, 'personId' | 'amount' | 'reason'> & Partial<Claim>][] = [
  [45, { personId: mona, amount: 60, reason: 'Parking at the airport', status: 'Approved' }],
  [20, { personId: youssef, amount: 1250, reason: 'A new drill for the workshop', status: 'Rejected' }],
  [12, { personId: mona, amount: 18.75, reason: 'Stamps', status: 'Approved' }],
  [9, { personId: karim, amount: 240, reason: 'Two nights in Alexandria', status: 'Approved' }],
  [8, { personId: mona, amount: 35, reason: 'Lunch with a friend', status: 'Rejected' }],
  [6, { personId: nour, amount: 90.5, reason: 'Safety shoes' }],
  [4, { personId: youssef, amount: 12.4, reason: 'Screws and glue for the counter of the harbour store' }],
  [3, { personId: karim, amount: 75, reason: 'Petrol for three customer visits' }],
  [1, { personId: mona, amount: 12.5, reason: 'Taxi to the customer at the harbour' }],
];

/** Claims in every state, one of them with its receipt. */
export function addSampleClaims(company: Company) {
  for (const [ago, claim] of samples) {
    const day = addDays(company.today(), -ago);
    // Only approved claims get a day of payment, two weeks after the spending: 45 days ago becomes
    // 31 days ago, while 9 days ago lies 5 days ahead.
    addClaim(company, {
      ...claim,
      day,
      payableAt: claim.status === 'Approved' ? addDays(day, 14) : undefined,
    });
  }
  const receipt = pageWith('Taxi: 12.50');
  // addClaim puts each claim in front, so the last sample, the ride for 12.5, is now first and
  // matches the receipt.
  const [ride] = claimsOf(company);
  ride?.fileIds.push(company.keepFile(Buffer.from(receipt), 'taxi 12.03.2024.pdf', 'application/pdf').id);
}
