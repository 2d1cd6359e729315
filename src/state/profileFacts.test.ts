/*
 * Tells one known profile, that of a shared office device, different answers and compares the
 * merged result. Each row holds the answer and then the whole profile expected from it.
 */
import { expect, test } from 'vitest';
import { mergeProfile } from './profileFacts';
import type { UserProfile } from './types';

const kiosk: UserProfile = {
  id: '40',
  user_type: 'Office',
  office: { id: '3', name: 'Front Office', ignore_location: true },
  company: { id: '1', attendance_type: 'fixed_and_flex' },
};

/**
 * Office 3 told again takes the new name and keeps ignore_location; office 1 has another id, so
 * nothing of the old office stays. A member given as null counts as told, a missing one does not.
 */
const told: [string, UserProfile, UserProfile][] = [
  ['an answer without the kind of user', { id: '40', name: 'Desk' }, { ...kiosk, name: 'Desk' }],
  [
    'the same office and company with fewer members',
    { id: '40', office: { id: '3', name: 'Gate' }, company: { id: '1', name: 'Tolvane' } },
    {
      ...kiosk,
      office: { id: '3', name: 'Gate', ignore_location: true },
      company: { id: '1', name: 'Tolvane', attendance_type: 'fixed_and_flex' },
    },
  ],
  ['another office', { id: '40', office: { id: '1' } }, { ...kiosk, office: { id: '1' } }],
  [
    'no office and no kind',
    { id: '40', office: null, user_type: null },
    { ...kiosk, office: null, user_type: null },
  ],
  ['another user', { id: '7', office: { id: '3' } }, { id: '7', office: { id: '3' } }],
];

test.each(told)('a profile told %s', (_, answer, profile) => {
  expect(mergeProfile(kiosk, answer)).toEqual(profile);
});
