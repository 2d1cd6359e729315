import type { UserProfile } from './types';

/** An account of an office, on which its employees sign in and out. */
export const isSharedDevice = ({ user_type }: UserProfile) => user_type === 'Office';

export const isFlexible = ({ work_day_type }: UserProfile) => work_day_type === 'Flex';

type Known<Record> = Record | null | undefined;

/** An answer about the same thing adds to what is known; about another thing it replaces it. */
function merge<Record extends { id?: string | null }>(known: Known<Record>, told: Known<Record>) {
  return known && told && known.id === told.id ? { ...known, ...told } : told;
}

/** No answer carries all facts of a profile, so what it leaves out keeps its value. */
export function mergeProfile(known: UserProfile, told: UserProfile): UserProfile {
  if (known.id !== told.id) return told;
  return {
    ...known,
    ...told,
    office: 'office' in told ? merge(known.office, told.office) : known.office,
    company: 'company' in told ? merge(known.company, told.company) : known.company,
  };
}
