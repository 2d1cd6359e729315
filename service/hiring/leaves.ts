/*
 * Turns the leave profiles a company offers into the answers its applications read. One helper
 * shapes the day counts for main profiles and versions alike, and the lookups accept the id of
 * either. A person's leaveProfileId leads first to the main profile, then to the exact version,
 * whose numbers are answered.
 */
import type { Company, Person } from '../company';
import type { Answer } from '../types';
import { type LeaveProfile, type MainLeaveProfile, offersOf } from './offers';

type LeaveAnswer = Answer<'PermissionLeavesBreakSetting'>;

/**
 * Zero and absent differ for annual leave: 0 still counts as allowed, undefined does not. For sick
 * leave both give sick_leaves false and the text '0', while 10 gives true and '10'.
 */
const allowances = ({ id, name, annual, emergency, sick }: LeaveProfile): LeaveAnswer => ({
  id,
  name,
  annualLeaveSetting: {
    id,
    allow_annual_leaves: annual !== undefined,
    allowed_annual_leaves: annual,
    allowed_emergency_leaves: emergency,
  },
  sickLeaveSetting: { id, sick_leaves: Boolean(sick), allowed_sick_leaves: String(sick ?? 0) },
});

export function leaveProfileAnswer(profile: MainLeaveProfile): LeaveAnswer {
  // Versions carry no isFlexible of their own, so the children repeat the type of their main
  // profile.
  const applicable_type = profile.isFlexible ? 'flexible' : 'fixed';
  return {
    ...allowances(profile),
    applicable_type,
    companyCustomLeave: profile.ownLeaves.map(({ id, name, hasBalance }) => ({
      id,
      name,
      allow_balance: hasBalance,
    })),
    children: profile.versions.map((version) => ({ ...allowances(version), applicable_type })),
  };
}

/** The main profile to which a version belongs; it may be the version itself. */
export const mainLeaveProfile = (company: Company, id: string | null | undefined) =>
  offersOf(company).leaveProfiles.find((main) => [main, ...main.versions].some((one) => one.id === id));

/** What a new employee's profile says of leaves; nothing for everybody else. */
export function leavesAllowed(company: Company, { leaveProfileId }: Person) {
  const main = mainLeaveProfile(company, leaveProfileId);
  const version = main && [main, ...main.versions].find(({ id }) => id === leaveProfileId);
  return version && allowances(version);
}
