import type { UserProfile } from './types';

type UserId = string | number | null | undefined;

/** Whether something is about the signed-in user: a shared device or a supervisor names somebody else. */
export const isOwn = ({ id }: UserProfile, userId: UserId) => !userId || String(userId) === id;

/** Whether that is somebody who checks in at places during the day: nobody can tell for others. */
export const mayCheckIn = (profile: UserProfile, userId: UserId) =>
  isOwn(profile, userId) && Boolean(profile.attendance_profile?.allow_multiple_check_ins);

/** Whether a day's check-in button says that somebody is at a place. */
export const isCheckedIn = (status: string | null | undefined) => status?.toLowerCase() === 'checkout';
