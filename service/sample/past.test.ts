/*
 * Builds the sample company under a clock fixed in the morning and again in the evening, and
 * expects no attendance record to overlap other work of the same person.
 */
import { expect, test } from 'vitest';
import { hasWorkedWithin } from '../attendance/day';
import { instantOf } from '../clock';
import { sampleCompany } from './company';

test.each(['08:00', '20:00'])('opened at %s, nobody of the sample has worked twice at a time', (time) => {
  const now = instantOf(`2027-02-15 ${time}:00`);
  const { company } = sampleCompany({ clock: () => now });
  const twice = company.attendance.filter((record) => {
    const person = company.person(record.personId);
    // A record without a sign-in, such as an absence, has no stretch and drops out of the filter.
    const stretch = record.in && { start: record.in.at, end: record.out?.at };
    return person && stretch && hasWorkedWithin(company, person, stretch, record);
  });
  expect(twice).toEqual([]);
});
