/*
 * Checks the texts of rates, tiers and payment statuses, including missing values and words that
 * have no entry of their own.
 */
import { expect, test } from 'vitest';
import { paymentStatus, rateText, tierText } from './subscriptionTexts';

/**
 * The brackets show which part of a text went through translation and under which key.
 */
const t = (key: string) => `<${key}>`;

test.for([
  [{ rpp: 12.5, period: 'Monthly' }, '12.5 / <month>'],
  [{ rpp: 100, period: 'anually' }, '100 / <year>'],
  [{ rpp: 100, period: 'Weekly' }, '100 / <Weekly>'],
  [{ rpp: null, period: null }, `-- / ${'-'.repeat(18)}`],
] as const)('the rate of %o', ([subscription, text]) => {
  expect(rateText(subscription, t)).toBe(text);
});

test.for([
  ['120employees', '120 employees'],
  ['51 - 100 users', '51\u00a0-\u00a0100 users'],
  ['500', '500'],
  ['Starter', 'Starter'],
  [null, ''],
] as const)('the tier %s', ([tier, text]) => {
  expect(tierText(tier, String)).toBe(text);
});

test.for([
  ['1', { status: 'paid', label: 'Paid' }],
  ['PENDING', { status: 'pending' }],
  ['0', { label: 'Unpaid', tone: 'rejected' }],
  ['Overdue', { status: 'overdue', tone: 'rejected' }],
] as const)('a payment that is %s', ([status, chip]) => {
  // Compares only the listed fields, so the pending case passes without saying anything about its
  // label.
  expect(paymentStatus(status)).toMatchObject(chip);
});
